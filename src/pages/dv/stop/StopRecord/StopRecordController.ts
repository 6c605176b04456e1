import { StopRecordListController } from '../StopRecordList/StopRecordListController';

/** The stops of all machines. */
export class StopRecordController extends StopRecordListController {
  protected override macIds: string[] = [];
}
