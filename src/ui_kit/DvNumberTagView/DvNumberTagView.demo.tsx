/*
 * Sets four badges side by side: 5 and 12 appear as they are, 120 as "99+", and with maxCount 0 as
 * 120.
 */
import { DvNumberTagView } from './DvNumberTagView';

export default {
  counts: () => (
    <div style={{ display: 'flex', gap: '16px', padding: '0 16px' }}>
      <DvNumberTagView count={5} />
      <DvNumberTagView count={12} color="#faad14" />
      <DvNumberTagView count={120} />
      <DvNumberTagView count={120} maxCount={0} />
    </div>
  ),
};
