import end from 'assets/images/stop/ic_jieshushijian_12_black.png';
import start from 'assets/images/stop/ic_kaishishijian_12_black.png';
import duration from 'assets/images/stop/ic_shichang_12_back.png';
import reason from 'assets/images/stop/ic_yuanying__12_black.png';
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { page } from '@/core_kit/pages/page';
import type { AlertRecordEntity } from '@/entity/record/AlertRecordEntity';
import { S } from '@/resources/S';
import { pushAlertDetail } from '@/router/RecordRoute';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import { DvSelfLoadingList } from '@/ui_kit/DvRefreshList/DvSelfLoadingList';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { MachineFilterBar } from '../MachineFilterBar';
import { AlertController } from './AlertController';
import style from './AlertPage.module.css';

const Alarm = ({ row }: { row: AlertRecordEntity }) => (
  <div class={style.alarm}>
    <b class={style.name}>{row.name}</b>
    <DvIconTagView icon={start} text={row.alarmStartTime} />
    <DvIconTagView icon={end} text={row.alarmEndTime} />
    <DvIconTagView icon={reason} text={row.alarmContent} />
    <DvIconTagView icon={duration} text={row.timeOfUse} />
  </div>
);

/** The alarms of the machines. */
export const AlertPage = page(AlertController, ({ controller: { filter, alarms } }) => (
  <DvScaffold head={<DvHeadBar title={S.loaded.device_alert} onBack={NavigateNativeUtil.closeNativePage} />}>
    <MachineFilterBar filter={filter} />
    <DvSelfLoadingList
      key={filter.choices}
      rows={alarms.rows}
      row={Alarm}
      onTapRow={pushAlertDetail}
      onRefresh={alarms.refresh}
      onLoad={alarms.loadMore}
      hasMore={alarms.hasMore}
    />
  </DvScaffold>
));
