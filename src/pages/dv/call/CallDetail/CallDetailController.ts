/*
 * Turns one call's details into the rows of a read-only form. On start the controller reads the
 * call named by the callId argument, builds the form in the order of the call's life, and updates
 * the view. The start of the call is put in regardless, while handling, ending and confirming pass
 * through step, which yields no rows and no header when all its values are empty.
 */
import { CallApi } from '@/network/api/CallApi';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { detail, type DetailRow, header, type Rows } from '@/ui_kit/DvForm/DvFormEntity';

/** Nothing shows of a step that the call has not reached. */
const step = (title: string, rows: Record<string, DetailRow>): Rows =>
  Object.values(rows).some(({ value }) => value) ? { [title]: header(title), ...rows } : {};

/** The history of a call for help, to read. */
export class CallDetailController extends FormController<{ callId: string }> {
  readonly title = S.loaded.call_detail;
  override readonly readOnly = true;
  readonly actions = [];
  form?: Rows;

  override onInit() {
    void this.read();
  }

  private async read() {
    const call = await this.load(CallApi.getCallDetailInfo(this.getArgOrParams('callId') ?? null));
    // Without a call the form stays undefined and no update is asked for.
    if (!call) return;
    const t = S.loaded;
    // All rows share one object, so a key used twice would overwrite the earlier row.
    this.form = {
      call: header(t.call_info),
      machine: detail(t.mac_name, call.machineName),
      kind: detail(t.problem_type, call.type),
      caller: detail(t.start_person, call.originatorName),
      callTime: detail(t.start_time, call.startTime),
      callRemark: detail(t.call_remarks, call.remark),
      ...step(t.start_hand_info, {
        helper: detail(t.hand_person, call.dealUserName),
        helpTime: detail(t.hand_time, call.dealTime),
        helpRemark: detail(t.hand_remarks, call.dealingRemark),
      }),
      ...step(t.end_hand_info, {
        finisher: detail(t.end_person, call.finishUserName),
        endTime: detail(t.end_time_label, call.endTime),
        endRemark: detail(t.end_remarks, call.finishRemark),
      }),
      ...step(t.confirm_info, {
        confirmer: detail(t.confirm_person, call.confirmUserName),
        confirmTime: detail(t.confirm_time, call.confirmDate),
        confirmRemark: detail(t.confirm_end, call.confirmRemark),
      }),
    };
    this.update();
  }
}
