/*
 * Reads the calls of one state, page by page, and carries out the steps that take a call onward.
 * Each step gathers its answers first and stops if the user backs out, then sends its request
 * through the shared controller. moveTo waits for the outcome and has the lists of the old and the
 * new state read again. The filters live in the controller, so the lists for all tabs follow the
 * same query.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type { CallListEntity } from '@/entity/call/CallListEntity';
import { CallApi } from '@/network/api/CallApi';
import type { ApiResponse } from '@/network/ApiResponse';
import { PagedList } from '@/page_kit/list/PagedList';
import { S } from '@/resources/S';
import { goChooseUserPage } from '@/router/ChooseRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import type { CallFragmentController } from './CallFragmentController';
import { askHowToEnd } from './EndCallDialog';

/** The states of a call, each with a tab of its own. */
export const CallTab = { pending: 0, processing: 1, confirming: 2, finished: 3 } as const;
export type CallTab = (typeof CallTab)[keyof typeof CallTab];

/**
 * The position is the CallTab number, so this order, like that of statusTypes, must follow
 * CallTab.
 */
const operations = [
  CallApi.getCallPending,
  CallApi.getCallProcessing,
  CallApi.getCallConfirmList,
  CallApi.getCallEndProcessed,
] as const;

/** How the server calls the states, whatever the user's language. */
const statusTypes = ['呼叫中', '处理中', '待确认', null] as const;

/** The calls in one state, and the steps that lead them to another. */
export class CallListController {
  /** It is read when its tab first shows. */
  isOpen = false;
  /** Whenever it changes, the list is read anew. */
  revision = 0;
  /**
   * Tab and query are looked up when a page is asked for, not when the list is made, so the
   * filters of that moment apply.
   */
  readonly pages = new PagedList<CallListEntity>(
    (page) => this.calls.send(operations[this.tab]({ ...this.calls.query, page })),
    () => this.calls.update(),
  );

  constructor(
    private readonly calls: CallFragmentController,
    readonly tab: CallTab,
  ) {}

  async start({ id, machineId, callTypeName }: CallListEntity) {
    const remarks = await DvDialog.showInputDialog(S.loaded.start_hand, { multiline: true });
    // Only undefined stops here, so empty remarks are allowed and sent on.
    if (remarks === undefined) return;
    const form = { machineId, callTypeId: callTypeName, remarks, dealId: id };
    await this.moveTo(CallTab.processing, this.calls.send(CallApi.callToStartMaintenance(form)));
  }

  async end({ id, machineId, callTypeName, needConfirm }: CallListEntity) {
    const answer = await askHowToEnd(needConfirm ?? false);
    if (!answer) return;
    const { remarks, toConfirm } = answer;
    if (!toConfirm) {
      const form = { machineId, callTypeId: callTypeName, id, remarks };
      // Ended without confirmation, the call skips the confirming tab, and so that list is not
      // reloaded.
      return this.moveTo(CallTab.finished, this.calls.send(CallApi.callOverMaintenance(form)));
    }
    const chosen = await goChooseUserPage({
      chooseMode: 'CALL',
      title: S.loaded.choose_confirm_person,
      emptyChooseHint: S.loaded.please_choose_confirm_person,
      ifChooseOnTop: true,
      id,
      businessType: AccountUtils.getSystemType(),
    });
    // Without a confirming person nothing is sent, and the remarks typed before are lost.
    if (!chosen?.ids) return;
    const form = { id, confirmUsers: chosen.ids, remarks };
    await this.moveTo(CallTab.confirming, this.calls.send(CallApi.callEndAndConfirm(form)));
  }

  async sendBack({ id }: CallListEntity) {
    const { back_reason, please_input_back_reason } = S.loaded;
    const remarks = await DvDialog.showInputDialog(back_reason, { multiline: true, emptyHint: please_input_back_reason });
    // Unlike in start, empty remarks stop the step too, since sending back needs a reason.
    if (remarks) await this.moveTo(CallTab.processing, this.calls.send(CallApi.callBackConfirm({ id, remarks })));
  }

  confirm = ({ id }: CallListEntity) => this.moveTo(CallTab.finished, this.calls.send(CallApi.callConfirm({ id })));

  /**
   * The right to change executors comes with each call, apart from the rights that govern the step
   * buttons.
   */
  async chooseExecutors({ id, hasPermission, executorId, executorName }: CallListEntity) {
    if (!hasPermission) return DvToast.showNormal(S.loaded.you_do_not_have_permission_to_modify_the_executor);
    const chosen = await goChooseUserPage({
      chooseMode: 'CALL_EXECUTOR',
      title: S.loaded.choose_executor,
      ifChooseOnTop: true,
      id,
      businessType: AccountUtils.getSystemType(),
      chosenDataIds: executorId,
      chosenDataNames: executorName,
    });
    // Leaving the chooser changes nothing, nor does choosing nobody where there was nobody. If
    // executorId was '5' and nobody is chosen, the request goes out with the empty choice, to take
    // the executor away.
    if (!chosen || (!chosen.ids && !executorId)) return;
    const form = { executorId: chosen.ids, executorName: chosen.names, dealId: id, statusType: statusTypes[this.tab] };
    const { code } = await this.calls.send(CallApi.saveExecutorForClDeal(form));
    // The call stays in its state, so this one list is enough, though reload counts again as well.
    if (code === '1') this.calls.reload([this.tab]);
  }

  /**
   * The request is already on its way when it is passed in as step. With any code but '1' no list
   * is reloaded and no success is shown.
   */
  private async moveTo(tab: CallTab, step: Promise<ApiResponse<unknown>>) {
    const { code } = await step;
    if (code !== '1') return;
    DvToast.showSuccess(S.loaded.do_ok);
    this.calls.reload([this.tab, tab]);
  }
}
