import { DvIconTagView } from '../DvIconTagView/DvIconTagView';
import style from './DvWrapFlow.module.css';

interface Props {
  facts: [icon: string, text: string | number | null | undefined][];
  /** How many stand side by side. */
  columns?: number;
  /** A class can give the columns other widths. */
  class?: string;
}

/** Facts of a record in equal columns. In a card of a list, `DvCard` does it. */
export const DvWrapFlow = ({ facts, columns = 2, class: own = '' }: Props) => (
  <div class={`${style.facts} ${own}`} style={{ '--columns': columns }}>
    {facts.map(([icon, text], i) => (
      <DvIconTagView key={i} icon={icon} text={text} />
    ))}
  </div>
);
