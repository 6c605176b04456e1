/*
 * Turns a type into a seal with an alternative text. One table holds both, and the type of the
 * prop is derived from its keys, so an entry added there is at once accepted by components that
 * use DvPrintType.
 */
import conceded from 'assets/images/common/concessionSeal.svg';
import qualified from 'assets/images/common/qualifiedSeal.svg';
import reworked from 'assets/images/common/reworkedSeal.svg';
import unqualified from 'assets/images/common/unqualifiedSeal.svg';
import waste from 'assets/images/common/voidSeal.svg';
import withdrawn from 'assets/images/common/withdrawnSeal.svg';
import { S } from '@/resources/S';
import style from './DvPrintImage.module.css';

/**
 * Each pair is a picture and the key of its text. Without `as const` the keys would widen and no
 * longer be checked as names of texts.
 */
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
  // The text is read while drawing; the table, built when the module loads, holds only its key.
  return <img src={picture} alt={S.loaded[name]} class={style.stamp} />;
};
