/*
 * Samples of the step bar, where a tap on any step makes it the current one.
 */
import { useState } from 'preact/hooks';
import { S } from '@/resources/S';
import { DvHorizontalSteps } from './DvHorizontalSteps';

const Steps = ({ from }: { from: number }) => {
  const { choose_device_step, choose_task_step, choose_process_step, choose_template_step } = S.loaded;
  const [value, setValue] = useState(from);
  const titles = [choose_device_step, choose_task_step, choose_process_step, choose_template_step];
  return <DvHorizontalSteps titles={titles} value={value} onTap={setValue} />;
};

export default {
  'second step': () => <Steps from={1} />,
  // Four steps have places 0 to 3, so 4 ticks them all and leaves none current.
  done: () => <Steps from={4} />,
};
