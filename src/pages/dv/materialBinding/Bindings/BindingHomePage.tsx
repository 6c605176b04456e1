/*
 * Shows two tabs, one with the bindings of tasks and one with those of buckets, and closes the
 * native page on going back. Each tab finds its part by its index.
 */
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { PartView } from '@/page_kit/PartView';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import { TaskBindingsPage } from './TaskBindingsPage';

/**
 * Has to keep the order of the titles below. The first part comes with this module, the second is
 * imported when its function is called.
 */
const parts = [() => ({ TaskBindingsPage }), () => import('./BucketBindingsPage')];

/** In moulding plants, material is fed to tasks and to buckets. */
export const BindingHomePage = page(DvPageController, ({ controller }) => (
  <DvScaffold head={<DvHeadBar title={S.loaded.charge_label} onBack={NavigateNativeUtil.closeNativePage} />}>
    <DvTabBarPageView
      titles={[S.loaded.remake_taskNo, S.loaded.barrel_label]}
      page={(tab, shown) => <PartView key={tab} whole={controller} load={parts[tab]!} context={{}} shown={shown} />}
    />
  </DvScaffold>
));
