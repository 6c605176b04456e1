/*
 * Shows the divider with some room above and below it.
 */
import { DvDivider } from './DvDivider';

export default {
  line: () => (
    <div style={{ padding: '8px 0', background: 'var(--bg)' }}>
      <DvDivider />
    </div>
  ),
};
