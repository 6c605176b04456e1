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
  override groups: SparePartCategoryEntity[] = [];
  /** The category whose parts show when nobody searches. */
  private browsed?: Choosable;

  protected load() {
    const { macOrMoldId = null, systemType = null } = (this.route.args ?? {}) as Partial<ChooseSparePartsArgs>;
    const request = ChooseProcessApi.getSparePartChooseList(macOrMoldId, systemType);
    return this.ask(request, (categories) => {
      this.groups = categories;
      this.showGroup(categories[0]);
      if (this.spareParts.searchText) this.showGroup();
    });
  }

  /** All parts have come with their categories. Without one, all of them show. */
  override showGroup(category?: Choosable) {
    this.group = category;
    this.browsed = category ?? this.browsed;
    const shown = this.groups.filter((one) => !category || one === category);
    this.spareParts.offer(shown.flatMap(({ parts }) => parts ?? []));
  }

  /** Looks through all categories, until the user taps one. */
  override search(list: ChoiceList<SparePartEntity>, text: string) {
    this.showGroup(text ? undefined : this.browsed);
    super.search(list, text);
  }

  protected override finish([part]: readonly SparePartEntity[]) {
    this.route.close(part);
  }
}
