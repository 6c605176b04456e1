import { S } from '@/resources/S';
import { DvTabView } from '../DvTabView/DvTabView';
import { DvBottomButton } from './DvBottomButton';

const onTap = () => {};
const { renovate_submit, save_label, fix_pend, fix_staging, fix_completed } = S.loaded;

export default {
  one: () => <DvBottomButton text={renovate_submit} onTap={onTap} />,
  'not possible now': () => <DvBottomButton disabled text={renovate_submit} onTap={onTap} />,
  two: () => (
    <DvTabView
      buttons={[
        { text: save_label, color: 'lineBlue', onTap },
        { text: renovate_submit, onTap },
      ]}
    />
  ),
  'three, of which one is not possible now': () => (
    <DvTabView
      buttons={[
        { text: fix_pend, color: 'lineGrey', disabled: true, onTap },
        { text: fix_staging, color: 'lineGrey', onTap },
        { text: fix_completed, onTap },
      ]}
    />
  ),
};
