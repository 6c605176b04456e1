/*
 * Turns the buttons that the server attaches to an inbox item into actions of the page. A table of
 * deeds is built once for a controller, and the jumpType of a button picks its entry; a button
 * without a jumpType is handed to askWhatIsDescribed, and an item with openType '0' ends a call
 * for help. Entries with 'open' lead to another page, those with 'run' send a request and return
 * its response. The repair and trial entries read the state of their subject first and stop when
 * that yields nothing.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type { InitiatedHandleEntity as Item, ItemButton } from '@/entity/inbox/InitiatedHandleEntity';
import type { Target } from '@/entity/Target';
import { TrialState } from '@/entity/trial/trialStates';
import { CallApi } from '@/network/api/CallApi';
import { RepairApi } from '@/network/api/RepairApi';
import { TrialApi } from '@/network/api/TrialApi';
import type { Action } from '@/page_kit/action/Action';
import { sendAnswer } from '@/page_kit/action/sendAnswer';
import { lookUp } from '@/page_kit/lookUp';
import { S } from '@/resources/S';
import { goChooseUserPage } from '@/router/ChooseRoute';
import { goFixApplyPage, goFixEditPage } from '@/router/RepairRoute';
import { goMoldConclusionWritePage, goTrailScheduleActionPage } from '@/router/TrialRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { askWhatIsDescribed } from './askWhatIsDescribed';
import type { InboxController } from './InboxController';

type Deed = Pick<Action<Item>, 'run' | 'open' | 'does' | 'done'>;

/** What the buttons of an item do that lead to a page or a question of the app itself. */
function deeds(page: InboxController): Record<string, Deed | undefined> {
  const t = S.loaded;

  /** How the plant repairs now; nothing when that could not be read. */
  async function processOf(target: Target) {
    const answer = await lookUp(page, RepairApi.getFixProcess(target, { dataType: target === 'mold' ? '0' : null }));
    // Keeps two cases apart: undefined means that the reading failed, '' that it succeeded without
    // naming a type. Callers must compare with undefined, since a plain truth test would also stop
    // the second case.
    return answer && (answer.data?.processType ?? '');
  }
  // The pages for applying and for editing take the same arguments, so the caller passes in which
  // of the two to go to.
  const openRepair = (target: Target, go: typeof goFixApplyPage | typeof goFixEditPage): Deed => ({
    open: async ({ relativeId: recordId }) => {
      const processType = await processOf(target);
      return processType === undefined ? undefined : go(target, { recordId, processType });
    },
  });
  const assignRepair = (target: Target): Deed => ({
    done: t.audit_success,
    run: async ({ relativeId: recordId }) => {
      // Has to come before the choice of a person, because the chooser is given the process type
      // as progressType. The same value goes into the assignment afterwards, so both steps speak
      // of the same process.
      const processType = await processOf(target);
      if (processType === undefined) return undefined;
      const chosen = await goChooseUserPage({
        chooseMode: target === 'mold' ? 'FIX_MOLD_ALLOCATION' : 'FIX_DEVICE_ALLOCATION',
        title: t.fix_select_distribute_person,
        isSingleChoose: true,
        id: recordId,
        progressType: processType,
      });
      // Leaving the chooser assigns nobody and sends nothing.
      if (!chosen) return undefined;
      // The chooser gives a time along with the people; it is sent as the estimated end of the
      // repair.
      const { ids: assignId, time: estimatedRepairEndTime } = chosen;
      return page.send(RepairApi.assign(target, { recordId, processType, assignId, estimatedRepairEndTime }));
    },
  });

  // Gives the first trial listed for the item, or undefined. The toast here is for a successful
  // answer with an empty list; a failed reading returns without one.
  async function trialOf({ relativeId: moldTestId }: Item) {
    const answer = await lookUp(page, TrialApi.getMoldTrialList({ moldTestId, moldId: '' }));
    const [trial] = answer?.data ?? [];
    if (answer && !trial) DvToast.showNormal(t.invalid_response_exception);
    return trial;
  }

  // The keys are matched against the jumpType sent by the server. Renaming one here would make its
  // button fall through to the toast about a newer app.
  return {
    deviceFixReEdit: openRepair('device', goFixApplyPage),
    moldFixReEdit: openRepair('mold', goFixApplyPage),
    deviceFixEdit: openRepair('device', goFixEditPage),
    moldFixEdit: openRepair('mold', goFixEditPage),
    deviceFixAllocation: assignRepair('device'),
    moldFixAllocation: assignRepair('mold'),
    moldTestConclusion: {
      open: async (item) => {
        const model = await trialOf(item);
        // The trial that was just read is passed along as the model, together with its own
        // recordId instead of the item's relativeId.
        return model && goMoldConclusionWritePage({ type: TrialState.toConclude, recordId: model.recordId, model });
      },
    },
    moldTestSchedule: {
      open: async (item) => {
        const trial = await trialOf(item);
        return trial && goTrailScheduleActionPage(trial.recordId);
      },
    },
    moldTestDistribute: {
      run: async (item) => {
        // Only checks that the trial can be found before anybody is asked for; the assignment
        // itself uses the id of the item.
        if (!(await trialOf(item))) return undefined;
        const { relativeId: id } = item;
        const title = t.fix_select_distribute_person;
        const chosen = await goChooseUserPage({ chooseMode: 'MOLD_ALLOCATION', title, isSingleChoose: true, id });
        return chosen && page.send(TrialApi.assign(id, chosen.ids, chosen.names));
      },
    },
  };
}

