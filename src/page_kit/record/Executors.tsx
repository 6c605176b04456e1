import plus from 'assets/images/common/ic_tianjia_16_blue.png';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import type { Handled } from './executorChoice';
import { shortName } from './shortName';
import style from './Executors.module.css';

interface Props {
  record: Handled;
  onTap: () => void;
}

/** Says who is to handle a record; a tap changes it. */
export function Executors({ record: { executorId, executorName }, onTap }: Props) {
  const { executor_text, choose_executor } = S.loaded;
  const count = executorId ? executorId.split(',').length : 0;
  const last = executorName?.split(',').at(-1) ?? '';
  return (
    <DvInkWell class={style.executors} aria-label={choose_executor} onTap={onTap}>
      {executor_text}
      {count > 1 && `(${count})`}
      {count ? <span class={style.badge}>{shortName(last)}</span> : <DvIcon src={plus} class={style.plus} />}
    </DvInkWell>
  );
}
