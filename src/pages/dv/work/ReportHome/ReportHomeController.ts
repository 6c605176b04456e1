/*
 * Loads yesterday's figures and the tiles of the report tab, and opens reports. The server decides
 * which reports show and with what figures, while the phone keeps their order and which are
 * hidden; loadReports joins the two by appId and splits the result into two grids. The arranging
 * itself lives in the base class, which works on entries and calls save and forget here.
 */
import { DvSpUtil } from '@/core_kit/DvSpUtil';
import { PackageInfo } from '@/core_kit/PackageInfo';
import type { ReportSortEntity } from '@/entity/work/ReportSortEntity';
import type { ReportTotalDataEntity } from '@/entity/work/ReportTotalDataEntity';
import { ReportsApi } from '@/network/api/ReportsApi';
import { lookUp } from '@/page_kit/lookUp';
import { goBusinessOperationsPage, goSystemUsagePage } from '@/router/ReportsRoute';
import { ArrangeController } from '../Arrange/ArrangeController';
import { EntryOrder } from '../EntryOrder';
import { ReportConfig } from './ReportConfig';
import { definitions, reportOf } from './reports';

const reportKeyOfSave = () => `report_${EntryOrder.owner()}`;
const reportKeyOfSaveVersion = () => `report_version_${EntryOrder.owner()}`;

export class ReportHomeController extends ArrangeController {
  /** Yesterday's figures; null until they have come. */
  total: ReportTotalDataEntity | null = null;
  reportEntries: ReportSortEntity[] = [];
  /** The monthly reports, which stand above the others. */
  analysisEntries: ReportSortEntity[] = [];

  protected get entries() {
    return [...this.reportEntries, ...this.analysisEntries];
  }

  override onInit() {
    void this.loadReports();
    void this.loadTotal();
  }

  /**
   * Forgetting comes first: with the lists emptied, loadReports counts nothing as known and so
   * shows loading and failures for the new factory.
   */
  override didPopNext() {
    this.forgetOldFactory();
    this.onInit();
  }

  protected forget() {
    this.total = null;
    this.reportEntries = [];
    this.analysisEntries = [];
  }

  protected save() {
    // Reports that the server left out are not on the screen, so merging with the definitions puts
    // them back into the kept order.
    EntryOrder.save(reportKeyOfSave(), this.entries, definitions());
    DvSpUtil.setString(reportKeyOfSaveVersion(), PackageInfo.version);
  }

  open(entry: ReportSortEntity) {
    const { open } = reportOf(entry);
    if (open) return open();
    // Only 210 and 212 get here, having no open of their own. 212 asks for 'customReport' and goes
    // to the system usage page; 210 asks without a type.
    const isSystemUsage = entry.appId === '212';
    return this.once(async () => {
      const path = ReportsApi.getEnterpriseReportAccessPath({ reportType: isSystemUsage ? 'customReport' : undefined });
      const report = (await lookUp(this, path))?.data;
      if (report) void (isSystemUsage ? goSystemUsagePage : goBusinessOperationsPage)(report.reportUrl);
    });
  }

  private async loadReports() {
    const isKnown = this.entries.length > 0;
    const { code, msg, data } = await this.send(ReportsApi.getReportAppSort(), { showLoading: !isKnown });
    // A failed refresh stays silent while tiles are on the screen; only an empty tab shows msg.
    this.failure = code === '1' || isKnown ? undefined : msg;
    this.update();
    if (code !== '1' || !data) return;
    if (this.isEdit && this.entries.length) return; // the user is just arranging them
    this.reportEntries = [];
    this.analysisEntries = [];
    for (const entry of this.readOrder()) {
      const report = data.details?.find(({ appId }) => appId === entry.appId);
      if (!report) continue;
      const { value, reportDate, level, hasHistoryReport } = report;
      Object.assign(entry, { value, reportDate, level });
      // A monthly report without history goes into neither list, so it has no tile.
      if (!(entry.appId in ReportConfig)) this.reportEntries.push(entry);
      else if (hasHistoryReport === '1') this.analysisEntries.push(entry);
    }
    this.update();
  }

  /** All reports in the user's order, to which a new version of the app adds its new ones. */
  private readOrder() {
    const kept = EntryOrder.read(reportKeyOfSave());
    if (!kept.length) return definitions();
    if (DvSpUtil.getString(reportKeyOfSaveVersion()) === PackageInfo.version) return kept;
    // An order kept by another version may lack new reports. After this merge the stored version
    // matches, so later reads take the kept list as it is.
    DvSpUtil.setString(reportKeyOfSaveVersion(), PackageInfo.version);
    return EntryOrder.save(reportKeyOfSave(), kept, definitions());
  }

  private async loadTotal() {
    const { code, data } = await this.send(ReportsApi.getReportTotalData());
    if (code !== '1' || !data) return;
    this.total = data;
    this.update();
  }
}
