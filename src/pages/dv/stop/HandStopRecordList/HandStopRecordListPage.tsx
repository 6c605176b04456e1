import start from 'assets/images/stop/ic_kaishishijian_12_black.png';
import person from 'assets/images/stop/ic_renyuan_12_black.png';
import duration from 'assets/images/stop/ic_shichang_12_back.png';
import reason from 'assets/images/stop/ic_yuanying__12_black.png';
import { page } from '@/core_kit/pages/page';
import type { DataEntity } from '@/entity/stop/GetMachineStopRecordEntity';
import { S } from '@/resources/S';
import { goStopDetail } from '@/router/StopRecordRoute';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import { DvSelfLoadingList } from '@/ui_kit/DvRefreshList/DvSelfLoadingList';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { HandStopRecordListController } from './HandStopRecordListController';
import style from './HandStopRecordListPage.module.css';

const Row = ({ row }: { row: DataEntity }) => (
  <span class={style.stop}>
    <span class={style.machine}>{row.machineName}</span>
    <DvIconTagView icon={start} text={row.recordTime} />
    <DvIconTagView icon={reason} text={row.stopReason} />
    <DvIconTagView icon={duration} text={row.stopTime} />
    <DvIconTagView icon={person} text={row.recordUserName} />
  </span>
);

/** The stops that people have entered. */
export const HandStopRecordListPage = page(HandStopRecordListController, ({ controller: { pages } }) => (
  <DvScaffold head={<DvHeadBar title={S.loaded.hand_stop_record} />}>
    <DvSelfLoadingList
      rows={pages.rows}
      row={Row}
      onTapRow={({ stopRecordId }) => void goStopDetail(stopRecordId ?? '', true)}
      onRefresh={pages.refresh}
      onLoad={pages.loadMore}
      hasMore={pages.hasMore}
    />
  </DvScaffold>
));
