/*
 * Shows one alarm as a form that can only be read, taken whole from the page's argument without a
 * request of its own.
 */
import type { AlertRecordEntity } from '@/entity/record/AlertRecordEntity';
import { FormController } from '@/page_kit/form/FormController';
import { formPage } from '@/page_kit/form/formPage';
import { S } from '@/resources/S';
import { detail } from '@/ui_kit/DvForm/DvFormEntity';

/** An alarm of a machine, to read. */
class AlertDetailController extends FormController<{ entity: AlertRecordEntity }> {
  /**
   * Has to stay above `form`: fields are set in the order they are written, and the rows read the
   * alarm at once. The page must be opened with an entity.
   */
  private readonly alarm = this.getArg('entity')!;
  readonly title = S.loaded.alert_detail;
  override readonly readOnly = true;
  readonly actions = [];
  readonly form = {
    machine: detail(S.loaded.device, this.alarm.name),
    start: detail(S.loaded.start_time_label, this.alarm.alarmStartTime),
    end: detail(S.loaded.end_time_label, this.alarm.alarmEndTime),
    duration: detail(S.loaded.time_consumed, this.alarm.timeOfUse),
    content: detail(S.loaded.alert_content, this.alarm.alarmContent),
  };
}

export const AlertDetailPage = formPage(AlertDetailController);
