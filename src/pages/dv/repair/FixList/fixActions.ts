/*
 * Builds the table of buttons for the seven stages of an order. An action names the right it
 * needs, in some cases a test of the order or a question to the user, then what it runs or opens
 * and which stages it changes. Requests go to the server through the local send, which also
 * accepts the answer that the process has changed, or straight through page.send. The table is
 * built once, while the controller is still being constructed, so target and process are read from
 * the page when an action runs.
 */
import { AccountUtils } from '@/account/AccountUtils';
import type { FixListEntity } from '@/entity/repair/FixListEntity';
import type { ApiRequest } from '@/network/Api';
import { RepairApi, type FixStage, processChange } from '@/network/api/RepairApi';
import type { ApiResponse } from '@/network/ApiResponse';
import type { Action } from '@/page_kit/action/Action';
import { sendText } from '@/page_kit/action/sendAnswer';
import { S } from '@/resources/S';
import { goChooseUserPage } from '@/router/ChooseRoute';
import { goFixApplyPage, goFixEditPage } from '@/router/RepairRoute';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import { followProcess } from '../followProcess';
import type { FixListController } from './FixListController';
import { Process } from './fixStages';

/** The server takes the time without leading zeros: 2024-3-5 9:7 */
const plain = (time: Date) =>
  `${time.getFullYear()}-${time.getMonth() + 1}-${time.getDate()} ${time.getHours()}:${time.getMinutes()}`;

/** Asks for a reason, without which nothing is done. */
const withReason =
  (title: string, tell: (order: FixListEntity, reason: string) => Promise<ApiResponse<unknown>>, emptyHint = '') =>
  (order: FixListEntity) =>
    sendText(title, { multiline: true, emptyHint }, (reason) => tell(order, reason));

