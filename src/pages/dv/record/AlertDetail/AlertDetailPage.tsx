/*
 * Shows one alarm as pairs of title and value, straight from the entity the page was opened with.
 * The controller adds only the type of that argument to its base class. The alarm is read through
 * it at each render, and nothing is requested here.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import type { AlertRecordEntity } from '@/entity/record/AlertRecordEntity';
import { S } from '@/resources/S';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';

class AlertDetailController extends DvPageController<{ entity: AlertRecordEntity }> {}

export const AlertDetailPage = page(AlertDetailController, ({ controller }) => {
  const { alert_detail, device, start_time_label, end_time_label, time_consumed, alert_content } = S.loaded;
  // This may be undefined. The optional chaining below then leaves the values undefined, while the
  // titles still show.
  const alarm = controller.getArg('entity');
  return (
    <DvScaffold head={<DvHeadBar title={alert_detail} />}>
      <DvDetailsItemView title={device} value={alarm?.name} />
      <DvDetailsItemView title={start_time_label} value={alarm?.alarmStartTime} />
      <DvDetailsItemView title={end_time_label} value={alarm?.alarmEndTime} />
      <DvDetailsItemView title={time_consumed} value={alarm?.timeOfUse} />
      <DvDetailsItemView title={alert_content} value={alarm?.alarmContent} />
    </DvScaffold>
  );
});
