/*
 * Counts down from ten after a tap, because `onTap` answers true at once.
 */
import { S } from '@/resources/S';
import { DvCountDownButton } from './DvCountDownButton';

export default {
  'ten seconds': () => (
    <DvCountDownButton
      seconds={10}
      label={({ secondsLeft }) => (secondsLeft ? `${S.loaded.reset} (${secondsLeft}s)` : S.loaded.reset)}
      onTap={async () => true}
    />
  ),
};
