/*
 * Offers the system types of the current factory in one short list and lets several be ticked. The
 * ids in initStr are ticked at first. Since finish is not overridden, the base class decides how
 * the choice is handed back.
 */
import { AccountUtils } from '@/account/AccountUtils';
import type { SystemTypeEntity } from '@/entity/choose/OrganizeEntity';
import { ChooseOrganizeApi } from '@/network/api/ChooseOrganizeApi';
import { ChoiceList, chosenByIds } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';

/** Lets the user choose the business types that somebody works in. */
export class SelectSystemTypeController extends PickerController<SystemTypeEntity, { initStr: string | null }> {
  readonly title = S.loaded.workshop_properties;
  /**
   * Has to be overridden: more than one type may apply.
   */
  override readonly isSingle = false;
  private readonly types = new ChoiceList<SystemTypeEntity>(this, {
    isShort: true,
    chosen: chosenByIds(this.getArg('initStr')),
  });
  readonly lists = [this.types];

  protected load() {
    // The factory id is read anew with each load.
    const request = ChooseOrganizeApi.getCompanySystemTypes(AccountUtils.getFactoryId());
    return this.ask(request, (types) => this.types.offer(types));
  }
}
