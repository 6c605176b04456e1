/*
 * Shows the form row with tags to add and take away, and the same names as read-only text.
 */
import { useState } from 'preact/hooks';
import { S } from '@/resources/S';
import { DvSpecialView } from './DvSpecialView';

const moulds = ['MJ-1024', '端盖一出四热流道模具', 'MJ-1031'].map((name) => ({ name }));

const Row = ({ readOnly }: { readOnly?: boolean }) => {
  const [value, setValue] = useState(moulds);
  // With three tags the next is MJ-1035. After a removal a name can come twice, but a tap takes
  // away only the tapped object.
  const add = () => setValue([...value, { name: `MJ-${1032 + value.length}` }]);
  return <DvSpecialView title={S.loaded.mold} value={value} onChange={setValue} onAdd={add} required readOnly={readOnly} />;
};

export default {
  moulds: () => <Row />,
  'read-only': () => <Row readOnly />,
};