/** What can be done with an order, by its stage. */
export function fixActions(page: FixListController): Record<FixStage, Action<FixListEntity>[]> {
  // The process is read at the moment of the call. When the table is built it is still null, and a
  // value taken then would stay so.
  const recordOf = ({ recordId }: FixListEntity) => ({ recordId, processType: page.process });
  /** Where the plant has begun to repair in another way, the page follows it. */
  const send = async (request: ApiRequest<unknown>) =>
    followProcess(await page.send(request, { expected: [processChange] }), () => page.readAround());

  async function assign(order: FixListEntity) {
    // The order's own system type goes before that of the account, and the recommended person and
    // expected end are handed over from the order.
    const chosen = await goChooseUserPage({
      chooseMode: page.target === 'mold' ? 'FIX_MOLD_ALLOCATION' : 'FIX_DEVICE_ALLOCATION',
      title: S.loaded.fix_select_distribute_person,
      isSingleChoose: true,
      id: order.recordId,
      recommendFixPerson: order.recommendFixMan,
      expectTime: order.expectRepairEndTime,
      businessType: order.systemType ?? AccountUtils.getSystemType(),
      progressType: page.process ?? '',
    });
    // Leaving the page without a choice sends nothing, and the order stays unassigned.
    if (!chosen) return undefined;
    const form = { ...recordOf(order), assignId: chosen.ids, estimatedRepairEndTime: chosen.time };
    return send(RepairApi.assign(page.target, form));
  }

  /** Who was told to repair it says nothing of the time; who takes it of his own accord can say when it should be done. */
  async function claim(order: FixListEntity) {
    const form = { ...recordOf(order), acceptOrNot: '1' as const };
    // The order's own process at creation decides here, not the page's. With '2' the acceptance is
    // sent at once, without the question for a time.
    if (order.processAtCreationTime === Process.full) return page.send(RepairApi.acceptOrRefuse(page.target, form));
    // One moment serves as both the proposed value and the lower limit; two separate readings of
    // the clock could put the proposal before the limit.
    const now = new Date();
    const time = await DvBottomSheetManager.showDateTimePicker({
      title: S.loaded.choose_estimate_fix_finish_time_label,
      skipText: S.loaded.not_allocation_person,
      value: now,
      minDateTime: now,
    });
    // Just undefined stops the claim. Any other empty answer is passed on as it is, so an order
    // can be claimed without an estimated time.
    if (time === undefined) return undefined;
    return page.send(RepairApi.acceptOrRefuse(page.target, { ...form, estimateTime: time && plain(time) }));
  }

  // The texts are read once, when the table is built, so S.loaded has to be filled before the
  // controller is made.
  const t = S.loaded;
  return {
    BackAssign: [
      {
        text: t.delete,
        color: 'lineGrey',
        right: 'delete',
        question: t.fix_sure_delete,
        // Goes through the local send, so a changed process is followed here too, instead of
        // counting as an unexpected answer.
        run: (order) => send(RepairApi.delete(page.target, recordOf(order))),
        done: t.delete_success,
        changes: ['BackAssign', 'End'],
      },
      {
        text: t.re_edit,
        right: 'add',
        // The record id tells the form which returned order is edited; the add action passes none.
        // showNew then turns the lists to PreCheck, the first stage of the full process, once it
        // has been handed in.
        open: (order) => page.showNew(goFixApplyPage(page.target, recordOf(order))),
        changes: ['BackAssign', 'PreCheck', 'Pre'],
      },
    ],
    PreCheck: [
      {
        text: t.repeal,
        color: 'lineGrey',
        right: 'revoke',
        // Needs an explicit '1': an order without the code has no such button here, unlike in Pre.
        fits: ({ couldCancel }) => couldCancel === '1',
        question: t.fix_sure_delete,
        run: (order) => send(RepairApi.cancel(page.target, recordOf(order))),
        changes: ['PreCheck', 'End'],
      },
      {
        text: t.fix_no_pass,
        color: 'lineGrey',
        right: 'audit',
        run: withReason(t.fix_no_pass_reason, (order, note) =>
          send(RepairApi.checkRepair(page.target, { ...recordOf(order), isPass: '0', note })),
        ),
        done: t.audit_no_pass,
        changes: ['BackAssign', 'PreCheck'],
      },
      {
        text: t.pass_text,
        right: 'audit',
        // Passing and rejecting are one request, told apart by isPass. The rejection sends '0' and
        // adds the reason as a note, and the order goes back to BackAssign instead of on to
        // PreAssign.
        run: (order) => send(RepairApi.checkRepair(page.target, { ...recordOf(order), isPass: '1' })),
        done: t.audit_pass,
        changes: ['PreCheck', 'PreAssign'],
      },
    ],
    PreAssign: [
      {
        text: t.return_back,
        color: 'lineGrey',
        right: 'refund',
        run: withReason(t.back_reason, (order, backReason) =>
          send(RepairApi.refundToRepair(page.target, { ...recordOf(order), backReason })),
        ),
        done: t.back_success,
        changes: ['BackAssign', 'PreCheck', 'PreAssign'],
      },
      { text: t.fix_distribute, right: 'assign', run: assign, done: t.audit_success, changes: ['PreAssign', 'Pre'] },
    ],
    Pre: [
      {
        text: t.repeal,
        color: 'lineGrey',
        right: 'revoke',
        // A missing code permits it here as well: undefined and '1' show the button, '0' hides it.
        fits: ({ couldCancel }) => !couldCancel || couldCancel === '1',
        question: t.revoke_recorde,
        // Sent straight through the page, like the other requests of Pre and Ing, so followProcess
        // takes no part in them.
        run: (order) => page.send(RepairApi.cancel(page.target, recordOf(order))),
        done: t.revoke_success,
        changes: ['Pre', 'End'],
      },
      {
        text: t.return_back,
        color: 'lineGrey',
        right: 'refuse',
        // Returning needs a stage to go back to. The full process has PreAssign before Pre,
        // whereas the simple one begins with Pre.
        fits: () => page.process === Process.full,
        run: withReason(
          t.back_reason,
          (order, note) => page.send(RepairApi.acceptOrRefuse(page.target, { ...recordOf(order), note, acceptOrNot: '0' })),
          t.please_input_back_reason,
        ),
        done: t.back_success,
        changes: ['PreAssign', 'Pre'],
      },
      { text: t.fix_claim, right: 'accept', run: claim, done: t.fix_accept, changes: ['Pre', 'Ing'] },
    ],
    Ing: [
      {
        text: t.return_back,
        color: 'lineGrey',
        right: 'goBack',
        run: withReason(
          t.fix_back_reason,
          (order, backReason) => page.send(RepairApi.goBackFixing(page.target, { ...recordOf(order), backReason })),
          t.please_input_back_reason,
        ),
        done: t.back_success,
        changes: ['PreAssign', 'Pre', 'Ing'],
      },
      {
        text: t.edit,
        right: 'edit',
        // Opened without showNew, as no new application comes of it and the lists need not turn to
        // the first stage. The order may stay in Ing or move on, so Check and End count as changed
        // too.
        open: (order) => goFixEditPage(page.target, recordOf(order)),
        changes: ['Ing', 'Check', 'End'],
      },
    ],
    Check: [
      {
        text: t.return_back,
        color: 'lineGrey',
        right: 'notPass',
        run: withReason(
          t.back_reason,
          (order, returnReason) => send(RepairApi.notPass(page.target, { ...recordOf(order), returnReason })),
          t.please_input_back_reason,
        ),
        done: t.back_success,
        changes: ['Ing', 'Check'],
      },
      {
        text: t.confirm2,
        right: 'pass',
        // Confirming takes the order from Check to End, while the return above sends it back to
        // Ing with a reason.
        run: (order) => send(RepairApi.pass(page.target, recordOf(order))),
        changes: ['Check', 'End'],
      },
    ],
    End: [],
  };
}
