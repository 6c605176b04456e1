/*
 * Offers the companies handed over in the page's arguments, and either unbinds one or changes to
 * it, depending on the type argument. When unbinding, a tap only ticks a company and confirming
 * finishes; otherwise the tap finishes by itself and confirming is off. Both ways end in finish,
 * which sends a single company.
 */
import type { RepairUserEntity } from '@/entity/afterSales/RepairUserEntity';
import { AfterSalesApi } from '@/network/api/AfterSalesApi';
import { type Choosable, ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import type { ChangeCompanyArgs } from '@/router/AfterSalesRoute';

type Company = RepairUserEntity & Choosable;

/** Lets go of a company that the user is bound to; or turns to another one, which a tap does at once. */
export class ChangeCompanyController extends PickerController<Company, ChangeCompanyArgs> {
  /**
   * Comes first because the title is worked out from it.
   */
  private readonly unbinds = this.getArg('type') === 'unbind';
  readonly title = this.unbinds ? S.loaded.bk_unbind_compay : S.loaded.bk_change_compay;
  override readonly isSingle = false;
  private readonly all = (this.getArg('companies') ?? []).map((company): Company => ({
    ...company,
    id: company.companyId,
    name: company.corporateName,
  }));
  /**
   * Starts with the first company ticked; slice gives an empty choice when there are no companies.
   */
  private readonly companies = new ChoiceList<Company>(this, { isShort: true, chosen: this.all.slice(0, 1) });
  readonly lists = [this.companies];

  protected async load() {
    this.companies.offer(this.all);
  }

  override get canConfirm() {
    return this.unbinds && super.canConfirm;
  }

  override tap(_list: ChoiceList<Company>, company: Company) {
    // Sets the ticks to this company alone, so one tap replaces the former choice although
    // isSingle is false.
    if (this.unbinds) this.companies.ticks.set([company]);
    else this.finish([company]);
  }

  protected override finish([company]: readonly Company[]) {
    const { bk_unbind_success, bk_change_success } = S.loaded;
    // With nothing chosen, or a company without an id, no request is sent.
    if (!company?.companyId) return;
    void this.tell(
      AfterSalesApi.enterpriseInfo(company, this.unbinds ? '0' : '1'),
      true,
      this.unbinds ? bk_unbind_success : bk_change_success,
    );
  }
}
