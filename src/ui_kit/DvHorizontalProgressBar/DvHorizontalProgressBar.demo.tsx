import { DvHorizontalProgressBar } from './DvHorizontalProgressBar';

export default {
  'one value': () => <DvHorizontalProgressBar value={620} maxValue={1000} />,
  'a second one as a dot': () => <DvHorizontalProgressBar value={62} secondValue={80} />,
  'a second one over it': () => <DvHorizontalProgressBar value={62} secondValue={20} secondColor="var(--fault)" fillSecond />,
};
