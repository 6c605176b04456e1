import end from 'assets/images/stop/ic_jieshushijian_12_black.png';
import start from 'assets/images/stop/ic_kaishishijian_12_black.png';
import duration from 'assets/images/stop/ic_shichang_12_back.png';
import reason from 'assets/images/stop/ic_yuanying__12_black.png';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { pushAlertDetail } from '@/router/RecordRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { AlertController } from './AlertController';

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
