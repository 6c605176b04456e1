/*
 * Defines what a user can do with a call in each state, and how its executors are chosen. Each
 * action asks for what it needs, such as remarks or a confirming person, and then sends one
 * request through the page. The actions also name the states that they touch, so a call's way from
 * pending through processing and confirming to finished can be read from the table that
 * callActions returns.
 */
import { AccountUtils } from '@/account/AccountUtils';
import type { CallListEntity } from '@/entity/call/CallListEntity';
import { CallApi, type CallState } from '@/network/api/CallApi';
import type { Action } from '@/page_kit/action/Action';
import { sendAnswer, sendText } from '@/page_kit/action/sendAnswer';
import { executorChoice } from '@/page_kit/record/executorChoice';
import { S } from '@/resources/S';
import { goChooseUserPage } from '@/router/ChooseRoute';
import type { CallController } from './CallController';
import { askHowToEnd, type HowToEnd } from './EndCallDialog';

/** How the server calls the states, whatever the user's language. */
const statusTypes: Record<string, string> = { pending: '呼叫中', processing: '处理中', confirming: '待确认' };

/** What can be done with a call, by its state. */
export function callActions(page: CallController): Record<CallState, Action<CallListEntity>[]> {
  // The texts are read when callActions runs, which for the controller is at its construction, so
  // S.loaded has to be filled by then.
  const { start_hand, end_hand, back_reason, please_input_back_reason, return_back, confirm2 } = S.loaded;

  const start = ({ id, machineId, callTypeName }: CallListEntity) =>
    sendText(start_hand, { multiline: true }, (remarks) =>
      page.send(CallApi.callToStartMaintenance({ machineId, callTypeId: callTypeName, remarks, dealId: id })),
    );

  // The dialog gets accept as a callback, so endAs runs on the answer while askHowToEnd is still
  // in charge of it. A missing needConfirm counts as false.
  const end = (call: CallListEntity) =>
    sendAnswer(
      (accept) => askHowToEnd(call.needConfirm ?? false, accept),
      (how) => endAs(call, how),
    );
  // Ending takes one of two requests: without confirmation the call is over at once, otherwise
  // somebody has to be picked first.
  async function endAs({ id, machineId, callTypeName }: CallListEntity, { remarks, toConfirm }: HowToEnd) {
    if (!toConfirm) return page.send(CallApi.callOverMaintenance({ machineId, callTypeId: callTypeName, id, remarks }));
    const chosen = await goChooseUserPage({
      chooseMode: 'CALL',
      title: S.loaded.choose_confirm_person,
      emptyChooseNeedHint: true,
      emptyChooseHint: S.loaded.please_choose_confirm_person,
      ifChooseOnTop: true,
      id,
      businessType: AccountUtils.getSystemType(),
    });
    // Leaving the chooser or picking nobody gives undefined and sends nothing, so the call stays
    // in processing.
    return chosen?.ids ? page.send(CallApi.callEndAndConfirm({ id, confirmUsers: chosen.ids, remarks })) : undefined;
  }

  const sendBack = ({ id }: CallListEntity) =>
    sendText(back_reason, { multiline: true, emptyHint: please_input_back_reason }, (remarks) =>
      page.send(CallApi.callBackConfirm({ id, remarks })),
    );

  // Here changes lists the state a call leaves and those it may enter. Ending names three, because
  // toConfirm decides between 'confirming' and 'finished'.
  return {
    pending: [{ text: start_hand, right: 'startHandle', run: start, changes: ['pending', 'processing'] }],
    processing: [{ text: end_hand, right: 'endHandle', run: end, changes: ['processing', 'confirming', 'finished'] }],
    confirming: [
      { text: return_back, color: 'lineGrey', right: 'confirm', run: sendBack, changes: ['confirming', 'processing'] },
      {
        text: confirm2,
        right: 'confirm',
        run: ({ id }) => page.send(CallApi.callConfirm({ id })),
        changes: ['confirming', 'finished'],
      },
    ],
    finished: [],
  };
}

/** Lets the user say who is to handle a call in this state. */
export const chooseExecutors = (page: CallController, state: string) =>
  executorChoice<CallListEntity>(state, {
    isAllowed: ({ hasPermission }) => Boolean(hasPermission),
    from: ({ id }) => ({
      chooseMode: 'CALL_EXECUTOR',
      ifChooseOnTop: true,
      id,
      businessType: AccountUtils.getSystemType(),
    }),
    // Nothing is sent if there was nobody before and nobody is chosen now. From '5' to nobody a
    // request does go out, with a null executorId, to clear the old one. The lookup in statusTypes
    // has no entry for 'finished', so this must not run for that state.
    save: ({ id: dealId, executorId: before }, { ids: executorId, names: executorName }) =>
      before || executorId
        ? page.send(CallApi.saveExecutorForClDeal({ executorId, executorName, dealId, statusType: statusTypes[state]! }))
        : undefined,
  });
