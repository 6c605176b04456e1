/*
 * Shows requisitions in two tabs, planned ones and those beyond the plan, each an instance of the
 * same orders page. The tab's place tells that page which kind to list. Both places share one set,
 * through which a save in one part can mark the other as out of date.
 */
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { PartView } from '@/page_kit/PartView';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import type { OrdersPlace } from './OrdersController';
import { OrdersPage } from './OrdersPage';

class RequisitionsController extends DvPageController {
  /**
   * Has to be set before `places`, and both must hold this very set: with one each, a mark would
   * never reach the other part.
   */
  private readonly old: OrdersPlace['old'] = new Set();
  /**
   * The tab's index picks the place, so this order must match that of the titles below.
   */
  readonly places: OrdersPlace[] = [
    { kind: 'plan', old: this.old },
    { kind: 'excess', old: this.old },
  ];
}

/** The orders to bring material to tasks: those that were planned, and those beyond that. */
export const RequisitionsPage = page(RequisitionsController, ({ controller }) => {
  const { material_receive_label, plan_use_material_label, excess_use_material_label } = S.loaded;
  return (
    <DvScaffold head={<DvHeadBar title={material_receive_label} onBack={NavigateNativeUtil.closeNativePage} />}>
      <DvTabBarPageView
        canSwipe={false}
        titles={[plan_use_material_label, excess_use_material_label]}
        page={(tab, shown) => (
          <PartView key={tab} whole={controller} load={() => ({ OrdersPage })} context={controller.places[tab]} shown={shown} />
        )}
      />
    </DvScaffold>
  );
});
