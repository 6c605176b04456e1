import start from 'assets/images/stop/ic_kaishishijian_12_black.png';
import person from 'assets/images/stop/ic_renyuan_12_black.png';
import duration from 'assets/images/stop/ic_shichang_12_back.png';
import reason from 'assets/images/stop/ic_yuanying__12_black.png';
import { page } from '@/core_kit/pages/page';
import type { GetStopRecordListEntity } from '@/entity/stop/GetStopRecordListEntity';
import { S } from '@/resources/S';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';
import { DvOutlineButton } from '@/ui_kit/DvOutlineButton/DvOutlineButton';
import { DvSelfLoadingList } from '@/ui_kit/DvRefreshList/DvSelfLoadingList';
import { AddStopEndController } from './AddStopEndController';
import style from './AddStopEndPage.module.css';

const Row = ({ row, controller }: { row: GetStopRecordListEntity; controller: AddStopEndController }) => (
  <div class={style.row}>
    <div class={style.facts}>
      <span class={style.machine}>{row.machineName}</span>
      <DvIconTagView icon={start} text={row.startTime} />
      <DvIconTagView icon={reason} text={row.stopReason} />
      <DvIconTagView icon={duration} text={row.stopDuration} />
      <DvIconTagView icon={person} text={row.stopPerson} />
    </div>
    <div class={style.foot}>
      <DvOutlineButton onTap={() => void controller.endStop(row)}>{S.loaded.stop_end_label}</DvOutlineButton>
    </div>
  </div>
);

export const AddStopEndPage = page(AddStopEndController, ({ controller }) => (
  <DvSelfLoadingList
    key={controller.revision}
    rows={controller.stopList}
    rowKey="stopId"
    row={Row}
    shared={{ controller }}
    onRefresh={() => controller.requestData()}
  />
));
