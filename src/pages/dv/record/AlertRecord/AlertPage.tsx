/*
 * Lists the alarms as cards, with start and end in one group of facts and reason and duration in
 * the other.
 */
import duration from 'assets/images/marks/duration.svg';
import end from 'assets/images/marks/end.svg';
import reason from 'assets/images/marks/reason.svg';
import start from 'assets/images/marks/start.svg';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { pushAlertDetail } from '@/router/RecordRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { AlertController } from './AlertController';

/**
 * A missing text becomes an empty string, so each mark still has a string beside it. The tap
 * passes on the whole row, not just an id.
 */
const AlarmCard = ({ row }: CardProps<AlertController>) => (
  <DvCard
    title={row.name}
    facts={[
      [
        [start, row.alarmStartTime ?? ''],
        [end, row.alarmEndTime ?? ''],
      ],
      [
        [reason, row.alarmContent ?? ''],
        [duration, row.timeOfUse ?? ''],
      ],
    ]}
    onTap={() => pushAlertDetail(row)}
  />
);

/** The alarms of the machines. */
export const AlertPage = listPage(AlertController, AlarmCard);
