/*
 * Shows `OrderLine` twice: with two orders that each tap swaps, and with many, where the tap does
 * nothing.
 */
import { useState } from 'preact/hooks';
import { S } from '@/resources/S';
import { OrderLine } from './OrderLine';

function Plans() {
  const { tips_plan_start_time_sort, create_time_show, plan_time_show } = S.loaded;
  // Begins false, so `plan_time_show` is the order named first.
  const [isByStart, sort] = useState(false);
  return (
    <OrderLine
      hint={tips_plan_start_time_sort}
      order={isByStart ? create_time_show : plan_time_show}
      onTap={() => sort(!isByStart)}
    />
  );
}

export default {
  'one of two': () => <Plans />,
  'one of many': () => (
    <OrderLine hasMany hint={S.loaded.document_management} order={S.loaded.sort_by_time_desc_label} onTap={() => {}} />
  ),
};
