/*
 * Shows four facts, each an icon with its text, in the default two columns; the third text is
 * long, to show how a narrow column copes with it.
 */
import machine from 'assets/images/marks/machineNumber.svg';
import plan from 'assets/images/marks/number.svg';
import person from 'assets/images/marks/person.svg';
import time from 'assets/images/marks/time.svg';
import { DvWrapFlow } from './DvWrapFlow';

export default {
  'two columns': () => (
    <div style={{ padding: '0 16px' }}>
      <DvWrapFlow
        facts={[
          [plan, 'JH20240305012'],
          [time, '2024-03-05 08:30'],
          [machine, '注塑机 A07（二号车间东侧，靠近料仓）'],
          [person, '王建国'],
        ]}
      />
    </div>
  ),
};
