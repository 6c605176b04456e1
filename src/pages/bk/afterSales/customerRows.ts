import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { S } from '@/resources/S';
import { type DvFormEntity, header, type Rows } from '@/ui_kit/DvForm/DvFormEntity';

/** The company that the service works for. What else is known of it shows behind a link in the head. */
export function customerRows<R extends Rows & { company: DvFormEntity }>(page: DvPageController, link: string, rows: R) {
  let isOpen = false;
  const toggle = () => {
    isOpen = !isOpen;
    page.update();
  };
  for (const row of Object.values(rows)) if (row !== rows.company) row.hidden = () => !isOpen;
  return { customer: header(S.loaded.bk_customer, { buttons: [{ text: link, onTap: toggle }] }), ...rows };
}
