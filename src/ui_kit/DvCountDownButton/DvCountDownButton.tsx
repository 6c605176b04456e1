import { Component } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { oneAtATime } from '@/core_kit/oneAtATime';
import style from './DvCountDownButton.module.css';

interface CountDown {
  /** 0 unless it counts. */
  secondsLeft: number;
  /** Nothing has been sent yet. */
  isFirst: boolean;
}

interface Props {
  /** Sends something that must not be sent again soon. True when it went out: the count-down begins. */
  onTap: () => Promise<boolean>;
  label: (state: CountDown) => string;
  seconds?: number;
}

/** A button that rests for a while after it has done its work. */
export class DvCountDownButton extends Component<Props, CountDown> {
  override state: CountDown = { secondsLeft: 0, isFirst: true };
  private readonly once = oneAtATime();
  private timer?: ReturnType<typeof setInterval>;

  override componentWillUnmount() {
    clearInterval(this.timer);
  }

  private readonly tap = () =>
    this.once(async () => {
      if (await this.props.onTap()) this.start();
    });

  /** By the clock: the timer rests while the user looks for the message in another app. */
  private start() {
    const end = Date.now() + (this.props.seconds ?? 30) * 1000;
    const tick = () => {
      const secondsLeft = Math.max(Math.round((end - Date.now()) / 1000), 0);
      if (!secondsLeft) clearInterval(this.timer);
      this.setState({ secondsLeft, isFirst: false });
    };
    this.timer = setInterval(tick, 1000);
    tick();
  }

  override render({ label }: Props, state: CountDown) {
    return (
      <DvInkWell class={style.button} disabled={state.secondsLeft > 0} onTap={this.tap}>
        {label(state)}
      </DvInkWell>
    );
  }
}
