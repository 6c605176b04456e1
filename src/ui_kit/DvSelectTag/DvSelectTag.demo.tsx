import { useState } from 'preact/hooks';
import { S } from '@/resources/S';
import { DvSelectTag } from './DvSelectTag';

const { call_type, yes, no, stop_reason, mac_name, remarks, procedure_name } = S.loaded;
const Tags = ({ tags, wrap }: { tags: string[]; wrap?: boolean }) => {
  const [value, setValue] = useState<number | undefined>(0);
  return <DvSelectTag tags={tags} wrap={wrap} value={value} onChange={setValue} />;
};

export default {
  'share the width': () => <Tags tags={[yes, no]} />,
  'more than fit': () => <Tags tags={[call_type, stop_reason, mac_name, remarks, procedure_name]} />,
  'in several lines': () => <Tags wrap tags={[call_type, stop_reason, mac_name, remarks, procedure_name]} />,
};
