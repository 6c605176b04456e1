import squareSome from 'assets/images/common/ic_checkboxes_16_Indeterminate_enabled_square.png';
import roundOnDisabled from 'assets/images/common/ic_checkboxes_16_selected_disabled_circle.png';
import squareOnDisabled from 'assets/images/common/ic_checkboxes_16_selected_disabled_square.png';
import roundSome from 'assets/images/common/ic_checkboxes_16_selected_enabled_line.png';
import roundOn from 'assets/images/common/ic_choice_16_c_sel.png';
import roundOffDisabled from 'assets/images/common/ic_choice_16_dis.png';
import roundOff from 'assets/images/common/ic_choice_16_nor.png';
import squareOff from 'assets/images/common/ic_weixuan_16_fang.png';
import squareOn from 'assets/images/common/ic_yixuan_16_fang.png';
import squareOffDisabled from 'assets/images/common/ic_zhihui_16_fang.png';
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
