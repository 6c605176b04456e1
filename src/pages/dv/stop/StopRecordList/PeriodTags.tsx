/*
 * Offers the periods as tags and passes the place of the tapped one to the controller.
 */
import { S } from '@/resources/S';
import { DvSelectTag } from '@/ui_kit/DvSelectTag/DvSelectTag';
import type { StopRecordListController } from './StopRecordListController';

/** The periods whose stops can be listed. */
export function PeriodTags({ controller }: { controller: StopRecordListController }) {
  // The order of the tags is part of the contract: custom stands at place 4, which the controller
  // compares with its CUSTOM.
  const { current_shift_label, pre_shift_label, one_day_label, seven_day_label, custom } = S.loaded;
  return (
    <DvSelectTag
      tags={[current_shift_label, pre_shift_label, one_day_label, seven_day_label, custom]}
      value={controller.state.period}
      onChange={(period) => void controller.choosePeriod(period)}
    />
  );
}
