/*
 * Demo states of the search bar: an empty field, a filled one that holds its text, and a plain
 * button.
 */
import { useState } from 'preact/hooks';
import { DvSearchBar } from './DvSearchBar';

function Filled() {
  const [text, setText] = useState('遥控器上盖');
  return <DvSearchBar value={text} cancel="always" onChange={setText} />;
}

export default {
  empty: () => <DvSearchBar hint="产品名称/编号/规格型号" />,
  'always to cancel': () => <Filled />,
  button: () => <DvSearchBar hint="搜索全部任务单" onTap={() => {}} />,
};
