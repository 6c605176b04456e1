/*
 * Draws labelled figures in a row, where 0 stays 0 but null or an empty text becomes a dash.
 */
import type { ComponentChildren } from 'preact';
import style from './FigureRow.module.css';

/**
 * The label is also the key, so labels must differ within a row.
 */
type Figure = [label: string, value: ComponentChildren, color?: string];

/** Figures side by side, each over its label. */
export const FigureRow = ({ figures }: { figures: Figure[] }) => (
  <div class={style.figures}>
    {figures.map(([label, value, color]) => (
      <div key={label} class={style.figure}>
        <b style={{ color }}>{value || value === 0 ? value : '-'}</b>
        <span>{label}</span>
      </div>
    ))}
  </div>
);
