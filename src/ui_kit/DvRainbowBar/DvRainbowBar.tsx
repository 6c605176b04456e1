import { Component, type TargetedPointerEvent } from 'preact';
import { DvTipBubble, TIP_TIME } from '../DvTip/DvTipBubble';
import style from './DvRainbowBar.module.css';

export interface DvRainbowValue {
  /** Its share of the bar, in whatever unit. */
  value: number;
  color: string;
  /** Shown above it for a moment when it is touched. */
  tip?: string;
}

interface Props {
  data: DvRainbowValue[];
  /** What a reader announces. */
  label?: string;
  class?: string;
}

interface State {
  touched?: number;
  /** Where the bar lies on the screen. */
  bar?: DOMRect;
}

/** Where each value ends, from 0 to 1. */
function endsOf(data: DvRainbowValue[]) {
  const whole = data.reduce((sum, { value }) => sum + value, 0);
  let end = 0;
  return data.map(({ value }) => (end += value / whole));
}

/** One drawing, however many colours there are. */
function paint(data: DvRainbowValue[]) {
  const ends = endsOf(data).map((end) => `${+(end * 100).toFixed(3)}%`);
  return `linear-gradient(to right, ${data.map(({ color }, i) => `${color} ${ends[i - 1] ?? 0} ${ends[i]}`).join()})`;
}

/** A bar of colours, each as wide as its share. */
export class DvRainbowBar extends Component<Props, State> {
  override state: State = {};
  private timer?: ReturnType<typeof setTimeout>;

  private readonly touch = ({ buttons, clientX, currentTarget }: TargetedPointerEvent<HTMLElement>) => {
    const bar = currentTarget.getBoundingClientRect();
    const place = (clientX - bar.left) / bar.width;
    const touched = endsOf(this.props.data).findIndex((end) => place < end);
    if (!buttons || place < 0 || touched === -1 || touched === this.state.touched) return;
    this.setState({ touched, bar });
    clearTimeout(this.timer);
    this.timer = setTimeout(() => this.setState({ touched: undefined }), TIP_TIME);
  };

  override componentWillUnmount() {
    clearTimeout(this.timer);
  }

  override render({ data, label, class: own = '' }: Props, { touched = -1, bar }: State) {
    const tip = data[touched]?.tip;
    const ends = endsOf(data);
    const middle = ((ends[touched - 1] ?? 0) + ends[touched]!) / 2;
    return (
      <div
        role="img"
        aria-label={label}
        class={`${style.bar} ${own}`}
        style={{ backgroundImage: data.some(({ value }) => value > 0) ? paint(data) : '' }}
        onPointerDown={this.touch}
        onPointerMove={this.touch}
      >
        {tip && bar && <DvTipBubble text={tip} at={{ x: bar.left + bar.width * middle, y: bar.top }} />}
      </div>
    );
  }
}
