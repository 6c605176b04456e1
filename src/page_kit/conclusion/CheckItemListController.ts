import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { CheckItemEntity } from '@/entity/check/CheckItemEntity';
import type { ApiResponse } from '@/network/ApiResponse';
import { S } from '@/resources/S';
import type { CheckItemListArgs } from './Check';
import { CheckItems } from './CheckItems';

/** The items of a group. */
export class CheckItemListController extends DvPageController<CheckItemListArgs> {
  private readonly check = this.getArg('check')!;
  private readonly group = this.getArg('group')!;
  private saves = 0;
  readonly title = this.group.checkContent ?? S.loaded.spot_check_item;
  readonly items = new CheckItems(
    this,
    this.check,
    () => this.read(),
    () => this.saves++,
  );

  override onBack() {
    return this.items.conclusions.leave();
  }

  private async read(): Promise<ApiResponse<CheckItemEntity[]>> {
    const { saves } = this;
    const response = await this.send(this.check.getItems(this.group.itemId));
    return saves === this.saves ? response : this.read(); // it may not know of what was saved meanwhile
  }
}
