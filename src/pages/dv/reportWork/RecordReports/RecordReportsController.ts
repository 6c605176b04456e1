/*
 * Lists the reports on one production record and refreshes the record itself. The one handed over
 * with the page is used until `readAround` has fetched its figures, and both requests go by its
 * `productionRecordId`.
 */
import type { ProductionRecordEntity } from '@/entity/choose/ProductionRecordEntity';
import type { ReportRecordEntity } from '@/entity/reportWork/ReportEntities';
import { ReportWorkApi } from '@/network/api/ReportWorkApi';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';

/** What has been reported of one production record. */
export class RecordReportsController extends ListController<ReportRecordEntity, { entity: ProductionRecordEntity }> {
  readonly title = S.loaded.report_work_detail;
  record = this.getArg('entity')!;
  readonly lists = new RecordLists<ReportRecordEntity>(this, () =>
    this.send(ReportWorkApi.getReportRecordOfProduce(this.record.productionRecordId)),
  );

  /** The record's own figures. */
  override async readAround() {
    const { data } = await this.send(ReportWorkApi.getJobDetailsProductionInfo(this.record.productionRecordId));
    // An answer without data keeps the record at hand, so the head is never left without one.
    this.record = data ?? this.record;
    this.update();
  }
}
