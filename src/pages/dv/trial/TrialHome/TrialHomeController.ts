/*
 * Runs the list of mould trials, with tabs for the states that the plant's flow passes through.
 * There are no tabs until a flow is set, so the first reading also asks the server for it, and a
 * flow that changes later restarts the lists. The flow is kept here and handed on to the list
 * request, the form and the detail page. What can be done with a trial comes from `trialActions`,
 * which in turn sends its requests through this controller and uses its `edit`.
 */
import { DvToast } from '@/core_kit/DvToast';
import { MoldTrialCountEntity } from '@/entity/trial/MoldTrialCountEntity';
import type { MoldTrialEntity } from '@/entity/trial/MoldTrialEntity';
import { TrialFlow, TrialState } from '@/entity/trial/trialStates';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import { TrialApi } from '@/network/api/TrialApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { ListController } from '@/page_kit/list/ListController';
import { OneOf } from '@/page_kit/list/OneOf';
import { onlyOption } from '@/page_kit/list/onlyOption';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { RecordLists, type Tab } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import { goMoldTrialDetailTabPage, goMoldTrialManagePage, type MoldTrialHomeArgs, type TrialFormArgs } from '@/router/TrialRoute';
import { trialActions } from './trialActions';

/** The trials of moulds, by how far they have come. */
export class TrialHomeController extends ListController<MoldTrialEntity, MoldTrialHomeArgs> {
  readonly title = S.loaded.mold_trial;
  override readonly rights = new Rights(this, 'trialMold');
  /**
   * This runs while the fields below are still unset, so `trialActions` may use the controller
   * only inside callbacks, as it does now.
   */
  readonly actions = trialActions(this);
  /** How the plant tries its moulds out. There are no lists before the server has been asked. */
  private flow?: TrialFlow;
  /**
   * Turns true once the server has named the flow. `flow` alone can't tell, as it may hold the
   * simple one that was merely assumed.
   */
  private isFlowKnown = false;
  private counts = MoldTrialCountEntity.read({});

  private readonly isScanned = this.getArgOrParams('isScan') === '1';
  /**
   * After a scan the list is about one mould: it is the only option, and the same flag locks the
   * filter below.
   */
  private readonly moulds = this.isScanned
    ? onlyOption(this, 'mold', this.getArgOrParams('mouldId'), this.getArg('mouldName'))
    : optionsOf(this, DropDownApi.getNumberedOptions(DropType.moulds), S.loaded.all_mold);
  override readonly filters = [
    new OneOf('moldId', this.moulds, { locked: () => this.isScanned }),
    new OneOf(
      'dataType',
      () => [
        { title: S.loaded.trial_all, titleId: '0' },
        { title: S.loaded.my_handle, titleId: '2' },
        { title: S.loaded.my_apply, titleId: '1' },
      ],
      { saveKey: 'mold_trial_id' },
    ),
  ];
  readonly lists = new RecordLists<MoldTrialEntity>(
    this,
    (pageIndex, trialType, query) =>
      this.send(TrialApi.getMoldTrialList({ ...query, trialType, pageIndex, moldTestMode: this.flow })),
    () => this.tabs,
  );

  /** The plant may have begun to try its moulds in another way meanwhile. */
  override didPopNext() {
    void this.readFlow();
  }

  private get tabs(): Tab[] {
    const t = S.loaded;
    const { flow, counts } = this;
    // No flow, no tabs; therefore a row on the screen means that the flow is set.
    if (!flow) return [];
    // Only the full flow passes through these two states; in the simple one a trial has no tab
    // between its review and its start.
    const planned = [
      { id: TrialState.toSchedule, title: t.trial_schedule, count: counts.schedule },
      { id: TrialState.toAssign, title: t.fix_wait_distribute, count: counts.distribute },
    ];
    return [
      { id: TrialState.toSubmit, title: t.wait_submit_label, count: counts.returned },
      { id: TrialState.toReview, title: t.wait_check_label, count: counts.toBeReviewed },
      ...(flow === TrialFlow.full ? planned : []),
      { id: TrialState.toStart, title: t.trail_wait, count: counts.modelToBeTested },
      { id: TrialState.inTrial, title: t.trialing, count: counts.inTrial },
      { id: TrialState.toConclude, title: t.result_text, count: counts.conclusion },
      { id: TrialState.ended, title: t.trial_tested },
    ];
  }

  /** Without an answer it stays as it was; at first it then counts as simple, until the server can say. */
  private async readFlow() {
    // The first time the user has to wait and is told of a failure. Later calls, such as those on
    // coming back to the page, go on in the background.
    const isFirst = !this.flow;
    const { data } = await this.send(TrialApi.getMoldTestMode(), { showLoading: isFirst, showErrorMsg: isFirst });
    // Read after the request, since another call may have changed both while this one waited, and
    // before the next line, which may turn `isFlowKnown` true.
    const { flow: before, isFlowKnown: wasKnown } = this;
    this.isFlowKnown ||= data !== null;
    this.flow = data ?? before ?? TrialFlow.simple;
    // Say the first call gets no answer: the flow goes from undefined to simple and the page is
    // just updated. If the server then says full, the lists restart, but without a message, since
    // simple was only assumed. If it later says simple again, the user is told and the lists
    // restart. The same flow as before ends here.
    if (this.flow === before) return;
    if (wasKnown) DvToast.showNormal(S.loaded.trial_new_msg_confirm);
    if (before) this.restart();
    else this.update();
  }

  override readAround() {
    // While the flow is only assumed, each reading asks for it again.
    if (!this.isFlowKnown) void this.readFlow();
    return this.questions.ask('count', TrialApi.getProgressQuantityMoldTrial(this.query), (counts) => {
      this.counts = counts;
      this.update();
    });
  }

  override nameOf({ mouldName }: MoldTrialEntity) {
    return mouldName;
  }

  override readonly add: Action = {
    text: S.loaded.trial_add,
    right: 'add',
    changes: [TrialState.toReview],
    open: () => this.edit(),
  };
  /** Once a request has been handed in, it shows among those that wait for their review. */
  async edit(trial?: Omit<TrialFormArgs, 'moldTestMode'>) {
    // The form gets the flow as it is known here; should it have changed since, the form learns of
    // it when it saves.
    const saved = await goMoldTrialManagePage({ ...trial, moldTestMode: this.flow ?? TrialFlow.simple });
    if (saved) this.lists.turnTo(TrialState.toReview);
    return saved;
  }

  readonly open = (type: TrialState): Action<MoldTrialEntity> => ({
    text: S.loaded.detail_label,
    // The `!` holds because rows are shown in tabs, and without a flow there are none.
    open: ({ recordId, fixId, processType }) =>
      goMoldTrialDetailTabPage({ type, recordId, fixId, processType, moldTestMode: this.flow! }),
  });
}
