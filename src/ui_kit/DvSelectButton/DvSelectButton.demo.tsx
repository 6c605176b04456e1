/*
 * Shows the tile chosen, not chosen and disabled, inside the `radiogroup` that its owner has to
 * supply. The taps change nothing here.
 */
import { S } from '@/resources/S';
import { DvSelectButton } from './DvSelectButton';

export default {
  'chosen, not chosen, disabled': () => (
    <div role="radiogroup" style={{ display: 'flex', gap: '8px', padding: '0 16px' }}>
      <DvSelectButton title={S.loaded.device} value onTap={() => {}} />
      <DvSelectButton title={S.loaded.mold} value={false} onTap={() => {}} />
      <DvSelectButton title={S.loaded.material_app} value={false} disabled onTap={() => {}} />
    </div>
  ),
};
