/*
 * Lists the finished maintenance of the machine or mould that the surrounding page is about.
 * `outer` supplies the target and its id; the target decides which question is sent and whether
 * further pages can follow. Each record is drawn as a card, and a tap on it runs `detail`, which
 * opens that record for reading only.
 */
import person from 'assets/images/marks/person.svg';
import time from 'assets/images/marks/time.svg';
import type { MaintenanceTaskEntity } from '@/entity/maintenance/MaintenanceTaskEntity';
import { MaintenanceApi } from '@/network/api/MaintenanceApi';
import { goMaintenancePage } from '@/router/DeviceMaintainRoute';
import { type Action, perform } from '../action/Action';
import { ListController } from '../list/ListController';
import { type CardProps, listPage } from '../list/listPage';
import { RecordLists } from '../list/RecordLists';
import { MaintenanceCard } from '../record/MaintenanceCard';
import { type History, onlyFirstPage } from './History';

/**
 * Sent as text to narrow the list; `detail` passes its `checkStatus` as a number.
 */
const ended = '2';

class MaintenancesController extends ListController<MaintenanceTaskEntity, object, History> {
  readonly title = '';
  readonly lists = new RecordLists<MaintenanceTaskEntity>(this, async (pageIndex) => {
    const { target, id } = this.outer!;
    // The answer for a mould is passed on as it came, so its page count stands and `pageIndex` can
    // move on.
    if (target === 'mold') return this.send(MaintenanceApi.getTasks(target, ended, { moldId: id, pageIndex }));
    const question = { deviceId: id, searchType: '', planId: '', dataType: '', ifWasted: '1', pageIndex };
    // Here the page count is overwritten: an answer with `generalPage` 5 reaches the list as 1.
    return onlyFirstPage(await this.send(MaintenanceApi.getTasks(target, ended, question)));
  });

  /**
   * Has no text because it is no button: the card runs it through `perform`.
   */
  readonly detail: Action<MaintenanceTaskEntity> = {
    text: '',
    open: ({ id }) => goMaintenancePage(this.outer!.target, { maintenanceId: id, checkStatus: 2, readOnly: true }),
  };
}

const Card = ({ row, controller }: CardProps<MaintenancesController>) => (
  <MaintenanceCard
    showsOutcome
    showsOrigin
    target={controller.outer!.target}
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

/** The maintenance of a machine or a mould that has been done. */
export const MaintenancesPart = listPage(MaintenancesController, Card);
