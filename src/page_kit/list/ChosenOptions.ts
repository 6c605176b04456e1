import { AccountUtils } from '@/account/AccountUtils';
import { DvSpUtil } from '@/core_kit/DvSpUtil';
import type { DropDownOption } from '@/ui_kit/PullDownMenu/PullDownPanel';

const keyOf = (filter: string) =>
  [
    filter,
    AccountUtils.getServerIp(),
    AccountUtils.getChosenFactoryId() ?? '',
    AccountUtils.getSystemType(),
    AccountUtils.getPhone() ?? '',
  ].join('_');

/** What the user last chose in a filter, as the phone keeps it for his factory and plant type. */
export const ChosenOptions = {
  /** None when he has not chosen, or has chosen all. */
  get: (filter: string) => JSON.parse(DvSpUtil.getString(keyOf(filter)) ?? '[]') as DropDownOption[],
  set: (filter: string, options: DropDownOption[]) =>
    DvSpUtil.setString(
      keyOf(filter),
      JSON.stringify(options.map(({ title, titleId, name }) => ({ title: name ?? title, titleId }))),
    ),
};
