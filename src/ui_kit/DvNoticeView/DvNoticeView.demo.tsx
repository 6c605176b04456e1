/*
 * Shows the strip without a close button, and with one whose handler clears the state that keeps
 * the strip on the page.
 */
import { useState } from 'preact/hooks';
import { S } from '@/resources/S';
import { DvNoticeView } from './DvNoticeView';

export default {
  'to read': () => <DvNoticeView text={S.loaded.repair_after_sales_service_text} />,
  'to close': () => {
    const [isOpen, setOpen] = useState(true);
    return isOpen && <DvNoticeView text={S.loaded.task_order_deleted_hint} onClose={async () => setOpen(false)} />;
  },
};
