/*
 * Samples of the progress bar. The first fills 620 / 1000 = 0.62, the others 62 of the default
 * 100, so all look equally full.
 */
import { DvHorizontalProgressBar } from './DvHorizontalProgressBar';

export default {
  'one value': () => <DvHorizontalProgressBar label="25110703" value={620} maxValue={1000} />,
  'a second one as a dot': () => <DvHorizontalProgressBar label="25110703" value={62} secondValue={80} />,
  'a second one over it': () => (
    <DvHorizontalProgressBar label="25110703" value={62} secondValue={20} secondColor="var(--fault)" fillSecond />
  ),
};
