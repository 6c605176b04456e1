import urgent from 'assets/images/home/jiaji.png';
import { DvIcon } from '@/core_kit/DvIcon';
import type { HomeDeviceEntity } from '@/entity/home/HomeDeviceEntity';
import style from './BriefCell.module.css';

export interface MachineCellProps {
  row: HomeDeviceEntity;
}

const colours: Record<string, string | undefined> = { 1: style.idle, 2: style.working, 3: style.fault };

/** A card has the colour of its machine's state, so that the list reads as a board of lamps. */
export const cardClass = ({ deviceState }: HomeDeviceEntity, kind: string) =>
  `${style.card} ${kind} ${colours[deviceState ?? ''] ?? ''}`;

/** One line; what is done flashes when it is more than was planned. */
export const BriefCell = ({ row }: MachineCellProps) => (
  <div class={cardClass(row, style.brief!)}>
    <span class={`${style.first} ${style.text}`}>{row.T1}</span>
    {row.urgent === '1' && <DvIcon of={urgent} class={style.urgent} />}
    <span class={`${style.second} ${style.text}`}>{row.T2}</span>
    <span class={`${style.last} ${Number(row.completionRate) > 100 ? style.exceeded : ''}`}>{row.T3}</span>
  </div>
);
