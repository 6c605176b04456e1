import { AccountUtils } from '@/account/AccountUtils';
import { DvSpUtil } from '@/core_kit/DvSpUtil';
import type { Target } from '@/entity/Target';
import { OneOf } from '@/page_kit/list/OneOf';
import { S } from '@/resources/S';
import type { DropDownOption } from '@/ui_kit/PullDownMenu/PullDownPanel';

const mine = '1';

/** Whose orders show: at first those that the user has to do with. The phone remembers it, for machines and for moulds. */
export class WhoseOrders extends OneOf {
  private readonly storeKey: string;

  constructor(target: Target) {
    const { all_fix, my_handle, my_apply } = S.loaded;
    const options = [
      { title: all_fix, titleId: '0' },
      { title: my_handle, titleId: mine },
      { title: my_apply, titleId: '2' },
    ];
    super('dataType', () => options);
    this.storeKey = `${AccountUtils.getFactoryId() ?? ''}${AccountUtils.getUserId() ?? ''}${target}fix`;
    const stored = DvSpUtil.getString(this.storeKey);
    super.choose(options.find(({ titleId }) => titleId === stored) ?? options[1]!);
  }

  override choose(option: DropDownOption) {
    super.choose(option);
    DvSpUtil.setString(this.storeKey, option.titleId);
  }
}
