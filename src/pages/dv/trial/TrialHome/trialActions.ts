/*
 * Lays down what can be done with a trial in each state, as data which the cards turn into
 * buttons. An action names the right it needs, the states it touches and either `run`, which does
 * the work here, or `open`, which goes to another page. Small helpers make the actions that
 * several states share, and a state may override parts of what they give. Requests go through the
 * list's controller, which is used only when an action is carried out.
 */
import { DvToast } from '@/core_kit/DvToast';
import type { MoldTrialEntity } from '@/entity/trial/MoldTrialEntity';
import { TrialState } from '@/entity/trial/trialStates';
import { TrialApi } from '@/network/api/TrialApi';
import type { ApiResponse } from '@/network/ApiResponse';
import type { Action } from '@/page_kit/action/Action';
import { sendText } from '@/page_kit/action/sendAnswer';
import { executorChoice } from '@/page_kit/record/executorChoice';
import { S } from '@/resources/S';
import { goChooseUserPage } from '@/router/ChooseRoute';
import { goMoldConclusionWritePage, goTrailScheduleActionPage } from '@/router/TrialRoute';
import type { TrialHomeController } from './TrialHomeController';

type Id = string | null;
interface Actions {
  buttons: Action<MoldTrialEntity>[];
  /** What the card has no room for. */
  more?: Action<MoldTrialEntity>[];
}

