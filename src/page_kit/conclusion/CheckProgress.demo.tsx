/*
 * Shows the bar at nothing, in part, full, and with `all` 0, where 100 takes its place.
 */
import { CheckProgress } from './CheckProgress';

export default {
  'not begun': () => <CheckProgress done={0} all={8} />,
  'half done': () => <CheckProgress done={5} all={8} />,
  'of an unknown number': () => <CheckProgress done={20} all={0} />,
  'hundreds of items': () => <CheckProgress done={320} all={320} />,
};
