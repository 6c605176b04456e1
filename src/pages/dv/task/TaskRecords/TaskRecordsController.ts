/*
 * Reads the records of one step of a task page by page, for a table. The name of the route decides
 * between packing records and station records, and both the title and the request follow from it.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { LmtReportEntity } from '@/entity/report/LmtReportEntity';
import { TaskDetailApi } from '@/network/api/TaskDetailApi';
import { PagedList } from '@/page_kit/list/PagedList';
import { S } from '@/resources/S';

interface TaskRecordsArgs {
  taskNo: string | null;
  procedureId: string | null;
}

/** The products that have passed a step of an assembly task. */
export class TaskRecordsController extends DvPageController<TaskRecordsArgs> {
  /** Those that were packed; or else those that went through a station. */
  private readonly arePacked = this.route.name.startsWith('/TaskPackingRecordPage');
  /**
   * Fields are set from top to bottom, so arePacked has to stand above this line.
   */
  readonly title = this.arePacked ? S.loaded.packing_record : S.loaded.pass_station_record;
  readonly pages = new PagedList<LmtReportEntity>(
    (pageIndex) => this.ask(pageIndex),
    () => this.update(),
  );

  private async ask(pageIndex: number) {
    const taskNo = this.getArgOrParams('taskNo') ?? null;
    const procedureId = this.getArgOrParams('procedureId') ?? null;
    const operation = this.arePacked ? TaskDetailApi.getPackRecords : TaskDetailApi.getProPassRecords;
    const response = await this.send(operation({ taskNo, procedureId, pageIndex }));
    // PagedList takes a list of rows, while a page here is one whole report, so it is wrapped as a
    // list of one. Missing data stays missing instead of becoming a row.
    return { ...response, data: response.data && [response.data] };
  }
}
