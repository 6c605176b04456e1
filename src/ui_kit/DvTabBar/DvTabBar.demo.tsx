/*
 * Shows the tab bar underlined, rounded, and with more titles than fit. `Tabs` keeps the chosen
 * place and passes the other props on.
 */
import type { ComponentProps } from 'preact';
import { useState } from 'preact/hooks';
import { DvTabBar } from './DvTabBar';

interface Props extends Omit<ComponentProps<typeof DvTabBar>, 'value' | 'onChange'> {
  from?: number;
}
function Tabs({ from = 0, ...props }: Props) {
  const [value, setValue] = useState(from);
  return <DvTabBar {...props} value={value} onChange={setValue} />;
}

export default {
  underlined: () => <Tabs titles={['待维修', '维修中', '已维修']} counts={[5, 0, 120]} />,
  // The chosen first tab shows no 6, as a rounded bar leaves that badge out.
  rounded: () => <Tabs rounded titles={['待处理', '处理中', '待确认', '已处理']} counts={[6, 4, 120, 0]} />,
  'more than fit, open on the last': () => (
    <Tabs
      from={5}
      titles={['Bị trả lại', 'Chờ duyệt', 'Chờ phân công', 'Chờ sửa', 'Đang sửa', 'Chờ xác nhận']}
      counts={[1, 0, 12, 3, 0, 7]}
    />
  ),
};
