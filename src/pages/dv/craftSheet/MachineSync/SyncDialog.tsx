/*
 * Shows how far a transfer has come and asks the server for news until it ends. It waits for the
 * order, then looks at once and at intervals; a final step closes it through onEnd, and an earlier
 * one is stored in the MachineSync and drawn.
 */
import done from 'assets/images/cloudPan/arrived.svg';
import running from 'assets/images/cloudPan/loading.svg';
import { Component } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvToast } from '@/core_kit/DvToast';
import { S } from '@/resources/S';
import { DvDialogCard } from '@/ui_kit/DvDialog/DvDialogCard';
import type { MachineSync } from './MachineSync';
import style from './SyncDialog.module.css';

interface Props {
  sync: MachineSync;
  /**
   * True stands for a completed transfer; false for a failed or cancelled one.
   */
  onEnd: (isDone: boolean) => void;
  onCancel: () => void;
}

/**
 * In milliseconds, so the server is asked every five seconds.
 */
const period = 5000;

/** How far a machine has come with sending its parameters. */
export class SyncDialog extends Component<Props> {
  private timer?: ReturnType<typeof setInterval>;
  private gone = false;

  override async componentDidMount() {
    const { sync, onEnd } = this.props;
    const isOrdered = await sync.isOrdered;
    // Closed while waiting: an interval started now would never be cleared, as unmounting is over.
    if (this.gone) return;
    if (!isOrdered) return onEnd(false);
    // Set before the first look, so that the timer is already known if that look ends the dialog.
    this.timer = setInterval(this.look, period);
    await this.look();
  }
  override componentWillUnmount() {
    this.gone = true;
    clearInterval(this.timer);
  }

  private readonly look = async () => {
    const { sync, onEnd } = this.props;
    const step = await sync.readStep();
    // Null means the reading failed or brought no step; the next look tries again.
    if (this.gone || step === null) return;
    const t = S.loaded;
    if (step === '5') DvToast.showError(t.device_disconnect_can_not_upload_cur_work);
    else if (step === '6') DvToast.showError(t.request_overtime_retry);
    else if (step === '7') DvToast.showSuccess(t.parameter_sync_completed);
    else {
      // Kept outside the dialog, so one opened later starts from here. As this is no component
      // state, the redraw must be forced.
      sync.step = step;
      return this.forceUpdate();
    }
    onEnd(step === '7');
  };

  override render({ sync: { step }, onEnd, onCancel }: Props) {
    const t = S.loaded;
    const steps = [
      t.start_connect_server,
      t.start_wake_device_send_data,
      t.start_encryption,
      t.start_send_data,
      t.start_receive_analysis_data,
    ];
    // Step '2' gives 2: two lines are ticked and the third turns. Null counts as '0', and an
    // unlisted step gives -1, which ticks all five.
    const reached = ['0', '1', '2', '3', '4'].indexOf(step ?? '0');
    // Closes without waiting for the server to confirm the cancelling.
    const cancel = () => {
      onCancel();
      onEnd(false);
    };
    return (
      <DvDialogCard buttons={[{ text: t.cancel, onTap: cancel }]}>
        <ol class={style.steps}>
          {steps.map((text, i) => {
            const isDone = reached < 0 || i < reached;
            return (
              <li key={text} aria-current={i === reached ? 'step' : undefined} class={style.step}>
                {isDone && <DvIcon src={done} class={style.mark} />}
                {i === reached && <DvIcon src={running} class={`${style.mark} ${style.turning}`} />}
                {text}
              </li>
            );
          })}
        </ol>
      </DvDialogCard>
    );
  }
}
