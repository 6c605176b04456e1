/*
 * Offers the contacts of the user's company in a short list to pick from. They are read anew by
 * load, and the page's title can be set by whoever opens it.
 */
import type { ContactEntity } from '@/entity/afterSales/RepairUserEntity';
import { AfterSalesApi } from '@/network/api/AfterSalesApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';

/** Lets the user choose whom the service can speak to. */
export class ChooseContactController extends PickerController<ContactEntity, { title?: string }> {
  readonly title = this.getArgOrParams('title') ?? S.loaded.bk_contact_person;
  private readonly contacts = new ChoiceList<ContactEntity>(this, { isShort: true });
  readonly lists = [this.contacts];

  protected load() {
    // Only the first company counts; with no company or no contacts the list is offered empty.
    return this.ask(AfterSalesApi.getAccountInfo(), ([company]) => this.contacts.offer(company?.contacts ?? []));
  }
}