/** Ends a call for help. The user says whether somebody has to confirm that. */
function endCall(page: InboxController): Deed {
  const { end_hand, cancel, end_and_confirm, end, choose_confirm_person, please_choose_confirm_person } = S.loaded;
  async function confirmed(id: string | null, remarks: string) {
    const chosen = await goChooseUserPage({
      chooseMode: 'CALL',
      title: choose_confirm_person,
      emptyChooseNeedHint: true,
      emptyChooseHint: please_choose_confirm_person,
      id,
      businessType: AccountUtils.getSystemType(),
    });
    // Without chosen people nothing is sent, so the call is not ended by opening the chooser and
    // leaving it.
    return chosen?.ids ? page.send(CallApi.callEndAndConfirm({ id, confirmUsers: chosen.ids, remarks })) : undefined;
  }
  return {
    // The number of the button follows the order of the labels: 0 is end_and_confirm, 1 is end.
    // Swapping the labels without changing the test would swap what they do. The text typed in the
    // dialog goes along as remarks in both cases.
    run: ({ relativeId: id }) =>
      sendAnswer(
        (accept) => DvDialog.showDecisionDialog(end_hand, [end_and_confirm, end], { leaveText: cancel, multiline: true, accept }),
        ({ button, text: remarks }) =>
          button === 0
            ? confirmed(id, remarks)
            : page.send(CallApi.callOverMaintenance({ machineId: '', callTypeId: '', id, remarks })),
      ),
  };
}

/** For what only later versions of the app can do. */
const unknown: Deed = { does: () => DvToast.showNormal(S.loaded.this_function_need_renew_app) };

/** What the server lets the user do with an item. */
export function itemActions(page: InboxController) {
  // Shared by the items of this controller. The texts inside are those loaded at this moment.
  const known = deeds(page);
  const deedOf = ({ openType }: Item, button: ItemButton): Deed => {
    // Tested before jumpType, so whatever button such an item carries ends the call.
    if (openType === '0') return endCall(page);
    // Three cases: no jumpType asks the server what the button needs, a listed one uses its deed,
    // and an unlisted one only shows the toast.
    return button.jumpType ? (known[button.jumpType] ?? unknown) : { open: (item) => askWhatIsDescribed(page, item, button) };
  };
  // Keeps the first three buttons at most: of five, the last two are dropped. Place 0 has no
  // colour set, places 1 and 2 are 'lineGrey'. The order matters to the card, which reverses it so
  // that the first button stands at the end.
  return (item: Item): Action<Item>[] =>
    (item.buttons ?? []).slice(0, 3).map((button, place) => ({
      text: button.btnText ?? '',
      color: place ? 'lineGrey' : undefined,
      ...deedOf(item, button),
    }));
}
