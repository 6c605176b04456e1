/*
 * Offers the groups of one kind of device, with an entry for all of them in front, and closes the
 * page with the one chosen. The route arguments decide which groups are asked for and what the
 * first entry is called.
 */
import { flagOrFalse } from '@/core_kit/json/entity';
import type { GroupEntity } from '@/entity/choose/GroupEntity';
import { EquipmentApi } from '@/network/api/EquipmentApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import type { ChooseGroupArgs } from '@/router/EquipmentRoute';

/** Lets the user choose a group of machines, or of other devices. */
export class ChooseGroupController extends PickerController<GroupEntity, ChooseGroupArgs> {
  readonly title = S.loaded.device_class_label;
  private readonly kind = this.getArgOrParams('isOther', flagOrFalse) ? 'other' : 'monitored';
  /**
   * Its id is null, so whoever opened the page gets a group without an id when the user picks all.
   */
  private readonly all: GroupEntity = {
    id: null,
    name: this.getArgOrParams('isLine', flagOrFalse) ? S.loaded.all_product_line : S.loaded.all_devices,
  };
  private readonly offered = new ChoiceList<GroupEntity>(this, { isShort: true });
  readonly lists = [this.offered];

  protected load() {
    return this.ask(EquipmentApi.getGroups(this.kind), (groups) => this.offered.offer([this.all, ...groups]));
  }

  protected override finish([chosen]: readonly GroupEntity[]) {
    this.route.close(chosen);
  }
}
