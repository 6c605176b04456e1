/*
 * Draws five tabs, one for all machines and four for their states, each with its number of
 * machines. The numbers, the chosen tab and the groups are read from the HomeListController; a tap
 * goes back to it through selectTab, and the menu of the first tab opens chooseGroup.
 */
import all from 'assets/images/home/blueTab.svg';
import allChosen from 'assets/images/home/blueTabChosen.svg';
import working from 'assets/images/home/greenTab.svg';
import workingChosen from 'assets/images/home/greenTabChosen.svg';
import offline from 'assets/images/home/greyTab.svg';
import offlineChosen from 'assets/images/home/greyTabChosen.svg';
import fault from 'assets/images/home/redTab.svg';
import faultChosen from 'assets/images/home/redTabChosen.svg';
import idle from 'assets/images/home/yellowTab.svg';
import idleChosen from 'assets/images/home/yellowTabChosen.svg';
import { S } from '@/resources/S';
import { DvAnimateTitle } from '@/ui_kit/DvAnimateTitle/DvAnimateTitle';
import { chooseGroup } from './chooseGroup';
import type { HomeListController } from './HomeListController';

/** How many machines are in which state; a tap shows only these. The first tab also leads to the groups of machines. */
export const StateTabs = ({ list }: { list: HomeListController }) => {
  const { tabs, tab, count, groups, isUnread } = list;
  // The first tab takes count, the others the length of their own list: with seven machines in
  // tabs[1], the second title ends in 7. After a failed reading the title stands alone.
  // HomeListPage draws this part only once tabs is set, which the "!" relies on.
  const item = (index: number, title: string, background: string, chosenBackground: string) => ({
    label: isUnread ? title : `${title} ${index ? tabs![index]!.length : count}`,
    background,
    chosenBackground,
  });
  // The order matters: a place in items is also the index into tabs and the number given to
  // selectTab.
  return (
    <DvAnimateTitle
      items={[
        { ...item(0, list.groupTitle, all, allChosen), hasMenu: groups.length > 0 },
        item(1, S.loaded.work_label, working, workingChosen),
        item(2, S.loaded.idle_label, idle, idleChosen),
        item(3, S.loaded.fault_label, fault, faultChosen),
        item(4, S.loaded.offline, offline, offlineChosen),
      ]}
      value={tab}
      onChange={(index) => list.selectTab(index)}
      onOpenMenu={(anchor) => void chooseGroup(list, anchor)}
    />
  );
};
