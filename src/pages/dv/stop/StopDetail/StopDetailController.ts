/*
 * Reads one stop and turns it into rows of label and value. The read starts in onInit, and the
 * rows are set together once the answer is there, so nothing half-filled is shown. Apart from the
 * plant's own fields, each row is fixed text.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { flagOrFalse } from '@/core_kit/json/entity';
import { StopApi } from '@/network/api/StopApi';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import type { StopDetailArgs } from '@/router/StopRoute';
import { detail, type Rows } from '@/ui_kit/DvForm/DvFormEntity';

/** All about one stop, to read. */
export class StopDetailController extends FormController<StopDetailArgs> {
  readonly title = S.loaded.stop_detail;
  override readonly readOnly = true;
  readonly actions = [];
  /**
   * Undefined until the stop has been read, and it stays so when the read brings nothing.
   */
  form?: Rows;

  override onInit() {
    void this.read();
  }

  private async read() {
    // The flag is converted by flagOrFalse, and a missing one counts as false.
    const isHandStop = this.getArgOrParams('isHandStop', flagOrFalse) ?? false;
    const stop = await this.load(StopApi.stopDetails(this.getArgOrParams('stopId') ?? '', isHandStop));
    if (!stop) return;
    const t = S.loaded;
    // Made only now, since it becomes a row of the form assigned next.
    const customs = new CustomFields(this, 'machineStopCustomColumn');
    this.form = {
      from: detail(t.stop_start_date, stop.downtimeStart),
      to: detail(t.stop_end_date, stop.downtimeEnd),
      duration: detail(t.stop_duration, stop.stopDuration),
      reason: detail(t.stop_reason, stop.stopReason),
      machine: detail(AccountUtils.isAssembleMode() ? t.produce_name : t.mac_name, stop.machineName),
      person: detail(t.stop_record_people, stop.workerName),
      endPerson: detail(t.stop_end_people, stop.endOperatorName),
      remark: detail(t.remarks, stop.note),
      customs,
    };
    // The values come with the stop itself, so they are handed over here, once the fields are part
    // of the form.
    customs.show(stop.customs);
  }
}
