import roundSome from 'assets/images/common/partlyTicked.svg';
import squareSome from 'assets/images/common/squarePartlyTicked.svg';
import squareOn from 'assets/images/common/squareTicked.svg';
import squareOnDisabled from 'assets/images/common/squareTickedDisabled.svg';
import squareOff from 'assets/images/common/squareUnticked.svg';
import squareOffDisabled from 'assets/images/common/squareUntickedDisabled.svg';
import roundOn from 'assets/images/common/ticked.svg';
import roundOnDisabled from 'assets/images/common/tickedDisabled.svg';
import roundOff from 'assets/images/common/unticked.svg';
import roundOffDisabled from 'assets/images/common/untickedDisabled.svg';
import style from './DvCheckBox.module.css';

const pictures = {
  round: { some: roundSome, on: roundOn, off: roundOff, onDisabled: roundOnDisabled, offDisabled: roundOffDisabled },
  square: { some: squareSome, on: squareOn, off: squareOff, onDisabled: squareOnDisabled, offDisabled: squareOffDisabled },
};

interface Props {
  value: boolean;
  shape?: keyof typeof pictures;
  disabled?: boolean;
  /** Some of what it stands for is chosen, but not all. */
  indeterminate?: boolean;
  /** A class can give it another size. */
  class?: string;
}

/** Shows whether something is chosen. The row around it takes the tap: a gloved finger needs more room. */
export const DvCheckBox = ({ value, shape = 'round', disabled, indeterminate, class: own = '' }: Props) => (
  <img
    alt={value ? '✓' : ''}
    class={`${style.box} ${own}`}
    src={pictures[shape][indeterminate ? 'some' : (`${value ? 'on' : 'off'}${disabled ? 'Disabled' : ''}` as const)]}
  />
);
