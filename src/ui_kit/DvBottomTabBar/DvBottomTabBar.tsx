/*
 * Draws a row of tabs with an icon and a label each. The owner holds the selected index and must
 * pass the new value after onChange, which is also called for a tap on the tab already selected.
 */
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvBottomTabBar.module.css';

interface Props {
  items: { label: string; icon: string; selectedIcon: string }[];
  /** The index of the selected item. */
  value: number;
  onChange: (value: number) => void;
}

export const DvBottomTabBar = ({ items, value, onChange }: Props) => (
  <div role="tablist" class={style.bar}>
    {items.map(({ label, icon, selectedIcon }, index) => (
      <DvInkWell key={index} role="tab" aria-selected={index === value} class={style.tab} onTap={() => onChange(index)}>
        <DvIcon src={index === value ? selectedIcon : icon} class={style.icon} />
        <span>{label}</span>
      </DvInkWell>
    ))}
  </div>
);
