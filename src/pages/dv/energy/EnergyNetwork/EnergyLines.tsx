import folded from 'assets/images/common/folded.svg';
import open from 'assets/images/common/unfolded.svg';
import { useState } from 'preact/hooks';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvCircleView } from '@/ui_kit/DvCircleView/DvCircleView';
import type { EnergyLine } from './energyTabs';
import style from './EnergyLines.module.css';

const isHeard = '1';

/** A node. Its arrow shows what lies below it; a tap beside that opens its page. */
function Line({ name, figures, linked, open: openPage, below }: EnergyLine) {
  const [isOpen, setOpen] = useState(false);
  const toggle = () => setOpen(!isOpen);
  return (
    <li>
      <div class={style.line}>
        {below && (
          <DvInkWell aria-expanded={isOpen} aria-label={name} class={style.arrow} onTap={toggle}>
            <DvIcon src={isOpen ? open : folded} />
          </DvInkWell>
        )}
        <DvInkWell class={style.node} disabled={!openPage && !below} onTap={() => void (openPage ?? toggle)()}>
          <span class={style.texts}>
            {name}
            <span>{figures}</span>
          </span>
          {linked && <DvCircleView color={linked === isHeard ? '#34c759' : '#bfbfbf'} />}
        </DvInkWell>
      </div>
      {isOpen && <EnergyLines lines={below!} />}
    </li>
  );
}

/** A part of the network, with all that lies below. What is open stays open when the network has been read anew. */
export const EnergyLines = ({ lines }: { lines: EnergyLine[] }) => (
  <ul class={style.lines}>
    {lines.map((line) => (
      <Line key={line.id} {...line} />
    ))}
  </ul>
);
