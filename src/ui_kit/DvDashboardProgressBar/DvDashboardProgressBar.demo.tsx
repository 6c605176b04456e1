/*
 * Shows the dial at both ends of its range and between them.
 */
import { S } from '@/resources/S';
import { DvDashboardProgressBar } from './DvDashboardProgressBar';

const dial = (value: number) => () => (
  <DvDashboardProgressBar label={S.loaded.feed_rate} value={value} valueText={String(value)} />
);

/**
 * 52 lights 14 of the 27 ticks (14.04 rounded down); 120 lights all 27 but still reads 120.
 */
export default { empty: dial(0), half: dial(52), 'more than full': dial(120) };
