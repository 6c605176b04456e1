import { Component } from 'preact';
import { DvToast } from '@/core_kit/DvToast';
import { showOverlay } from '@/core_kit/overlay/overlay';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { DvDialogCard } from '@/ui_kit/DvDialog/DvDialogCard';
import { DvHorizontalProgressBar } from '@/ui_kit/DvHorizontalProgressBar/DvHorizontalProgressBar';
import { DvSpinner } from '@/ui_kit/DvSpinner/DvSpinner';
import style from './whileSending.module.css';

/** Most machines have taken a file by then. */
const patience = 10_000;

/** Something on its way to a machine. */
export interface Sending {
  /** How much of it has arrived, where the machine says so. */
  percent?: number;
  /** It takes longer than it should. */
  isLong: boolean;
  /** Nobody waits for it any more: it goes on alone. */
  isLeft: boolean;
  /** Shows what has changed. */
  draw: () => void;
}

interface Props {
  title: string;
  sending: Sending;
  onLeave: () => void;
}

class SendingCard extends Component<Props> {
  override componentWillMount() {
    this.props.sending.draw = () => this.forceUpdate();
  }

  override render({ title, sending: { percent, isLong }, onLeave }: Props) {
    return (
      <DvDialogCard title={title} buttons={isLong ? [{ text: S.loaded.switch_to_back, onTap: onLeave }] : []}>
        <div class={`${style.progress} ${isLong ? '' : style.alone}`}>
          {percent === undefined ? (
            <DvSpinner />
          ) : (
            <>
              <DvHorizontalProgressBar label={title} value={percent} color="var(--work)" class={style.bar} />
              <output class={style.percent}>{`${Math.trunc(percent)}%`}</output>
            </>
          )}
        </div>
      </DvDialogCard>
    );
  }
}

/** What has come of it. */
interface End {
  isDone: boolean;
  text: string | null;
}

/**
 * Lets the user wait until `work` has brought something to a machine, and says how that has ended. With a `percent`, a bar shows how far it is.
 * Neither Back nor a tap beside it ends the wait. But some machines take their time, and some never answer: after a while a button lets it go
 * on without the user, who hears of the end wherever he is then. Holds whether it has arrived while he waited.
 */
export async function whileSending(
  title: string,
  machineName: string | null,
  work: (sending: Sending) => Promise<End | undefined>,
  percent?: number,
) {
  const sending: Sending = { percent, isLong: false, isLeft: false, draw: () => {} };
  let close = () => {};
  let leave = () => {};
  const left = new Promise<false>((done) => {
    leave = () => {
      sending.isLeft = true;
      DvToast.showNormal(S.loaded.switch_to_back_hint);
      done(false);
    };
  });
  const sent = async () => {
    const end = await work(sending);
    if (!end) return false;
    const say = end.isDone ? DvToast.showSuccess : DvToast.showError;
    say(sending.isLeft ? [machineName, end.text].filter(Boolean).join('\n') : end.text);
    return end.isDone;
  };
  const open = () =>
    void showOverlay(
      (end) => {
        close = end;
        return <SendingCard title={title} sending={sending} onLeave={leave} />;
      },
      { label: title, dismissible: false },
    );
  if (percent === undefined) close = DvDialog.showLoading(title);
  else open();
  const timer = setTimeout(() => {
    sending.isLong = true;
    if (percent !== undefined) return sending.draw();
    close();
    open();
  }, patience);
  try {
    return await Promise.race([sent(), left]);
  } finally {
    clearTimeout(timer);
    close();
  }
}
