/*
 * Shows tags that share the width, that need more than there is, and that wrap. Each entry mounts
 * its own `Tags`, which keeps the chosen place and hands it back as `value`, so a tap shows.
 */
import { useState } from 'preact/hooks';
import { S } from '@/resources/S';
import { DvSelectTag } from './DvSelectTag';

const Tags = ({ tags, wrap }: { tags: string[]; wrap?: boolean }) => {
  const [value, setValue] = useState<number | undefined>(0);
  return <DvSelectTag tags={tags} wrap={wrap} value={value} onChange={setValue} />;
};

export default {
  'share the width': () => <Tags tags={[S.loaded.yes, S.loaded.no]} />,
  'more than fit': () => (
    <Tags tags={[S.loaded.call_type, S.loaded.stop_reason, S.loaded.mac_name, S.loaded.remarks, S.loaded.procedure_name]} />
  ),
  'in several lines': () => (
    <Tags wrap tags={[S.loaded.call_type, S.loaded.stop_reason, S.loaded.mac_name, S.loaded.remarks, S.loaded.procedure_name]} />
  ),
};
