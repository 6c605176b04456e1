import type { ProductionInfoSortEntity } from '@/entity/device/ProductionInfoSortEntity';
import { S } from '@/resources/S';
import { showSortDrawer } from '@/ui_kit/DvSortDrawer/showSortDrawer';
import type { HomeMacDetailController } from '../HomeMacDetailController';

/** Rows that nobody can hide. The servers write the brackets now full-width, now plain. */
const alwaysShown = /^(计划单号|任务数量|完成数量\/任务数量|(合格|采集)\/次品\/报工[(（](当班|累计)[)）])$/;

const toItem = (entry: ProductionInfoSortEntity) => ({
  entry,
  id: entry.id ?? '',
  name: entry.name,
  enable: entry.visible,
  fixed: alwaysShown.test(entry.id ?? ''),
});

/** Lets the user put the rows of production information in order, and hide some. */
export async function arrangeInfo(controller: HomeMacDetailController) {
  const items = await showSortDrawer({
    title: S.loaded.task_information_sorting,
    items: controller.productionInfoSorts.map(toItem),
    defaults: () => controller.getProductionInfoDefaultSort().map(toItem),
  });
  if (items?.length) controller.saveSortInfo(items.map(({ entry, enable }) => ({ ...entry, visible: enable })));
}
