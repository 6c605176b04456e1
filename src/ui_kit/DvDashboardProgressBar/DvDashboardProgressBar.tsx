import style from './DvDashboardProgressBar.module.css';

interface Props {
  /** Percent */
  value: number;
  valueText: string;
  label: string;
}

const tickCount = 27;

/** A dial's ticks on an arc of 240 degrees, from the left. */
const ticks = Array.from({ length: tickCount }, (_, i) => {
  const angle = (((i * 240) / tickCount - 115) * Math.PI) / 180;
  const at = (radius: number) =>
    `${(57.5 + radius * Math.sin(angle)).toFixed(2)} ${(57.5 - radius * Math.cos(angle)).toFixed(2)}`;
  return `M${at(49.5)}L${at(57.5)}`;
});

/** A dial that is lit in proportion to a percentage. */
export const DvDashboardProgressBar = ({ value, valueText, label }: Props) => (
  <div role="meter" aria-label={label} aria-valuenow={value} aria-valuetext={`${valueText}%`} class={style.dial}>
    <svg class={style.ticks} viewBox="0 0 115 115">
      <path d={ticks.join('')} />
      <path class={style.lit} d={ticks.slice(0, Math.floor((Math.min(Math.max(value, 0), 100) * tickCount) / 100)).join('')} />
    </svg>
    <span class={style.value}>
      {valueText}
      <small>%</small>
    </span>
    <span class={style.label}>{label}</span>
  </div>
);
