/*
 * Tells the user that his purchase or pending order went through, and offers the way to it or back
 * to browsing. isPending decides the title, the text of the first button and which detail page
 * show opens. Nothing is loaded here, as isPending and id both come with the arguments of the
 * route.
 */
import done from 'assets/images/partner/succeeded.svg';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { type Bought, goDealDetailPage, goSellMaterialDetailPage } from '@/router/TradingRoute';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import style from './SuccessPage.module.css';

class SuccessController extends DvPageController<Bought> {
  readonly isPending = this.getArg('isPending');

  readonly show = () =>
    void this.once(async () => {
      const id = this.getArg('id') ?? null;
      // Waits for the detail page before closing this one, so the order of the two calls matters.
      // The same id means an order when isPending is set and a trade otherwise.
      await (this.isPending ? goSellMaterialDetailPage(id) : goDealDetailPage(id));
      this.route.close();
    });
}

/** Says that something was bought, or ordered, and leads to it. */
export const SuccessPage = page(SuccessController, ({ controller: { isPending, show, route } }) => {
  const { registrationSuccess, successfulTransaction, viewOrder, view_order, continueBrowsing } = S.loaded;
  const title = isPending ? registrationSuccess : successfulTransaction;
  return (
    <DvScaffold head={<DvHeadBar title={title} />}>
      <div class={style.content}>
        <img src={done} alt="" class={style.picture} />
        <p class={style.text}>{title}</p>
        <DvTabView
          buttons={[
            { text: isPending ? viewOrder : view_order, color: 'lineBlue', onTap: show },
            { text: continueBrowsing, onTap: () => route.close() },
          ]}
        />
      </div>
    </DvScaffold>
  );
});
