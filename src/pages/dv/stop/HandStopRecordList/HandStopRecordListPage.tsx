import start from 'assets/images/stop/ic_kaishishijian_12_black.png';
import person from 'assets/images/stop/ic_renyuan_12_black.png';
import duration from 'assets/images/stop/ic_shichang_12_back.png';
import reason from 'assets/images/stop/ic_yuanying__12_black.png';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { goStopDetail } from '@/router/StopRecordRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { HandStopRecordListController } from './HandStopRecordListController';

const StopCard = ({ row }: CardProps<HandStopRecordListController>) => (
  <DvCard
    title={row.machineName}
    facts={[
      [
        [start, row.recordTime ?? ''],
        [reason, row.stopReason ?? ''],
      ],
      [
        [duration, row.stopTime ?? ''],
        [person, row.recordUserName ?? ''],
      ],
    ]}
    onTap={() => goStopDetail(row.stopRecordId ?? '', true)}
  />
);

/** The stops that people have entered. */
export const HandStopRecordListPage = listPage(HandStopRecordListController, StopCard);
