/*
 * Lists repair records in a tab for each of three states, with filters by machine and by user. The
 * state ids serve at once as tab id, as the status sent to the server and as the key of the
 * actions, so a tab, its query and its buttons stay in step. Starting a rework sends the request
 * first and opens the detail page only after code '1'.
 */
import type { RepairRecordVo } from '@/entity/rework/ReworkEntities';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { ReworkApi } from '@/network/api/ReworkApi';
import type { Action } from '@/page_kit/action/Action';
import { ListController } from '@/page_kit/list/ListController';
import { OneOf } from '@/page_kit/list/OneOf';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import { addRemake, pushRemakeDetail, pushRemakeEdit, ReworkState } from '@/router/ReworkRoute';

const { waiting, running, finished } = ReworkState;

/** The products that go back to be repaired, by how far they have come. */
export class ReworksController extends ListController<RepairRecordVo> {
  readonly title = S.loaded.back_fix;
  override readonly filters = [
    new OneOf(
      'machineId',
      optionsOf(this, DropDownApi.getNormalDropdownOption(DropType.stoppableMachines), S.loaded.all_product_line),
    ),
    new OneOf('userType', () => [
      { title: S.loaded.my, titleId: '1' },
      { title: S.loaded.all, titleId: null },
    ]),
  ];
  /**
   * `status` and `pageIndex` stand after the spread, so a filter of the same name could not
   * replace them.
   */
  readonly lists = new RecordLists<RepairRecordVo>(
    this,
    (pageIndex, status, query) => this.send(ReworkApi.listRepairRecord({ ...query, status, pageIndex })),
    () => [
      { id: waiting, title: S.loaded.wait_remake },
      { id: running, title: S.loaded.remakeing },
      { id: finished, title: S.loaded.end_remake },
    ],
  );

  private readonly actions: Record<string, Action<RepairRecordVo>[]> = {
    [waiting]: [{ text: S.loaded.start_remake, done: '', changes: [waiting, running], run: (rework) => this.start(rework) }],
    [running]: [{ text: S.loaded.edit, changes: [running, finished], open: pushRemakeEdit }],
  };
  /**
   * The finished tab has no entry and gets an empty list, so its cards carry no action.
   */
  readonly actionsIn = (tab: string) => this.actions[tab] ?? [];
  override readonly add: Action = {
    text: S.loaded.remake_add,
    fits: () => this.lists.shown === waiting,
    changes: [waiting],
    open: addRemake,
  };

  private async start(rework: RepairRecordVo) {
    const response = await this.send(ReworkApi.startRemake(rework.reworkId));
    // Not awaited: the response goes back to the action at once, not when the user leaves the
    // detail page.
    if (response.code === '1') void this.show(rework);
    return response;
  }
  /** It may be finished from its page. */
  private async show(rework: RepairRecordVo) {
    // `undefined` means that the page gave back no result, and then no catching up is asked for.
    if ((await pushRemakeDetail(rework, waiting)) !== undefined) this.catchUp();
  }
}
