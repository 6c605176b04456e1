/*
 * Shows who is to handle a record, either as plain text or as a button that calls `onTap`. Both
 * draw the same badge, which holds the shortened last name of the comma-joined list.
 */
import plus from 'assets/images/common/addBlue.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import type { Handled } from './executorChoice';
import { shortName } from './shortName';
import style from './Executors.module.css';

interface Props {
  record: Handled;
  onTap: () => void;
}

const Badge = ({ names }: { names: string | null }) => (
  <span class={style.badge}>{shortName(names?.split(',').at(-1) ?? '')}</span>
);

/** Says who is to handle a record, where the user can't change it. */
export const ExecutorName = ({ names }: { names: string }) => (
  <span class={style.executors}>
    {S.loaded.executor_text}
    <Badge names={names} />
  </span>
);

/** The same, and a tap changes it. */
export function Executors({ record: { executorId, executorName }, onTap }: Props) {
  const { executor_text, choose_executor } = S.loaded;
  // The label reads out all the names, while the badge has room for the last one only.
  const label = executorId && executorName ? `${executor_text} ${executorName}` : choose_executor;
  // The ids are counted, not the names: '7,9' gives 2 and shows '(2)', one id shows no number, and
  // null or an empty text gives 0, which draws the plus.
  const count = executorId ? executorId.split(',').length : 0;
  return (
    <DvInkWell class={style.executors} aria-label={label} onTap={onTap}>
      {phrase(executor_text, count > 1 ? `(${count})` : '')}
      {count ? <Badge names={executorName} /> : <DvIcon src={plus} class={style.plus} />}
    </DvInkWell>
  );
}
