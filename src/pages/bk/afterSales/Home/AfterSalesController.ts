import { AccountUtils } from '@/account/AccountUtils';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { AfterSalesApi } from '@/network/api/AfterSalesApi';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { goRepairOperateManagePage } from '@/router/AfterSalesRoute';

export class AfterSalesController extends DvPageController {
  tab = 0;
  /** The user's companies, as each tab asks for them: by his phone number, and by his login. */
  readonly companies = [
    new OneRecord(this, () => AfterSalesApi.getAccountInfo(AccountUtils.getPhone())),
    new OneRecord(this, () => AfterSalesApi.getAccountInfo()),
  ];

  override onInit() {
    void this.record.refresh();
  }

  /** Those of the tab that shows. */
  get record() {
    return this.companies[this.tab]!;
  }
  /** The present one, as far as it is known. */
  get company() {
    return this.record.data?.[0];
  }

  show(tab: number) {
    this.tab = tab;
    this.update();
    if (!this.record.data) void this.record.refresh();
  }

  async askFor(type: string) {
    const company = type === '0' ? undefined : this.company;
    if (await goRepairOperateManagePage({ type, company })) void this.record.refresh();
  }

  /** Opens a page on which another company may be chosen: nobody asks for anything in the name of the one before. */
  async change(page: Promise<unknown>) {
    if (!(await page)) return;
    for (const companies of this.companies) companies.take(null);
    void this.record.refresh();
  }
}
