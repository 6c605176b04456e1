import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvAnimateTitle.module.css';

export interface DvAnimateEntity {
  label: string;
  background: string;
  chosenBackground: string;
  /** Marks the item with an arrow: a tap on it while it is chosen opens a menu. */
  hasMenu?: boolean;
}

interface Props {
  items: DvAnimateEntity[];
  /** The place of the chosen item. */
  value: number;
  onChange: (value: number) => void;
  onOpenMenu?: (item: HTMLElement) => void;
}

/** Tabs on coloured grounds. They slide in from the left when they are first shown, the last one first. */
export const DvAnimateTitle = ({ items, value, onChange, onOpenMenu }: Props) => (
  <div role="tablist" class={style.title}>
    {items.map(({ label, hasMenu, background, chosenBackground }, i) => {
      const chosen = i === value;
      const share = 800 / items.length;
      return (
        <DvInkWell
          key={i}
          role="tab"
          aria-selected={chosen}
          aria-haspopup={hasMenu && 'menu'}
          class={style.item}
          style={{
            animationDuration: `calc(var(--motion) * ${share}ms)`,
            animationDelay: `calc(var(--motion) * ${share * (items.length - 1 - i)}ms)`,
          }}
          onTap={({ currentTarget }) => (chosen && hasMenu ? onOpenMenu?.(currentTarget) : onChange(i))}
        >
          <DvIcon src={chosen ? chosenBackground : background} class={style.ground} />
          <span class={hasMenu ? style.arrow : ''}>{label}</span>
        </DvInkWell>
      );
    })}
  </div>
);
