/*
 * Draws the tab from which the service is asked for something: the user's company at the top,
 * three kinds of request below it, then the records, feedback and parts. Whatever depends on the
 * company goes through the controller, so that its records are read again after a page has changed
 * something. The other tiles just open their pages.
 */
import maintain from 'assets/images/common/maintenanceTile.svg';
import plus from 'assets/images/partner/add.svg';
import certified from 'assets/images/partner/certified.svg';
import feedback from 'assets/images/partner/feedbackTile.svg';
import commission from 'assets/images/partner/maintenanceTile.svg';
import records from 'assets/images/partner/ordersTile.svg';
import parts from 'assets/images/partner/purchaseTile.svg';
import repair from 'assets/images/partner/repairTile.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import {
  goRepairAttestationPage,
  goRepairBuyPage,
  goRepairFeedbackPage,
  goRepairServiceRecordPage,
} from '@/router/AfterSalesRoute';
import { CompanyFacts } from '../CompanyFacts';
import { ServiceHead } from '../ServiceHead';
import type { AfterSalesController } from './AfterSalesController';
import style from './AfterSalesPage.module.css';

interface Props {
  controller: AfterSalesController;
}

const Tile = ({ icon, title, onTap }: { icon: string; title: string; onTap: () => void }) => (
  <DvInkWell guarded class={style.tile} onTap={onTap}>
    <DvIcon src={icon} class={style.picture} />
    {title}
  </DvInkWell>
);

/** Whom the service knows the user as; or a way to tell it. */
function Company({ controller }: Props) {
  // Both belong to the tab that shows, and the order of the checks below matters. A known company
  // wins even if a later request has failed; next comes a failure, with a way to try again; last
  // comes an answer without a company, with a way to add one. While nothing has arrived yet,
  // nothing is drawn.
  const { company, record } = controller;
  const { bk_certified, bk_add_bind, reload } = S.loaded;
  if (company?.companyId) {
    return (
      <>
        <CompanyFacts of={company} />
        <span class={style.certified}>
          <DvIcon src={certified} class={style.mark} />
          {bk_certified}
        </span>
      </>
    );
  }
  if (record.failure !== undefined) {
    return (
      <DvInkWell class={style.bind} onTap={() => void record.read()}>
        {reload}
      </DvInkWell>
    );
  }
  // An empty list counts as an answer, since an empty array is truthy: a user without companies
  // gets the button, while one whose companies are still loading does not.
  return (
    record.data && (
      <DvInkWell guarded class={style.bind} onTap={() => void controller.change(goRepairAttestationPage())}>
        <DvIcon src={plus} class={style.mark} />
        {bk_add_bind}
      </DvInkWell>
    )
  );
}

/** What the service can be asked for. */
export function CentreTab({ controller }: Props) {
  const { company } = controller;
  const t = S.loaded;
  // Gives back a handler for a tile instead of asking at once. With '0' the controller leaves the
  // company out, so that the order page looks it up itself; with '1' and '2' it passes the present
  // one on.
  const ask = (type: string) => () => void controller.askFor(type);
  return (
    <>
      <ServiceHead title={t.bk_service_brennik}>
        <div class={style.company}>
          <Company controller={controller} />
        </div>
      </ServiceHead>
      <div class={style.requests}>
        <Tile icon={repair} title={t.repair} onTap={ask('0')} />
        <Tile icon={commission} title={t.bk_debug} onTap={ask('1')} />
        <Tile icon={maintain} title={t.maintenance_label} onTap={ask('2')} />
      </div>
      <div class={style.others}>
        <Tile icon={records} title={t.bk_service_record} onTap={goRepairServiceRecordPage} />
        <Tile icon={feedback} title={t.bk_info_feedback} onTap={() => void goRepairFeedbackPage(company)} />
        <Tile icon={parts} title={t.repair_buy_accessories} onTap={goRepairBuyPage} />
      </div>
    </>
  );
}
