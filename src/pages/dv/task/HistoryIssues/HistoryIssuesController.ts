/*
 * Fills three tabs with past trouble, each by its own request: defects and unqualified goods are
 * found by product, repairs by mould. The id of the tab decides which request is sent. Repairs can
 * only be asked for with the plant's processType, so that is fetched first and, once known, kept
 * for further pages and for the cards.
 */
import type { DefectRecordEntity } from '@/entity/defect/DefectRecordEntity';
import type { EndedMoldFixEntity, UnqualifiedListEntity } from '@/entity/task/HistoryIssueEntities';
import { HistoryIssuesApi } from '@/network/api/HistoryIssuesApi';
import type { ApiResponse } from '@/network/ApiResponse';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';

/**
 * Rows are not marked with their kind here; the tab they were loaded for tells them apart.
 */
export type Issue = DefectRecordEntity | EndedMoldFixEntity | UnqualifiedListEntity;

/** What has gone wrong with a product and its mould before. */
export class HistoryIssuesController extends ListController<Issue, { productId: string | null; mouldId: string | null }> {
  readonly title = S.loaded.history_issues;
  private readonly productId = this.getArgOrParams('productId') ?? null;
  private readonly mouldId = this.getArgOrParams('mouldId') ?? null;
  /** How the plant repairs moulds; null until it is known. */
  processType: string | null = null;

  readonly lists = new RecordLists<Issue>(
    this,
    (page, tab) => this.ask(tab, page),
    () => [
      { id: 'defects', title: S.loaded.bad_goods_record },
      { id: 'repairs', title: S.loaded.fix_mold_record },
      { id: 'unqualified', title: S.loaded.no_qualified_record },
    ],
  );

  private ask(tab: string, page: number): Promise<ApiResponse<Issue[]>> {
    if (tab === 'repairs') return this.askForRepairs(page);
    const { getQualityListByProductId, listProductDefectiveByProduct } = HistoryIssuesApi;
    return tab === 'defects'
      ? this.send(getQualityListByProductId(this.productId, page))
      : this.send(listProductDefectiveByProduct(this.productId, page));
  }
  private async askForRepairs(page: number) {
    // Asked only while unknown. An answer without a processType leaves it null, and the next page
    // asks again.
    if (this.processType === null) {
      const process = await this.send(HistoryIssuesApi.getMoldFixProcess(this.mouldId));
      // The failed answer stands in for that of the list, so its code is kept. Its data would be a
      // process and not issues, hence null; processType stays unset and the next attempt starts
      // here again.
      if (process.code !== '1') return { ...process, data: null };
      this.processType = process.data?.processType ?? null;
    }
    return this.send(HistoryIssuesApi.getFinishedMoldFixList(this.mouldId, this.processType, page));
  }
}
