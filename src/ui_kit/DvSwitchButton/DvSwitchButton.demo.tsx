/*
 * Shows the switch in a row that keeps the state, takes the tap and carries the `switch` role.
 */
import { useState } from 'preact/hooks';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvSwitchButton } from './DvSwitchButton';

export default {
  'in a row that takes the tap': () => {
    const [value, setValue] = useState(true);
    return (
      <DvInkWell role="switch" aria-checked={value} onTap={() => setValue(!value)}>
        <DvSwitchButton value={value} />
      </DvInkWell>
    );
  },
};
