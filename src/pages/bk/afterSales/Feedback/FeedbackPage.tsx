/*
 * Shows a head with thanks and a way to the history, and below it two tabs, one for suggestions
 * and one for complaints. Each tab is a page of its own, drawn by a PartView that gets a loader
 * from parts and this page's controller as the whole around it.
 */
import arrow from 'assets/images/partner/right.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { PartView } from '@/page_kit/PartView';
import { S } from '@/resources/S';
import { goRepairHistoryPage } from '@/router/AfterSalesRoute';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import { ServiceHead } from '../ServiceHead';
import { SuggestionPage } from './SuggestionPage';
import style from './FeedbackPage.module.css';

/**
 * The order has to match the titles of the tabs, since both go by index: 0 for suggestions, 1 for
 * complaints. The first page comes along with this module, while the second is imported only when
 * its loader is called.
 */
const parts = [() => ({ SuggestionPage }), () => import('../NewOrder/NewOrderPage')];

/** Tells the service what could be better, or what went wrong. */
export const FeedbackPage = page(DvPageController, ({ controller }) => {
  const { bk_info_feedback, bk_feedback_msg, bk_feedback, bk_opinions_suggest, bk_complaint } = S.loaded;
  return (
    <div class={style.page}>
      <ServiceHead title={bk_info_feedback}>
        <div class={style.thanks}>
          <i class={style.picture} />
          <div>
            <p>{bk_feedback_msg}</p>
            <DvInkWell guarded class={style.history} onTap={goRepairHistoryPage}>
              {bk_feedback}
              <DvIcon src={arrow} class={style.arrow} />
            </DvInkWell>
          </div>
        </div>
      </ServiceHead>
      <DvTabBarPageView
        titles={[bk_opinions_suggest, bk_complaint]}
        page={(tab, shown) => <PartView key={tab} whole={controller} load={parts[tab]!} shown={shown} />}
      />
    </div>
  );
});
