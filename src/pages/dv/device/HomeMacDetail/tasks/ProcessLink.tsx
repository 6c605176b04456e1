import { AccountUtils } from '@/account/AccountUtils';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import type { HomeMacDetailController } from '../HomeMacDetailController';
import { onTapSeeWorkArt } from './taskLinks';
import style from './Caption.module.css';

const byController = '4';

/** Leads to the process parameters of a moulding machine, unless it is connected by its controller, which tells none. */
export const ProcessLink = ({ controller }: { controller: HomeMacDetailController }) =>
  AccountUtils.isImmMode() && controller.tempState.detail?.connectWay !== byController ? (
    <DvInkWell class={style.link} onTap={() => onTapSeeWorkArt(controller)}>
      {S.loaded.see_process}
    </DvInkWell>
  ) : null;
