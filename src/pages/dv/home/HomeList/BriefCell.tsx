import urgent from 'assets/images/home/urgent.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import type { HomeDeviceEntity } from '@/entity/home/HomeDeviceEntity';
import { S } from '@/resources/S';
import { inWholes } from '@/ui_kit/inWholes';
import style from './BriefCell.module.css';

export interface MachineCellProps {
  row: HomeDeviceEntity;
}

/** By the number of the state; any other looks as offline. */
const colors = ['', style.idle, style.working, style.fault];

/** A card has the colour of its machine's state, so that the list reads as a board of lamps. */
export const cardClass = ({ deviceState }: HomeDeviceEntity, kind: string) =>
  `${style.card} ${kind} ${colors[Number(deviceState)] ?? ''}`;

/** Says what the colour shows. */
export const StateName = ({ row: { deviceState } }: MachineCellProps) => (
  <i
    role="img"
    aria-label={
      [S.loaded.offline, S.loaded.idle_label, S.loaded.work_label, S.loaded.fault_label][Number(deviceState)] ?? S.loaded.offline
    }
  />
);

/** One line; what is done flashes when it is more than was planned. */
export const BriefCell = ({ row }: MachineCellProps) => (
  <div class={cardClass(row, style.brief!)}>
    <span class={`${style.first} ${style.text}`}>{row.T1}</span>
    <StateName row={row} />
    {row.urgent === '1' && <DvIcon src={urgent} class={style.urgent} />}
    <span class={`${style.second} ${style.text}`}>{inWholes(row.T2)}</span>
    <span class={`${style.last} ${Number(row.completionRate) > 100 ? style.exceeded : ''}`}>{row.T3}</span>
  </div>
);
