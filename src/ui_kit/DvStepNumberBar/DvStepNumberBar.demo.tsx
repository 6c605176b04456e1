/*
 * Starts the bar at 1 and at 9999, its default limits, where the minus or the plus button is
 * disabled.
 */
import { useState } from 'preact/hooks';
import { S } from '@/resources/S';
import { DvStepNumberBar } from './DvStepNumberBar';

const Bar = ({ from }: { from: number }) => {
  const [value, setValue] = useState(from);
  return <DvStepNumberBar label={S.loaded.material_info_num} value={value} onChange={setValue} />;
};

export default {
  smallest: () => <Bar from={1} />,
  largest: () => <Bar from={9999} />,
};
