/*
 * Offers one list of classes and closes the route with the one that was chosen. The type argument
 * settles, once at creation, both the title and which of two requests load sends. The base class
 * leads from a tap to finish.
 */
import { intOrZero } from '@/core_kit/json/entity';
import type { GroupEntity } from '@/entity/choose/GroupEntity';
import { ChooseMoldApi } from '@/network/api/ChooseMoldApi';
import { ChooseProductApi } from '@/network/api/ChooseProductApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';

/** Lets the user choose a class of moulds, or of products. */
export class SelectClassController extends PickerController<GroupEntity, { type: number }> {
  /**
   * Type 1 means moulds; any other number, such as 2, means products.
   */
  private readonly isOfMoulds = this.getArgOrParams('type', intOrZero) === 1;
  readonly title = this.isOfMoulds ? S.loaded.mold_category : S.loaded.product_class;
  private readonly classes = new ChoiceList<GroupEntity>(this, { isShort: true });
  readonly lists = [this.classes];

  protected load() {
    const request = this.isOfMoulds ? ChooseMoldApi.getMoldGroupList() : ChooseProductApi.getProductGroupList();
    return this.ask(request, (classes) => this.classes.offer(classes));
  }

  /**
   * The route gets the single class, not an array.
   */
  protected override finish([chosen]: readonly GroupEntity[]) {
    this.route.close(chosen);
  }
}
