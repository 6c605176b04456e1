import { useState } from 'preact/hooks';
import { toSecond } from '@/core_kit/dates';
import { DvOutlineButton } from './DvOutlineButton/DvOutlineButton';

interface Props {
  text: string;
  open: (button: HTMLButtonElement) => Promise<unknown>;
}

const written = (_key: string, value: unknown) =>
  typeof value === 'string' && /T.*Z$/.test(value) ? toSecond(new Date(value)) : value;

/** In the gallery of controls: a button that opens a dialog, a sheet or a menu, and shows what it was closed with. */
export function DemoOpener({ text, open }: Props) {
  const [answer, setAnswer] = useState('');
  return (
    <div style={{ padding: '4px 16px' }}>
      <DvOutlineButton
        onTap={async ({ currentTarget }) => setAnswer(JSON.stringify(await open(currentTarget), written) ?? 'left')}
      >
        {text}
      </DvOutlineButton>{' '}
      {answer}
    </div>
  );
}
