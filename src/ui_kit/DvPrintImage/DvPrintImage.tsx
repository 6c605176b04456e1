import unqualified from 'assets/images/common/ic_buhege_44.png';
import withdrawn from 'assets/images/common/ic_chexiao_44.png';
import qualified from 'assets/images/common/ic_hege_44.png';
import conceded from 'assets/images/common/ic_rangbu_44.png';
import reworked from 'assets/images/common/ic_yifanxiu_44.png';
import waste from 'assets/images/common/ic_zuofei_44.png';
import { S } from '@/resources/S';
import style from './DvPrintImage.module.css';

const stamps = {
  qualified: [qualified, 'qualified'],
  /** Accepted by concession. */
  giveStep: [conceded, 'compromise_label'],
  unqualified: [unqualified, 'no_qualified'],
  waste: [waste, 'waste_label'],
  withdraw: [withdrawn, 'repeal'],
  hasRemake: [reworked, 'end_remake'],
} as const;

export type DvPrintType = keyof typeof stamps;

/** A seal with the verdict on a record, or how it has ended. */
export const DvPrintImage = ({ type }: { type: DvPrintType }) => {
  const [picture, name] = stamps[type];
  return <img src={picture} alt={S.loaded[name]} class={style.stamp} />;
};
