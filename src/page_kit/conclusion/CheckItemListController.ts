/*
 * Reads the items of one group through the check's own `getItems`, leaves showing and concluding
 * them to `CheckItems`, and lets the `AutoSave` that both share decide about going back.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { AutoSave } from '../form/AutoSave';
import type { CheckItemListArgs } from './Check';
import { CheckItems } from './CheckItems';
import { wordsOf } from './wordsOf';

/** The items of a group. */
export class CheckItemListController extends DvPageController<CheckItemListArgs> {
  private readonly check = this.getArg('check')!;
  private readonly group = this.getArg('group')!;
  readonly title = this.group.checkContent ?? wordsOf(this.check.kind).item;
  readonly autoSave = new AutoSave(this);
  /**
   * Stands after `check`, which it reads: fields are set from top to bottom.
   */
  readonly items = new CheckItems(this, this.check, () => this.send(this.check.getItems!(this.group.itemId)));

  override onBack() {
    return this.autoSave.leave();
  }
}
