/*
 * Builds the table of actions for each state of an order, which the card looks up by its tab.
 * Submitting and checking are common to both kinds and get their requests and texts from `kind`;
 * the later states differ, so requisitions and returns add their own. Each action names in
 * `changes` the states it touches. The table is built while the controller is being set up, so
 * `kind` must be there already, whereas `send` and `edit` are called when an action runs.
 */
import type { MaterialOrder } from '@/entity/material/MaterialOrderEntities';
import { MaterialReceive, MaterialReturn } from '@/entity/material/orderStates';
import { MaterialReceiveApi } from '@/network/api/MaterialReceiveApi';
import type { Action } from '@/page_kit/action/Action';
import { sendText } from '@/page_kit/action/sendAnswer';
import { S } from '@/resources/S';
import { goMaterialReceiveForPrepareAddPage } from '@/router/MaterialReceiveRoute';
import { goMaterialReturnFillConclusion, goMaterialReturnStorage } from '@/router/MaterialReturnRoute';
import type { OrdersController } from './OrdersController';

/** What can be done with an order, by its state. The first two states are those of requisitions and returns alike. */
export function orderActions(page: OrdersController): Record<string, Action<MaterialOrder>[]> {
  const t = S.loaded;
  const { kind } = page;
  // Returns use these two names as well, for the keys and for `changes`. That works as long as
  // both sets of states give them the same values.
  const { WAIT_SUBMIT, WAIT_CHECK } = MaterialReceive;

  // Shared by the steps that can refuse an order; they differ in where it comes from, where it
  // goes back to and who may do it.
  const sendBack = (from: string, to: string, right: Action['right']): Action<MaterialOrder> => ({
    text: t.return_back,
    color: 'lineGrey',
    right,
    changes: [from, to],
    // The reason is asked for first, and the request is built from within the callback, once there
    // is a text to send along.
    run: ({ id }) =>
      sendText(t.back_reason, { multiline: true, emptyHint: t.please_input_back_reason }, (reason) =>
        page.send(kind.change(id, '1', reason)),
      ),
  });

  const first: Record<string, Action<MaterialOrder>[]> = {
    [WAIT_SUBMIT]: [
      {
        text: t.delete,
        color: 'lineGrey',
        // A missing flag counts as no, so the order can't be deleted unless it says so.
        fits: ({ isCanDelete }) => Boolean(isCanDelete),
        question: t.are_you_sure_to_delete_text,
        changes: [WAIT_SUBMIT],
        run: ({ id }) => page.send(kind.remove(id)),
      },
      { text: t.edit, right: 'edit', open: ({ id }) => page.edit(id) },
    ],
    [WAIT_CHECK]: [
      {
        text: t.repeal,
        color: 'lineGrey',
        fits: ({ isCanRevocation }) => Boolean(isCanRevocation),
        question: t.are_you_sure_to_repeal_task_text,
        cancels: true,
        changes: [WAIT_CHECK, kind.ended],
        // Taking back moves the order to the ended state, not to the one before, which is why
        // `changes` names `kind.ended`. It is shown there with the withdrawal stamp.
        run: ({ id }) => page.send(kind.change(id, '0')),
      },
      sendBack(WAIT_CHECK, WAIT_SUBMIT, 'review'),
      {
        text: t.pass_text,
        right: 'review',
        question: kind.passQuestion(),
        changes: [WAIT_CHECK, MaterialReceive.WAIT_PREPARE],
        run: ({ id }) => page.send(kind.change(id, '2')),
      },
    ],
  };
  // Requisitions leave here, so what follows is for returns. Both ways spread `first` before their
  // own states; a state named twice would keep just the later list of actions.
  if (!kind.isReturn) return { ...first, ...requisitionActions(page, sendBack) };
  return {
    ...first,
    [MaterialReturn.WAIT_TEST]: [
      {
        text: t.input_conclusion_label,
        right: 'fillResult',
        changes: [MaterialReturn.WAIT_TEST, MaterialReturn.WAIT_STORAGE],
        open: goMaterialReturnFillConclusion,
      },
    ],
    [MaterialReturn.WAIT_STORAGE]: [
      {
        text: t.in_lib_text,
        right: 'warehousing',
        changes: [MaterialReturn.WAIT_STORAGE, MaterialReturn.END],
        open: goMaterialReturnStorage,
      },
    ],
  };
}

/**
 * The steps after the check, for requisitions. `sendBack` is passed in because it is bound to the
 * kind and page of the caller. From preparation an order goes back to the applicant's drafts, from
 * waiting for use a single step, to preparation.
 */
function requisitionActions(
  page: OrdersController,
  sendBack: (from: string, to: string, right: Action['right']) => Action<MaterialOrder>,
): Record<string, Action<MaterialOrder>[]> {
  const { prepare_material_label, confirm_use_label, are_you_sure_have_get_material_text } = S.loaded;
  const { WAIT_SUBMIT, WAIT_PREPARE, WAIT_USE, END } = MaterialReceive;
  return {
    [WAIT_PREPARE]: [
      sendBack(WAIT_PREPARE, WAIT_SUBMIT, 'prepare'),
      {
        text: prepare_material_label,
        right: 'prepare',
        changes: [WAIT_PREPARE, WAIT_USE],
        open: ({ id, isScan }) => goMaterialReceiveForPrepareAddPage(id, Boolean(isScan)),
      },
    ],
    [WAIT_USE]: [
      sendBack(WAIT_USE, WAIT_PREPARE, 'confirmUse'),
      {
        text: confirm_use_label,
        right: 'confirmUse',
        question: are_you_sure_have_get_material_text,
        changes: [WAIT_USE, END],
        // Confirming has a request of its own, as the codes of `kind.change` cover passing,
        // sending back and taking back.
        run: ({ id }) => page.send(MaterialReceiveApi.finishReceive(id)),
      },
    ],
  };
}
