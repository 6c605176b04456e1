import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { PartView } from '@/core_kit/pages/PartView';
import { DvNoticeView } from '@/ui_kit/DvNoticeView/DvNoticeView';
import { HomeNoticesController } from './HomeNoticesController';

const notices = page(HomeNoticesController, ({ controller }) => {
  const { reminder, announcement } = controller.state;
  return (
    <>
      {reminder && <DvNoticeView text={reminder} onClose={() => controller.closeReminder()} />}
      {announcement && <DvNoticeView text={announcement} onClose={() => controller.closeAnnouncement()} />}
    </>
  );
});
const load = async () => ({ notices });

/** The strips above the machines. They join the list once it stands. */
export const HomeNotices = ({ list }: { list: DvPageController }) => <PartView of={list} load={load} shown />;
