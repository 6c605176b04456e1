import { DvPageController } from '@/core_kit/pages/DvPageController';
import { AlertApi } from '@/network/api/AlertApi';
import { PagedList } from '@/page_kit/list/PagedList';
import { MachineFilter } from '../MachineFilter';

export class AlertController extends DvPageController {
  readonly filter = new MachineFilter(this);
  readonly alarms = new PagedList(
    (page) => this.send(AlertApi.getMachineAlertList({ ...this.filter.query, page })),
    () => this.update(),
  );

  override onInit() {
    void this.filter.requestGroupList();
  }
}
