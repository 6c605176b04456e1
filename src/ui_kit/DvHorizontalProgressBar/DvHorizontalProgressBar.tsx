import style from './DvHorizontalProgressBar.module.css';

interface Props {
  /** What makes progress, for those who can't see it. */
  label: string | null;
  value: number;
  maxValue?: number;
  /** Any CSS colour. */
  color?: string;
  /** Marked with a dot; with `fillSecond`, a second filled part over the first. */
  secondValue?: number;
  secondColor?: string;
  fillSecond?: boolean;
  /** For another height, ground or radius. */
  class?: string;
}

export const DvHorizontalProgressBar = ({
  label,
  value,
  maxValue = 100,
  color,
  secondValue,
  secondColor,
  fillSecond,
  ...rest
}: Props) => {
  // Where nothing is planned, nothing is done of it.
  const share = (part: number) => (maxValue > 0 && Math.min(1, Math.max(0, part) / maxValue)) || 0;
  return (
    <div
      role="progressbar"
      aria-label={label ?? undefined}
      aria-valuenow={value}
      aria-valuemax={maxValue}
      class={`${style.bar} ${rest.class ?? ''} ${secondValue === undefined ? '' : fillSecond ? style.fill : style.dot}`}
      style={{ color, '--done': share(value), '--second': secondValue && share(secondValue), '--second-color': secondColor }}
    />
  );
};
