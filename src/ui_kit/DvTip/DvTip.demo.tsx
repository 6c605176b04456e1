/*
 * Shows a tip beside a title; the padding of 40px leaves room above the icon, where the bubble
 * appears.
 */
import tip from 'assets/images/common/info.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { S } from '@/resources/S';
import { DvTip } from './DvTip';

export default {
  'beside a title': () => (
    <div style={{ display: 'flex', gap: '4px', padding: '40px 16px 0' }}>
      {S.loaded.device_parameter}
      <DvTip text={S.loaded.repair_after_sales_service_text}>
        <DvIcon src={tip} />
      </DvTip>
    </div>
  ),
};
