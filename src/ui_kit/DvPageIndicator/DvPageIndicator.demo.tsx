/*
 * Shows five dots on black; currentIndex counts from 0, so 1 marks the second.
 */
import { DvPageIndicator } from './DvPageIndicator';

export default {
  'second of five': () => (
    <div style={{ padding: '12px', background: '#000' }}>
      <DvPageIndicator currentIndex={1} count={5} />
    </div>
  ),
};
