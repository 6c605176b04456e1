/*
 * Frames the two tabs of the after-sales home with a bar at the foot. The controller holds the
 * number of the tab, and a tap on the bar goes through its show method, which also loads the
 * companies of that tab if they are not there yet.
 */
import me from 'assets/images/home/me.svg';
import meSelected from 'assets/images/home/meChosen.svg';
import centreSelected from 'assets/images/partner/serviceChosen.svg';
import centre from 'assets/images/partner/serviceTab.svg';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvBottomTabBar } from '@/ui_kit/DvBottomTabBar/DvBottomTabBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { AfterSalesController } from './AfterSalesController';
import { CentreTab } from './CentreTab';
import { MyTab } from './MyTab';

/** The first page of the partner firm's after-sales service. */
export const AfterSalesPage = page(AfterSalesController, ({ controller }) => {
  const { tab } = controller;
  // The order counts: the first item is tab 0, for which CentreTab is drawn and the first of the
  // controller's company records is used.
  const items = [
    { label: S.loaded.bk_sales_center, icon: centre, selectedIcon: centreSelected },
    { label: S.loaded.my, icon: me, selectedIcon: meSelected },
  ];
  return (
    <DvScaffold foot={<DvBottomTabBar items={items} value={tab} onChange={(next) => controller.show(next)} />}>
      {tab === 0 ? <CentreTab controller={controller} /> : <MyTab controller={controller} />}
    </DvScaffold>
  );
});
