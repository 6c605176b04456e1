import person from 'assets/images/common/ic_renyuan_12_black.png';
import time from 'assets/images/common/ic_time_12_black.png';
import machine from 'assets/images/mac/ic_shebeibh_12_black.png';
import plan from 'assets/images/task/ic_jihuadh_12_black.png';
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
