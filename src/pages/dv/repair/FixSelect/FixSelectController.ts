/*
 * Runs a picker in which several entries can be chosen. The route's arguments settle whether it
 * offers parts or problems; load asks the dictionary for that kind and offers the answer to the
 * single list, and tap refuses a sixth choice.
 */
import { DvToast } from '@/core_kit/DvToast';
import type { FixEntryEntity } from '@/entity/repair/FixEntryEntity';
import { RepairApi } from '@/network/api/RepairApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import type { FixSelectArgs } from '@/router/RepairRoute';

const most = 5;

/** Lets the user say which parts of a machine or a mould are broken, or what is wrong with them. */
export class FixSelectController extends PickerController<FixEntryEntity, FixSelectArgs> {
  readonly title = this.getArg('title') ?? '';
  override readonly isSingle = false;
  /**
   * A missing selectType counts as parts too; the query and the limit message both follow from
   * this.
   */
  private readonly isForParts = this.getArg('selectType') !== 'problem';
  private readonly entries = new ChoiceList<FixEntryEntity>(this, { chosen: this.getArg('chosenData'), isInTapOrder: true });
  readonly lists = [this.entries];

  protected load() {
    const query = {
      processType: this.getArg('processType'),
      sysType: this.getArg('sysType'),
      fixObjId: this.getArg('fixObjId') || null,
      dataType: this.isForParts ? '0' : '1',
    };
    return this.ask(RepairApi.getDictionaryData(this.getArg('type') ?? 'device', query), (entries) =>
      this.entries.offer(entries, 'keep'),
    );
  }

  override tap(list: ChoiceList<FixEntryEntity>, entry: FixEntryEntity) {
    const { fix_limit_Obj, fix_limit_pro } = S.loaded;
    // With five chosen, a tap on another entry only shows the message, while a tap on one of the
    // five still reaches super.tap.
    const isFull = list.ticks.chosen.length >= most && !list.ticks.has(entry);
    if (isFull) DvToast.showNormal(this.isForParts ? fix_limit_Obj : fix_limit_pro);
    else super.tap(list, entry);
  }
}
