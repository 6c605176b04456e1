import { S } from '@/resources/S';
import { DvDashboardProgressBar } from './DvDashboardProgressBar';

export default {
  values: () => (
    <div style={{ display: 'flex', gap: '16px', padding: '0 16px' }}>
      {[3, 50, 120].map((value) => (
        <DvDashboardProgressBar key={value} value={value} valueText={value.toFixed(1)} label={S.loaded.device} />
      ))}
    </div>
  ),
};
