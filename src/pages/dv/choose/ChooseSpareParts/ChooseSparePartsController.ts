import type { SparePartCategoryEntity, SparePartEntity } from '@/entity/choose/SparePartEntity';
import { ChooseProcessApi } from '@/network/api/ChooseProcessApi';
import { type Choosable, ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import type { ChooseSparePartsArgs } from '@/router/ChooseRoute';

/** Lets the user choose a spare part of a machine or a mould. */
export class ChooseSparePartsController extends PickerController<SparePartEntity, ChooseSparePartsArgs> {
  readonly title = S.loaded.select_spare_parts;
  readonly chosenId = this.getArg('chosenSparePartId');
  private readonly spareParts = new ChoiceList<SparePartEntity>(this, { texts: ({ name, no, spec }) => [name, no, spec] });
  readonly lists = [this.spareParts];

  protected load() {
    const { macOrMoldId = null, systemType = null } = (this.route.args ?? {}) as Partial<ChooseSparePartsArgs>;
    const request = ChooseProcessApi.getSparePartChooseList(macOrMoldId, systemType);
    return this.ask(request, (categories) => {
      this.groups = categories;
      this.showGroup(categories[0]);
    });
  }

  /** All parts have come with their categories. */
  override showGroup(category?: Choosable) {
    this.group = category;
    this.spareParts.offer((category as SparePartCategoryEntity | undefined)?.parts ?? []);
  }

  /** A search begins in the first category, and goes on in those that the user taps. */
  override search(list: ChoiceList<SparePartEntity>, text: string) {
    if (text && !list.searchText) this.showGroup(this.groups[0]);
    super.search(list, text);
  }

  protected override finish([part]: readonly SparePartEntity[]) {
    this.route.close(part);
  }
}
