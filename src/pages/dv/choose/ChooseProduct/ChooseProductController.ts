/*
 * Loads products by group into one list where several can be ticked, and refuses a choice that is
 * larger than the caller allows. With a mouldId the groups are hidden, and the id goes along with
 * the requests for products.
 */
import type { ProductEntity } from '@/entity/choose/ProductEntity';
import { ChooseProductApi } from '@/network/api/ChooseProductApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import type { ChooseProductArgs } from '@/router/ChooseRoute';

/** Lets the user choose several products out of their groups, or some of those that one mould makes. */
export class ChooseProductController extends PickerController<ProductEntity, ChooseProductArgs> {
  readonly title = this.getArg('title') ?? S.loaded.select_product;
  override readonly isSingle = false;
  override readonly showsGroups = !this.getArg('mouldId');
  private readonly products = new ChoiceList<ProductEntity>(this, {
    hasAll: true,
    isInTapOrder: true, // they come from several groups
    chosen: this.getArg('chosenData'),
    ignored: this.getArg('ignoreData'),
  });
  readonly lists = [this.products];

  protected override refusal(chosen: readonly ProductEntity[]) {
    // The limit itself still passes: with 5, five products are accepted and six are refused.
    // Without a limit, Infinity lets any number through.
    const isTooMuch = chosen.length > (this.getArg('maxChosenCount') ?? Infinity);
    return isTooMuch ? (this.getArg('overMaxChosenHint') ?? S.loaded.over_max_chosen_count) : undefined;
  }

  protected load() {
    const { getProductGroupList, getProductListByGroupId } = ChooseProductApi;
    // The id of a group may be null; mouldId is passed on in that case too.
    const productsOf = ({ id }: { id: string | null }) => getProductListByGroupId(id, this.getArg('mouldId'));
    return this.loadGroup(this.products, getProductGroupList(), productsOf);
  }
}
