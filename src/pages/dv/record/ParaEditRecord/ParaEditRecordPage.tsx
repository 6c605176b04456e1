/*
 * Lists the changes made to machine parameters as cards, with the change on its own and its time
 * and procedure together below. The controller only adds a title and a request to the shared list.
 */
import procedure from 'assets/images/marks/process.svg';
import change from 'assets/images/marks/remark.svg';
import time from 'assets/images/marks/time.svg';
import type { ParamEditRecord } from '@/entity/record/ParamEditRecordEntity';
import { ParaEditRecordApi } from '@/network/api/ParaEditRecordApi';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { S } from '@/resources/S';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { MachineRecordsController } from '../MachineRecordsController';

class ParaEditRecordController extends MachineRecordsController<ParamEditRecord> {
  readonly title = S.loaded.para_edit_record;
  /**
   * The function is taken off its API object and called on the controller, so it must not need the
   * API as `this`.
   */
  protected readonly ask = ParaEditRecordApi.getChanges;
}

/**
 * Change and time may be missing and then show as empty strings.
 */
const ChangeCard = ({ row }: CardProps<ParaEditRecordController>) => (
  <DvCard
    title={row.machineName}
    facts={[
      [[change, row.change ?? '']],
      [
        [time, row.time ?? ''],
        [procedure, row.procedureName],
      ],
    ]}
  />
);

/** What people have changed on the machines. */
export const ParaEditRecordPage = listPage(ParaEditRecordController, ChangeCard);
