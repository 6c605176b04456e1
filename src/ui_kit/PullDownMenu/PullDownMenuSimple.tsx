import { useState } from 'preact/hooks';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { showOverlay } from '@/core_kit/overlay/overlay';
import { PullDownList, type DropDownOption } from './PullDownList';
import style from './PullDownMenuSimple.module.css';

interface Props<T> {
  options: T[];
  value?: T;
  onChange: (option: T) => void;
}

/** A bar below the head bar that shows one choice, and lets the user make another. */
export function PullDownMenuSimple<T extends DropDownOption>({ options, value, onChange }: Props<T>) {
  const [isOpen, setOpen] = useState(false);
  const choose = async (header: HTMLElement) => {
    const top = header.getBoundingClientRect().bottom;
    setOpen(true);
    const chosen = await showOverlay<T>(
      (close) => <PullDownList top={top} options={options} chosenId={value?.titleId} onChoose={close} />,
      { role: 'menu', label: value?.title ?? undefined },
    );
    setOpen(false);
    if (chosen) onChange(chosen);
  };
  return (
    <DvInkWell
      aria-haspopup="menu"
      aria-expanded={isOpen}
      class={`${style.header} ${isOpen ? style.open : ''}`}
      onTap={({ currentTarget }) => choose(currentTarget)}
    >
      <span class={style.title}>{value?.title}</span>
      <i class={style.arrow} />
    </DvInkWell>
  );
}