/** What can be done with a trial in each of its states. */
export function trialActions(page: TrialHomeController): Partial<Record<TrialState, Actions>> {
  const t = S.loaded;
  const { toSubmit, toReview, toSchedule, toAssign, toStart, inTrial, toConclude, ended } = TrialState;

  /** Asks for a reason, without which nothing is done. */
  const withReason =
    (title: string, tell: (recordId: Id, reason: string) => Promise<ApiResponse<unknown>>) =>
    ({ recordId }: MoldTrialEntity) =>
      sendText(title, { multiline: true, emptyHint: t.public_reason }, (reason) => tell(recordId, reason));
  // Takes the state the trial is in, as it leaves that one for `ended` and both are changed by it.
  // The request is sent once a reason has been given.
  const cancel = (from: TrialState): Action<MoldTrialEntity> => ({
    text: t.trial_cancel,
    color: 'lineGrey',
    right: 'cancelTrialMold',
    changes: [from, ended],
    run: withReason(t.public_cancel_reason, (id, reason) => page.send(TrialApi.cancel(id, reason))),
  });
  // Used twice: a conclusion written during the trial touches `inTrial` and `toConclude`, one
  // written afterwards touches `toConclude` and `ended`.
  const conclude = (type: TrialState, to: TrialState): Action<MoldTrialEntity> => ({
    text: t.input_conclusion_label,
    right: 'editConclusion',
    changes: [type, to],
    open: (model) => goMoldConclusionWritePage({ type, model, recordId: model.recordId }),
  });

  async function assign({ recordId }: MoldTrialEntity) {
    const chosen = await goChooseUserPage({
      chooseMode: 'MOLD_ALLOCATION',
      title: t.trial_assign,
      id: recordId,
      emptyChooseNeedHint: true,
      emptyChooseHint: t.trial_choose_assign,
    });
    // If the choice was left without a result, that is handed back and no request is sent.
    return chosen && page.send(TrialApi.assign(recordId, chosen.ids, chosen.names));
  }
  async function begin({ recordId }: MoldTrialEntity) {
    const response = await page.send(TrialApi.begin(recordId));
    // On success `data` may hold a message of the server, which then takes the place of the usual
    // one. Code '1' with a text shows this text, '1' without one shows the general success, and
    // any other code shows nothing here; the response is returned in each case.
    const { code, data: message } = response;
    if (code === '1' && message) DvToast.showNormal(message);
    else if (code === '1') DvToast.showSuccess(t.do_ok);
    return response;
  }

  return {
    [toSubmit]: {
      buttons: [
        {
          text: t.delete,
          color: 'lineGrey',
          right: 'delete',
          question: t.trial_delete_msg,
          changes: [toSubmit],
          run: ({ recordId }) => page.send(TrialApi.delete(recordId)),
        },
        {
          ...cancel(toSubmit),
          // From here on the keys replace or add to those of `cancel`, so they have to follow the
          // spread. A plain question takes the place of the reason, and `run` sends the id alone;
          // `changes` and the right stay as they were.
          fits: ({ isRevoked }) => !isRevoked,
          question: t.trial_cancel_msg,
          cancels: true,
          run: ({ recordId }) => page.send(TrialApi.cancel(recordId)),
        },
        {
          text: t.re_edit,
          right: 'edit',
          changes: [toSubmit, toReview],
          // Goes through the controller's `edit`, which adds the flow and turns to the list of
          // requests to be checked after saving.
          open: ({ recordId }) => page.edit({ recordId, type: toSubmit }),
        },
      ],
    },
    [toReview]: {
      buttons: [
        {
          text: t.repeal,
          color: 'lineGrey',
          right: 'withdraw',
          question: t.trial_revoke_msg,
          cancels: true,
          changes: [toSubmit, toReview],
          run: ({ recordId }) => page.send(TrialApi.revoke(recordId)),
        },
        {
          text: t.fix_no_pass,
          color: 'lineGrey',
          right: 'check',
          changes: [toSubmit, toReview],
          run: withReason(t.fix_no_pass_reason, (id, reason) => page.send(TrialApi.review(id, '0', reason))),
        },
        {
          text: t.pass_text,
          right: 'check',
          question: t.trial_review_msg,
          changes: [toReview, toSchedule, toStart], // by the way in which the plant tries its moulds
          // '1' lets the trial pass and takes no reason, while the refusal above sends '0'
          // together with one.
          run: ({ recordId }) => page.send(TrialApi.review(recordId, '1')),
        },
      ],
    },
    [toSchedule]: {
      buttons: [
        cancel(toSchedule),
        {
          text: t.trail_schedule,
          right: 'schedule',
          changes: [toSchedule, toAssign],
          // The id is enough: the form tells from its route that it is there for scheduling and
          // reads the record itself.
          open: ({ recordId }) => goTrailScheduleActionPage(recordId),
        },
      ],
    },
    [toAssign]: {
      buttons: [cancel(toAssign), { text: t.fix_distribute, right: 'allocation', changes: [toAssign, toStart], run: assign }],
    },
    [toStart]: {
      buttons: [
        cancel(toStart),
        {
          text: t.trial_start,
          right: 'startTrialMold',
          question: t.trial_start_msg,
          done: '', // `begin` says it
          changes: [toStart, inTrial],
          run: begin,
        },
      ],
    },
    [inTrial]: {
      more: [
        {
          text: t.fix_pend,
          color: 'lineGrey',
          right: 'hangup',
          // This action and the next test the same flag in opposite ways, so one trial fits just
          // one of them.
          fits: ({ isSuspended }) => !isSuspended,
          changes: [inTrial],
          run: withReason(t.suspend_reason, (id, reason) => page.send(TrialApi.suspend(id, '1', reason))),
        },
        {
          text: t.fix_cancel_pend,
          right: 'hangup',
          fits: ({ isSuspended }) => isSuspended,
          changes: [inTrial],
          // '0' lifts the suspension and needs no reason, unlike '1' above.
          run: ({ recordId }) => page.send(TrialApi.suspend(recordId, '0')),
        },
        { ...cancel(inTrial), refusal: ({ isSuspended }) => isSuspended && t.trial_not_cancel },
      ],
      buttons: [
        { ...conclude(inTrial, toConclude), color: 'lineGrey' },
        {
          text: t.trial_end,
          right: 'endTrialMold',
          // Gives the text that says why a suspended trial can't be ended, and a falsy value for
          // one that is running.
          refusal: ({ isSuspended }) => isSuspended && t.trial_hangup,
          question: t.trial_end_msg,
          changes: [inTrial, toConclude],
          run: ({ recordId }) => page.send(TrialApi.end(recordId)),
        },
      ],
    },
    [toConclude]: { buttons: [conclude(toConclude, ended)] },
  };
}

/** Lets the user say who is to handle a trial in this state. */
export const chooseExecutors = (page: TrialHomeController, state: TrialState) =>
  executorChoice<MoldTrialEntity>(state, {
    // The row itself says by `isOption` whether its executors may be changed.
    isAllowed: ({ isOption }) => isOption,
    from: ({ recordId: id }) => ({ chooseMode: 'TEXT_MOLD_EXECUTOR', id, ifChooseOnTop: true }),
    // Sent at once for this one trial, with ids and names as they were chosen.
    save: ({ recordId }, { ids, names }) => page.send(TrialApi.saveExecutor(recordId, ids, names)),
  });
