/*
 * Shows the password input with and without the eye. The input takes its value from outside, so a
 * small wrapper keeps the typed text in state.
 */
import { useState } from 'preact/hooks';
import { DvPasswordView } from './DvPasswordView';

const Field = ({ showEye }: { showEye?: boolean }) => {
  const [value, setValue] = useState('a1b2c3');
  return (
    <div style={{ padding: '0 16px', background: 'var(--bg)' }}>
      <DvPasswordView value={value} onChange={setValue} showEye={showEye} />
    </div>
  );
};

export default {
  plain: () => <Field />,
  'with an eye': () => <Field showEye />,
};
