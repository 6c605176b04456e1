/*
 * Shows the button bar at the foot of a page with one, two and three buttons, enabled and
 * disabled. The taps do nothing.
 */
import { S } from '@/resources/S';
import { DvTabView } from '../DvTabView/DvTabView';
import { DvBottomButton } from './DvBottomButton';

const onTap = () => {};

export default {
  one: () => <DvBottomButton text={S.loaded.renovate_submit} onTap={onTap} />,
  'not possible now': () => <DvBottomButton disabled text={S.loaded.renovate_submit} onTap={onTap} />,
  // Several buttons go straight to DvTabView, because DvBottomButton wraps exactly one in the list
  // it passes on.
  two: () => (
    <DvTabView
      buttons={[
        { text: S.loaded.save_label, color: 'lineBlue', onTap },
        { text: S.loaded.renovate_submit, onTap },
      ]}
    />
  ),
  'three, of which one is not possible now': () => (
    <DvTabView
      buttons={[
        { text: S.loaded.fix_pend, color: 'lineGrey', disabled: true, onTap },
        { text: S.loaded.fix_staging, color: 'lineGrey', onTap },
        { text: S.loaded.fix_completed, onTap },
      ]}
    />
  ),
};
