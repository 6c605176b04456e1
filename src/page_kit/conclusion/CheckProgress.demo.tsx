import { CheckProgress } from './CheckProgress';

export default {
  'not begun': () => <CheckProgress done={0} all={8} />,
  'half done': () => <CheckProgress done={5} all={8} />,
  'hundreds of items': () => <CheckProgress done={320} all={320} />,
};
