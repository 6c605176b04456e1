/*
 * A sample of the leaf bar, with the place kept in state.
 */
import { useState } from 'preact/hooks';
import { DvLeafBar } from './DvLeafBar';

function Parts() {
  const parts = ['遥控器上盖', '遥控器下盖', '电池盖'];
  // At place 0 the back arrow is disabled, at place 2 the forward one.
  const [place, leaf] = useState(0);
  return (
    <DvLeafBar count={parts.length} value={place} onChange={leaf}>
      {parts[place]}
    </DvLeafBar>
  );
}

export default { parts: () => <Parts /> };
