/*
 * Shows up to two closable strips, a reminder and an announcement, inside the machine list. The
 * texts come from a HomeNoticesController, which gets the list as its context and tells it how
 * many strips there are.
 */
import { page } from '@/core_kit/pages/page';
import { PartView } from '@/page_kit/PartView';
import { DvNoticeView } from '@/ui_kit/DvNoticeView/DvNoticeView';
import type { HomeListController } from './HomeListController';
import { HomeNoticesController } from './HomeNoticesController';

/**
 * An empty text is falsy, so its strip is left out.
 */
const notices = page(HomeNoticesController, ({ controller }) => {
  const { reminder, announcement } = controller.notices;
  return (
    <>
      {reminder && <DvNoticeView text={reminder} onClose={() => controller.closeReminder()} />}
      {announcement && <DvNoticeView text={announcement} onClose={() => controller.closeAnnouncement()} />}
    </>
  );
});
const load = () => ({ notices });

/** The strips above the machines. */
export const HomeNotices = ({ list }: { list: HomeListController }) => <PartView whole={list} load={load} context={list} shown />;
