/*
 * Finds the web address of one of two reports and offers to share it or open its history. The
 * route picks an entry of `kinds`, which supplies the ids, texts and paths that differ. `address`
 * treats the whole search in `find` as one request, so the page can show it like any other record.
 * It is read on opening, and `reload` asks again.
 */
import history from 'assets/images/report/history.svg';
import share from 'assets/images/report/share.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { RequestOptions } from '@/network/Api';
import { ReportsApi } from '@/network/api/ReportsApi';
import { type ApiResponse, failure } from '@/network/ApiResponse';
import type { Acting, Action } from '@/page_kit/action/Action';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { S } from '@/resources/S';
import { goBusinessOperationsPage, goSystemUsagePage, type WebReportArgs } from '@/router/ReportsRoute';
import { shareReport } from './shareReport';

/**
 * `history` ends in an open query parameter, because `openHistory` appends the factory id straight
 * after it.
 */
const kinds = {
  business: {
    appId: '210',
    reportType: undefined,
    // A function, so the text is looked up in `S.loaded` when needed and not while this module
    // loads.
    onlyForMoulding: () => S.loaded.analysis_msg_label,
    history: 'reportHistory?companyid=',
    open: goBusinessOperationsPage,
  },
  system: {
    appId: '212',
    reportType: 'customReport',
    onlyForMoulding: () => S.loaded.system_usage_report,
    history: 'clientData/clientReportHistory?reportType=customReport&companyId=',
    open: goSystemUsagePage,
  },
} as const;

/** A report that the service writes every month, as a web page: on the plant's business, or on how the system is used. */
export class WebReportController extends DvPageController<Partial<WebReportArgs>> implements Acting {
  /**
   * Any route not starting with '/System' gets the business report.
   */
  private readonly kind = this.route.name.startsWith('/System') ? kinds.system : kinds.business;
  readonly title = S.loaded.appName;
  /**
   * `OneRecord` needs only something with `send`, so several steps can stand in for a single
   * request.
   */
  readonly address = new OneRecord<string>(this, () => ({ send: (options?: RequestOptions) => this.find(options) }));

  /** A former report has none: it lies over the latest one. */
  readonly menu: Action[] = this.getArg('goToCurrent')
    ? []
    : [
        {
          text: S.loaded.share_label,
          icon: share,
          // Sharing is offered only once an address is there, which is what lets `does` assert it
          // with `!`.
          fits: () => Boolean(this.address.data),
          does: () => shareReport(this.title, this.address.data!),
        },
        { text: S.loaded.history_report_label, icon: history, open: () => this.openHistory() },
      ];

  override onInit() {
    void this.address.read();
  }

  reload() {
    return this.address.refresh();
  }

  private openHistory() {
    // Only scheme, host and port of the server address are kept; a path in it would otherwise end
    // up before the history path.
    const { origin } = new URL(AccountUtils.getServerIp());
    const path = `/dv_nimbra2_static_web/priceTool/#/${this.kind.history}${AccountUtils.getChosenFactoryId()}`;
    return this.kind.open(origin + path, true);
  }

  /** Only the app itself says which address is shown. For whoever comes by a link, the server does. */
  private async find(options?: RequestOptions): Promise<ApiResponse<string>> {
    const url = this.getArg('url');
    // Without any request, `failure` provides the shape of a response and the fields after it turn
    // it into a success, '1' being the code this method checks for. An empty string also counts as
    // a given address; only undefined goes on to the server.
    if (url !== undefined) return { ...failure(''), code: '1', data: url };
    const { appId, reportType, onlyForMoulding } = this.kind;
    // Checked before anything is sent, so an account in another mode gets its message without a
    // request.
    if (!AccountUtils.isImmMode()) return failure(onlyForMoulding());
    const reports = await ReportsApi.getReportAppSort().send(options);
    // The server's own code and message are passed on; only the data is dropped, as a list of
    // reports is no address.
    if (reports.code !== '1') return { ...reports, data: null };
    // The report must be among those listed for the account, and a missing list counts as not
    // permitted. Only then is its address asked for.
    if (!reports.data?.details?.some((report) => report.appId === appId)) return failure(S.loaded.not_permission);
    const path = ReportsApi.getEnterpriseReportAccessPath({ reportDate: this.getParams('reportDate'), reportType });
    const { data, ...rest } = await path.send(options);
    // Reduces the answer to the address alone and keeps its code and message; null data stays
    // null.
    return { ...rest, data: data && data.reportUrl };
  }
}
