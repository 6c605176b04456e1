/*
 * Fills one list of moulds in one of two ways. A single choice gets its moulds from one request,
 * which carries the product id; a multiple choice goes through the mould groups and asks for the
 * moulds of a group by its id. The arguments of the route decide the way, the title and what the
 * rows show.
 */
import type { MoldEntity } from '@/entity/choose/MoldEntity';
import { ChooseMoldApi } from '@/network/api/ChooseMoldApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import type { ChooseMoldArgs } from '@/router/ChooseRoute';

/** Lets the user choose a mould out of all, or several out of their groups. */
export class ChooseMoldController extends PickerController<MoldEntity, ChooseMoldArgs> {
  readonly title = this.getArg('title') ?? S.loaded.choose_mold;
  override readonly isSingle = this.getArg('isSingleChoose') ?? true;
  readonly isShowUnderRepair = this.getArg('isShowUnderRepair') ?? true;
  readonly isShowCustomStatus = this.getArg('isShowCustomStatus') ?? false;

  private readonly moulds = new ChoiceList<MoldEntity>(this, {
    // With several to choose, no mould counts as related, even if it has an associatedProduct.
    isRelated: ({ associatedProduct }) => this.isSingle && Boolean(associatedProduct),
    hasAll: this.getArg('isShowAllSelectBtn'),
    isInTapOrder: true, // they come from several groups
    unit: S.loaded.format_mold_count,
    chosen: this.getArg('chosenData'),
    ignored: this.getArg('ignoreData'),
  });
  readonly lists = [this.moulds];

  protected load() {
    const { getMoulds, getMoldGroupList, getMoldListByGroupId } = ChooseMoldApi;
    // relProductId plays no part on this way.
    if (!this.isSingle) return this.loadGroup(this.moulds, getMoldGroupList(), ({ id }) => getMoldListByGroupId(id));
    return this.ask(getMoulds(this.getArg('relProductId')), (moulds) => this.moulds.offer(moulds));
  }
}
