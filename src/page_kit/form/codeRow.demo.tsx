/*
 * Puts a code row on a form page above a customer row that depends on it. A whole code goes
 * through `follow` to the `Following`, which has `findOwner` to ask. That answers from the table
 * `owners` after a second, and `take` suggests the owner found for the customer row.
 */
import { useState } from 'preact/hooks';
import { entity, text } from '@/core_kit/json/entity';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { PageView, page } from '@/core_kit/pages/page';
import { readResponse } from '@/network/ApiResponse';
import { S } from '@/resources/S';
import { DvForm } from '@/ui_kit/DvForm/DvForm';
import { edit, suggest } from '@/ui_kit/DvForm/DvFormEntity';
import { Questions } from '../Questions';
import { codeRow } from './codeRow';
import { Following } from './Following';

const owners: Record<string, string> = { 'BR-77': '宏远精密塑胶有限公司', 'BR-78': '南溪玩具' };
/** The server takes its time, and does not know every machine. */
const findOwner = (code: string) => ({
  async send() {
    await new Promise((done) => setTimeout(done, 1000));
    // 'BR-77' is answered with code '1' and its owner; a code outside the table, such as 'BR-79',
    // with '0' and no owner.
    const owner = owners[code];
    return readResponse({ code: owner ? '1' : '0', data: { owner } }, entity({ owner: text }));
  },
});

class FormPage extends DvPageController {
  readonly questions = new Questions(this);
  private readonly customer = edit(S.loaded.customer, { multiline: true });
  private readonly owner = new Following(this, {
    rows: () => [this.customer],
    ask: findOwner,
    take: ({ owner }) => suggest(this.customer, owner),
  });
  /**
   * Fields are set in order, and this one reads `owner` and `customer` at once, so both must stand
   * above it.
   */
  readonly rows = [
    codeRow(this, S.loaded.equipment_number, { required: true, follow: this.owner.follow, scan: async () => 'BR-77' }),
    this.customer,
  ];
}
const whole = page(FormPage, ({ controller }) => <DvForm page={controller} rows={controller.rows} />);

export default {
  'BR-77 and BR-78 are known': function Form() {
    // The initialiser runs once, so the rows keep their values when the demo renders again.
    const [controller] = useState(() => new FormPage({ name: '/', args: null, params: {}, close() {} }));
    return <PageView page={whole} controller={controller} />;
  },
};
