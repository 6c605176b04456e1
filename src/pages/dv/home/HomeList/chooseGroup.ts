/*
 * Opens the menu of machine groups and makes the chosen one current: in the list, in storage and
 * then in a fresh reading.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvSpUtil } from '@/core_kit/DvSpUtil';
import { DvDropDownMenu } from '@/ui_kit/DvDropDownMenu/DvDropDownMenu';
import { groupKey, type HomeListController } from './HomeListController';

/** Lets the user choose which group of machines shows, in a menu below the first tab. */
export async function chooseGroup(list: HomeListController, anchor: HTMLElement) {
  const { groups, group } = list;
  const entries = groups.map((entry) => ({ ...entry, isChosen: entry.titleId === group?.titleId }));
  const chosen = await DvDropDownMenu.showPopMenu(anchor, entries, 12);
  // Closing the menu without a choice changes nothing.
  if (!chosen) return;
  list.group = chosen;
  DvSpUtil.setString(groupKey('deviceGroupName'), chosen.title);
  DvSpUtil.setString(groupKey('deviceGroupId'), chosen.titleId);
  DvSpUtil.setString(groupKey('deviceGroupSystemType'), AccountUtils.getSystemType());
  // Draws at once, so the new group's title need not wait for the server.
  list.update();
  await list.refresh();
}
