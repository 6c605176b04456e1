/*
 * Puts two program lists side by side as tabs under one head bar. Both are handed this page's
 * controller as their `whole`, and the back button goes through `leaveFolders` with it.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { leaveFolders } from '@/page_kit/list/Folders';
import { PartView } from '@/page_kit/PartView';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import { ProgramDisk, RecentPrograms } from './programLists';

/**
 * The order must match that of `titles` below, since a tab finds its list by place alone: 0 is the
 * latest, 1 the folders.
 */
const parts = [RecentPrograms, ProgramDisk];

/** The programs for CNC machines: the latest, and all in folders. */
export const ProgramsPage = page(DvPageController, ({ controller }) => {
  const { program_cloud_pan, recent_upload_label } = S.loaded;
  return (
    <DvScaffold head={<DvHeadBar title={program_cloud_pan} onBack={() => leaveFolders(controller)} />}>
      <DvTabBarPageView
        titles={[recent_upload_label, program_cloud_pan]}
        page={(place, shown) => (
          <PartView key={place} whole={controller} load={() => ({ part: parts[place]! })} context={{}} shown={shown} />
        )}
      />
    </DvScaffold>
  );
});
