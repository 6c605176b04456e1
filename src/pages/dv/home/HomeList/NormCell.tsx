/*
 * Draws the card that puts the product first: its picture beside the state, the task text, the
 * numbers of the plan, the cycle time and the progress. Everything comes from the row, except that
 * the plant type from AccountUtils decides the placeholder and the unit of time. The shared pieces
 * come from CardParts.
 */
import ASSEMBLY from 'assets/images/home/assembledPartWhite.svg';
import CNC from 'assets/images/home/metalPartWhite.svg';
import IMM from 'assets/images/home/plasticPartWhite.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { S } from '@/resources/S';
import { cardClass, StateName, type MachineCellProps } from './BriefCell';
import { Picture, Progress, Urgent } from './CardParts';
import style from './CardParts.module.css';

/**
 * The keys must match what getSystemType returns, as it is the index.
 */
const placeholders = { IMM, CNC, ASSEMBLY };

/** The cycle time, as the plant type counts it. */
function Cycle({ row: { cyclePeriod, standardCycle } }: MachineCellProps) {
  // Assembly plants show no cycle time at all.
  if (AccountUtils.isAssembleMode()) return null;
  const inMinutes = AccountUtils.isCncMode();
  // Text that is no number, and a negative one, count as 0, so the minutes never read NaN. For
  // '90' the division by 0.6 gives 150, rounded and divided by 100: 1.5 min.
  const seconds = Math.max(Number(cyclePeriod) || 0, 0);
  return (
    <span>
      {S.loaded.period_time}: <b>{inMinutes ? Math.round(seconds / 0.6) / 100 : cyclePeriod || '-'}</b>
      {AccountUtils.isImmMode() && <i> / {standardCycle || '-'}</i>}
      {inMinutes ? ' min' : ' s'}
    </span>
  );
}

/** The product's picture, the plan and the cycle time. */
export const NormCell = ({ row }: MachineCellProps) => (
  <div class={cardClass(row, style.norm!)}>
    <div class={style.product}>
      <Picture
        keys={row.allProductPic || row.productImg}
        shownKey={row.productImg}
        placeholder={placeholders[AccountUtils.getSystemType()]}
      />
      <span class={style.oneLine}>{row.machineName}</span>
    </div>
    <StateName row={row} />
    <div class={style.sheet}>
      <div class={style.name}>
        <span class={style.twoLines}>{row.T2}</span>
        <Urgent row={row} />
      </div>
      <div class={style.plan}>
        <span class={style.oneLine}>{S.loaded.pass_plan}:</span>
        <span>
          <b>{row.finishNumber || '-'}</b>
          <i> / {row.planNumber || '-'}</i>
        </span>
        <Cycle row={row} />
      </div>
      <Progress row={row} />
    </div>
  </div>
);
