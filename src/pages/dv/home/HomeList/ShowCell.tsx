/*
 * Draws the card led by the machine's picture, with its name, state, marks, task text and progress
 * beside it. The row supplies the content, and AccountUtils the plant type, on which the
 * placeholder and the heating mark depend.
 */
import ASSEMBLY from 'assets/images/common/assemblyLinePhoto.svg';
import CNC from 'assets/images/common/cncMachinePhoto.svg';
import IMM from 'assets/images/common/injectionMachinePhoto.svg';
import heatingOff from 'assets/images/home/heatingOff.svg';
import heatingOn from 'assets/images/home/heatingOn.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { cardClass, StateName, type MachineCellProps } from './BriefCell';
import { Picture, Progress, Urgent } from './CardParts';
import style from './CardParts.module.css';

/**
 * Indexed by getSystemType, so the names of the imports serve as keys and must stay the same.
 */
const placeholders = { IMM, CNC, ASSEMBLY };

/** The machine's picture, its name and what it does. */
export const ShowCell = ({ row }: MachineCellProps) => {
  // A null status hides the mark altogether, while a status other than '1' shows heating as off.
  // Outside injection plants the mark is left out whatever the row says.
  const hasHeating = AccountUtils.isImmMode() && row.isFourG === '1' && row.electricHeatStatus !== null;
  return (
    <div class={cardClass(row, style.show!)}>
      <Picture keys={row.pic} shownKey={row.pic} placeholder={placeholders[AccountUtils.getSystemType()]} />
      <div class={style.column}>
        <div class={style.name}>
          <span class={style.oneLine}>
            {row.machineName} <StateName row={row} />
          </span>
          {hasHeating && <img class={style.mark} src={row.electricHeatStatus === '1' ? heatingOn : heatingOff} alt="" />}
          <Urgent row={row} />
        </div>
        <div class={`${style.twoLines} ${style.small}`}>{row.T2}</div>
        <Progress row={row} />
      </div>
    </div>
  );
};
