import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { PartView } from '@/page_kit/PartView';
import { S } from '@/resources/S';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import { BackupsPage } from '../Backups/BackupsPage';

const parts = [
  () => ({ BackupsPage }),
  () => import('../ProcessDisk/ProcessDiskPage'),
  () => import('../SmartCategory/SmartCategoryPage'),
];
/** They have no head bar of their own, and nothing to put into that of the page. */
const context = {};

/** The process parameters of machines that people have kept: the latest, in folders, and by who has kept them or of which machine. */
export const ProcessParamPage = page(DvPageController, ({ controller }) => {
  const { recent_upload_label, work_art_cloud_pan, intelligent_category_label } = S.loaded;
  return (
    <DvTabBarPageView
      rounded
      titles={[recent_upload_label, work_art_cloud_pan, intelligent_category_label]}
      page={(place, shown) => <PartView key={place} whole={controller} load={parts[place]!} context={context} shown={shown} />}
    />
  );
});
