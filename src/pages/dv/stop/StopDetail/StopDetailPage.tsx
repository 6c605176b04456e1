/*
 * Lays out the details of a stop by hand, one labelled line for each fact under a bar with the
 * title. RecordView takes the stop from the controller and calls the inner function with its data,
 * so the lines can read their fields directly.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { page } from '@/core_kit/pages/page';
import { RecordView } from '@/page_kit/record/RecordView';
import { S } from '@/resources/S';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { StopDetailController } from './StopDetailController';

/**
 * The mode changes only the title of the machine's line, produce_name or mac_name; the value is
 * deviceName in both cases. Values are passed on as they come, without a text in place of a
 * missing one.
 */
export const StopDetailPage = page(StopDetailController, ({ controller }) => {
  const text = S.loaded;
  return (
    <DvScaffold head={<DvHeadBar title={text.stop_detail} />}>
      <RecordView of={controller.stop}>
        {(data) => (
          <>
            <DvDetailsItemView title={text.stop_start_date} value={data.downtimeStart} />
            <DvDetailsItemView title={text.stop_end_date} value={data.downtimeEnd} />
            <DvDetailsItemView title={text.stop_duration} value={data.stopDuration} />
            <DvDetailsItemView title={text.stop_reason} value={data.stopReason} />
            <DvDetailsItemView
              title={AccountUtils.isAssembleMode() ? text.produce_name : text.mac_name}
              value={data.deviceName}
            />
            <DvDetailsItemView title={text.stop_record_people} value={data.workerName} />
            <DvDetailsItemView title={text.stop_end_people} value={data.endOperatorName} />
            <DvDetailsItemView title={text.remarks} value={data.note} />
          </>
        )}
      </RecordView>
    </DvScaffold>
  );
});
