import step from 'assets/images/common/ic_gongxu.png';
import machine from 'assets/images/common/ic_jitai_12_black.png';
import note from 'assets/images/mac/ic_beizu_12_black.png';
import pictures from 'assets/images/mold/ic_tupian_12_black.png';
import time from 'assets/images/moldTrial/ic_time_12_black.png';
import reason from 'assets/images/stop/ic_yuanying__12_black.png';
import quantity from 'assets/images/task/ic_shuliang_reject.png';
import { DvIcon } from '@/core_kit/DvIcon';
import { perform } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DefectListController } from './DefectListController';
import style from './DefectListPage.module.css';

const DefectCard = ({ row, controller }: CardProps<DefectListController>) => (
  <DvCard
    title={row.productName}
    tags={row.images && <DvIcon src={pictures} class={style.pictures} />}
    facts={[
      [
        [reason, row.rejectsReason ?? ''],
        [quantity, row.rejectsNumber ?? '', '#d0021b'],
      ],
      [
        [machine, row.machineName ?? ''],
        [time, row.entryTime ?? ''],
      ],
      [
        [step, row.processType || null],
        [note, row.remarks || null],
      ],
    ]}
    onTap={() => perform(controller, controller.open, row)}
  />
);

export const DefectListPage = listPage(DefectListController, DefectCard);
