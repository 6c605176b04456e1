/*
 * Draws the tab about the user himself: name, phone and company at the top, and entries for
 * managing companies, service records and feedback below. It shows when the tab number is not 0,
 * so its data come from the controller's second record, which is asked for without a phone number.
 */
import person from 'assets/images/common/man.svg';
import companies from 'assets/images/common/settingsBlue.svg';
import feedback from 'assets/images/partner/feedback.svg';
import orders from 'assets/images/partner/orders.svg';
import { S } from '@/resources/S';
import { goRepairFeedbackPage, goRepairManagerPage, goRepairServiceRecordPage } from '@/router/AfterSalesRoute';
import { DvSelectItemView } from '@/ui_kit/DvSelectItemView/DvSelectItemView';
import { ServiceHead } from '../ServiceHead';
import type { AfterSalesController } from './AfterSalesController';
import style from './AfterSalesPage.module.css';

/** Who the user is to the service. */
export function MyTab({ controller }: { controller: AfterSalesController }) {
  // The company is undefined until the record has loaded, or if the list is empty; the three lines
  // at the top are then blank.
  const { company, record } = controller;
  const t = S.loaded;
  // The page opens at the tap, and the controller waits for its result. With a truthy one it drops
  // the companies of both tabs and reads those of this tab again; otherwise all stays as it was.
  const manage = () => void controller.change(goRepairManagerPage(record.data));
  return (
    <>
      <ServiceHead title={t.my}>
        <div class={style.user}>
          <img src={person} alt="" class={style.avatar} />
          <div>
            <strong>{company?.name}</strong>
            <span>{company?.phone}</span>
            <span>{company?.corporateName}</span>
          </div>
        </div>
      </ServiceHead>
      <nav class={style.entries}>
        <DvSelectItemView icon={companies} title={t.bk_enterprise_contact_manage} onTap={manage} />
        <DvSelectItemView icon={orders} title={t.bk_service_record} onTap={goRepairServiceRecordPage} />
        <DvSelectItemView icon={feedback} title={t.bk_info_feedback} onTap={() => void goRepairFeedbackPage(company)} />
      </nav>
    </>
  );
}
