/*
 * Demo states of the seek bar, with one value and with two; each keeps its values in state and
 * hands them back, so that the bar follows the finger.
 */
import { useState } from 'preact/hooks';
import { S } from '@/resources/S';
import { DvSeekBar } from './DvSeekBar';

export default {
  'one value': () => {
    const [value, setValue] = useState(40);
    return <DvSeekBar label={S.loaded.material_info_num} value={value} onChange={setValue} />;
  },
  'two limits': () => {
    // The first value starts as the higher one; `onChange` passes both as arguments, gathered into
    // this array again.
    const [limits, setLimits] = useState([80, 30]);
    return (
      <>
        <DvSeekBar
          label={S.loaded.material_info_num}
          value={limits[0]!}
          secondValue={limits[1]}
          onChange={(...next) => setLimits(next)}
          ground="#34c759"
          color="#f0f0f0"
          secondColor="#ff453a"
        />
        <p style={{ padding: '0 16px' }}>{limits.join(' / ')}</p>
      </>
    );
  },
};
