/*
 * Makes its children tappable and shows a bubble above them for TIP_TIME. The point kept in the
 * state is also the sign that the bubble is open: a tap sets it, the timer clears it.
 */
import { Component, type ComponentChildren, type TargetedMouseEvent } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvTipBubble, TIP_TIME } from './DvTipBubble';
import style from './DvTip.module.css';

interface Props {
  text: string;
  /** A small picture, mostly. */
  children: ComponentChildren;
}

/** Explains something for a moment when it is tapped. */
export class DvTip extends Component<Props, { at?: { x: number; y: number } }> {
  private timer?: ReturnType<typeof setTimeout>;

  override componentWillUnmount() {
    clearTimeout(this.timer);
  }

  private readonly show = ({ currentTarget }: TargetedMouseEvent<HTMLElement>) => {
    // A tap while the bubble shows must not start a second timer, as `timer` holds just one to
    // clear.
    if (this.state.at) return;
    const { left, width, top } = currentTarget.getBoundingClientRect();
    // The middle of the top edge: left 100 and width 20 give x 110.
    this.setState({ at: { x: left + width / 2, y: top } });
    this.timer = setTimeout(() => this.setState({ at: undefined }), TIP_TIME);
  };

  override render({ text, children }: Props, { at }: { at?: { x: number; y: number } }) {
    return (
      <>
        <DvInkWell class={style.target} aria-label={text} onTap={this.show}>
          {children}
        </DvInkWell>
        {at && <DvTipBubble text={text} at={at} />}
      </>
    );
  }
}
