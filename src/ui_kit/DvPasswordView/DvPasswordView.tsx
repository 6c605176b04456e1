/*
 * Wraps a text input whose type changes between password and text. The typed value stays with the
 * parent through value and onChange; only whether it is readable is kept here, and a tap on the
 * eye flips that and redraws the same input.
 */
import visible from 'assets/images/common/eye.svg';
import hidden from 'assets/images/common/eyeClosed.svg';
import { Component } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvTextFiled, type TextFieldProps } from '../DvTextFiled/DvTextFiled';
import style from './DvPasswordView.module.css';

interface Props extends Pick<TextFieldProps, 'value' | 'onChange' | 'onFocusChange' | 'hint' | 'label' | 'name'> {
  /** Offers a button that shows what was typed. */
  showEye?: boolean;
}

/** A password input with a line below. */
export class DvPasswordView extends Component<Props, { isShown: boolean }> {
  /**
   * Each mount starts hidden.
   */
  override state = { isShown: false };

  /**
   * Taking showEye out leaves only props meant for the input. Its class and type are set after the
   * spread, so they win over anything in it.
   */
  override render({ showEye, ...field }: Props, { isShown }: { isShown: boolean }) {
    return (
      <div class={style.password}>
        <DvTextFiled {...field} class={style.field} type={isShown ? 'text' : 'password'} />
        {showEye && (
          <DvInkWell
            class={style.eye}
            aria-label="👁"
            aria-pressed={isShown}
            onMouseDown={(event) => event.preventDefault()} // the input keeps the focus
            onTap={() => this.setState({ isShown: !isShown })}
          >
            <img src={isShown ? visible : hidden} alt="" />
          </DvInkWell>
        )}
      </div>
    );
  }
}
