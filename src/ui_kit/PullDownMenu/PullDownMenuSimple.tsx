import { PullDownMenu } from './PullDownMenu';
import type { DropDownOption } from './PullDownPanel';

interface Props<T> {
  options: T[];
  value?: T;
  onChange: (option: T) => void;
}

/** A bar below the head bar that shows one choice, and lets the user make another. */
export const PullDownMenuSimple = <T extends DropDownOption>({ options, value, onChange }: Props<T>) => (
  <PullDownMenu columns={[{ title: value?.title, options, chosenId: value?.titleId, onChange }]} />
);
