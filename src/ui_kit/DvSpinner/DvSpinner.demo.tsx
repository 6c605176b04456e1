/*
 * Shows the spinner in the surrounding text colour, then white on black.
 */
import { DvSpinner } from './DvSpinner';

export default {
  light: () => <DvSpinner />,
  dark: () => (
    <div style={{ padding: '8px', color: '#fff', background: '#000' }}>
      <DvSpinner />
    </div>
  ),
};
