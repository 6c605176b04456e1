import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { DataEntity } from '@/entity/stop/GetMachineStopRecordEntity';
import { StopRecordApi } from '@/network/api/StopRecordApi';
import { PagedList } from '@/page_kit/list/PagedList';
import type { HandStopRecordListArgs } from '@/router/StopRecordRoute';

export class HandStopRecordListController extends DvPageController<HandStopRecordListArgs> {
  private readonly macId = this.getArgOrParams('macId') ?? null;
  readonly pages = new PagedList<DataEntity>(
    (page) => this.send(StopRecordApi.getMachineStopRecordList(page, this.macId)),
    () => this.update(),
  );
}
