import style from './DvNumberTagView.module.css';

interface Props {
  count: number;
  /** What lies above it shows as "99+"; 0 shows every count. */
  maxCount?: number;
  color?: string;
  class?: string;
}

/** A round badge with a count; none for 0. */
export const DvNumberTagView = ({ count, maxCount = 99, color, class: own = '' }: Props) =>
  count ? (
    <span class={`${style.tag} ${own}`} style={{ background: color }}>
      {maxCount && count > maxCount ? `${maxCount}+` : count}
    </span>
  ) : null;
