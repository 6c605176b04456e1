import minus from 'assets/images/common/minus.svg';
import noMinus from 'assets/images/common/minusDisabled.svg';
import plus from 'assets/images/common/plus.svg';
import noPlus from 'assets/images/common/plusDisabled.svg';
import { Component } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvTextFiled } from '../DvTextFiled/DvTextFiled';
import { TextInputFormatUtils } from '../DvTextFiled/TextInputFormatUtils';
import style from './DvStepNumberBar.module.css';

interface Props {
  value: number;
  onChange: (value: number) => void;
  min?: number;
  max?: number;
  step?: number;
  /** What is counted. */
  label: string;
}

interface State {
  /** Nothing stands in the field, which counts as the least. */
  isEmpty: boolean;
}

/** A whole number to type, or to change step by step. What is typed may be too little, as the beginning of more: the caller refuses it. */
export class DvStepNumberBar extends Component<Props, State> {
  override state: State = { isEmpty: false };

  private get limits() {
    const { min = 1, max = 9999, step = 1 } = this.props;
    return { min, max, step };
  }

  private readonly type = (text: string) => {
    const { min, max } = this.limits;
    this.setState({ isEmpty: !text });
    this.props.onChange(Math.min(Number(text) || min, max));
  };

  private button(step: number, icons: [possible: string, impossible: string], name: string) {
    const { min, max } = this.limits;
    const next = this.props.value + step;
    const isPossible = step < 0 ? next >= min : next <= max; // a stored number may lie beyond the limits
    const change = () => {
      this.setState({ isEmpty: false });
      this.props.onChange(Math.max(min, Math.min(next, max)));
    };
    return (
      <DvInkWell class={style.button} aria-label={name} disabled={!isPossible} onTap={change}>
        <DvIcon src={icons[isPossible ? 0 : 1]} class={style.icon} />
      </DvInkWell>
    );
  }

  override render({ value, label }: Props, { isEmpty }: State) {
    const { min, step } = this.limits;
    return (
      <div role="group" aria-label={label} class={style.bar}>
        {this.button(-step, [minus, noMinus], '−')}
        <DvTextFiled
          class={style.field}
          type="numeric"
          label={label}
          hint={String(min)}
          formatter={TextInputFormatUtils.numbers}
          value={isEmpty ? '' : String(value)}
          onChange={this.type}
          onFocusChange={(hasFocus) => hasFocus || this.setState({ isEmpty: false })}
        />
        {this.button(step, [plus, noPlus], '+')}
      </div>
    );
  }
}
