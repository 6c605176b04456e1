import { DvDropDownMenu } from '@/ui_kit/DvDropDownMenu/DvDropDownMenu';
import type { HomeListController } from './HomeListController';

/** Lets the user choose which group of machines shows, in a menu below the first tab. */
export async function chooseGroup(list: HomeListController, anchor: HTMLElement) {
  const { groups, group } = list.state;
  const entries = groups.map((entry) => ({ ...entry, isChosen: entry.titleId === group?.titleId }));
  const chosen = await DvDropDownMenu.showPopMenu(anchor, entries, 12);
  if (chosen) await list.selectGroup(chosen);
}
