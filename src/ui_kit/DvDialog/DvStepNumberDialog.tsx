/*
 * Asks for a number with a stepper in a dialog card. The steps change only the dialog's own state;
 * confirming closes the overlay with the number, cancelling with nothing.
 */
import { useState } from 'preact/hooks';
import { showOverlay } from '@/core_kit/overlay/overlay';
import { S } from '@/resources/S';
import { DvStepNumberBar } from '../DvStepNumberBar/DvStepNumberBar';
import { DvDialogCard } from './DvDialogCard';
import style from './DvDialog.module.css';

interface Props {
  title: string;
  value: number;
  onClose: (value?: number) => void;
}

function StepNumberDialog({ title, value, onClose }: Props) {
  // `value` is only the start: a later change of the prop would not reach the stepper.
  const [number, setNumber] = useState(value);
  const { cancel, confirm2 } = S.loaded;
  return (
    <DvDialogCard
      title={title}
      buttons={[
        { text: cancel, onTap: () => onClose() },
        { text: confirm2, onTap: () => onClose(number) },
      ]}
    >
      <div class={style.stepper}>
        <DvStepNumberBar label={title} value={number} onChange={setNumber} />
      </div>
    </DvDialogCard>
  );
}

/**
 * `accept` goes to the overlay, so the component itself knows nothing of it.
 */
export const showStepNumberDialog = (title: string, value: number, accept?: (number: number) => Promise<boolean>) =>
  showOverlay<number>((close) => <StepNumberDialog title={title} value={value} onClose={close} />, { label: title, accept });
