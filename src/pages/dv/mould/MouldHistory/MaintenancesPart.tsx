/*
 * Lists the maintenance of one mould as cards that open the task for reading. The controller asks
 * page by page with the mould's id, which it takes from the object around it. A tap on a card
 * hands its row to the detail action through perform.
 */
import person from 'assets/images/common/ic_renyuan_12_black.png';
import time from 'assets/images/common/ic_time_12_black.png';
import type { MaintenanceTaskEntity } from '@/entity/maintenance/MaintenanceTaskEntity';
import { MaintenanceApi } from '@/network/api/MaintenanceApi';
import { type Action, perform } from '@/page_kit/action/Action';
import { ListController } from '@/page_kit/list/ListController';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { MaintenanceCard } from '@/page_kit/record/MaintenanceCard';
import { goMaintenancePage } from '@/router/DeviceMaintainRoute';
import type { MouldHistory } from './MouldHistoryPage';

class MaintenancesController extends ListController<MaintenanceTaskEntity, object, MouldHistory> {
  readonly title = '';
  /**
   * The outer object must be there before the first request: the exclamation mark only quiets the
   * type check, and reading mouldId from a missing one would throw. Between requests only
   * pageIndex changes.
   */
  readonly lists = new RecordLists<MaintenanceTaskEntity>(this, (pageIndex) =>
    this.send(MaintenanceApi.getTasks('mold', '2', { moldId: this.outer!.mouldId, pageIndex })),
  );

  readonly detail: Action<MaintenanceTaskEntity> = {
    text: '',
    // Opened with readOnly, since the history is there for looking.
    open: ({ id }) => goMaintenancePage('mold', { maintenanceId: id, checkStatus: 2, readOnly: true }),
  };
}

const Card = ({ row, controller }: CardProps<MaintenancesController>) => (
  <MaintenanceCard
    showsOutcome
    showsOrigin
    target="mold"
    record={row}
    facts={[
      [
        [person, row.operator ?? ''],
        [time, row.end],
      ],
    ]}
    onTap={() => perform(controller, controller.detail, row)}
  />
);

export const MaintenancesPart = listPage(MaintenancesController, Card);
