import plus from 'assets/images/common/ic_tianjia_16_blue.png';
import remark from 'assets/images/mac/ic_beizu_12_black.png';
import machine from 'assets/images/mac/ic_shebeibh_12_black.png';
import person from 'assets/images/moldTrial/ic_renyuan_12_black.png';
import time from 'assets/images/moldTrial/ic_time_12_black.png';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { CallListEntity } from '@/entity/call/CallListEntity';
import type { CallState } from '@/network/api/CallApi';
import { buttonsOf, perform } from '@/page_kit/action/Action';
import type { CardProps } from '@/page_kit/list/listPage';
import { S } from '@/resources/S';
import { goCallDetail } from '@/router/CallRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { chooseExecutors } from './callActions';
import type { CallController } from './CallController';
import { shortName } from './shortName';
import style from './CallCard.module.css';

/** Says who is to handle the call; a tap changes it. */
function Executors({ call, onTap }: { call: CallListEntity; onTap: () => void }) {
  const { executor_text, choose_executor } = S.loaded;
  const names = call.executorName?.split(',') ?? [];
  const count = call.executorId ? call.executorId.split(',').length : 0;
  return (
    <DvInkWell class={style.executors} aria-label={choose_executor} onTap={onTap}>
      {executor_text}
      {count > 1 && `(${count})`}
      {count ? <span class={style.badge}>{shortName(names.at(-1) ?? '')}</span> : <DvIcon of={plus} class={style.plus} />}
    </DvInkWell>
  );
}

export const CallCard = ({ row: call, tab, controller }: CardProps<CallController>) => (
  <DvCard
    title={call.callTypeName}
    facts={[
      [
        [machine, call.machineName ?? ''],
        [time, call.dateTime ?? ''],
      ],
      [
        [person, call.operator ?? ''],
        [remark, call.callNotes ?? ''],
      ],
    ]}
    onTap={() => goCallDetail(call.id)}
    foot={
      tab !== 'finished' && <Executors call={call} onTap={() => perform(controller, chooseExecutors(controller, tab), call)} />
    }
    buttons={buttonsOf(controller, controller.actions[tab as CallState], call)}
  />
);
