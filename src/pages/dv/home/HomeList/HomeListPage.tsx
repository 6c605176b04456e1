import allChosen from 'assets/images/home/ic_navigation_1.png';
import workingChosen from 'assets/images/home/ic_navigation_2.png';
import idleChosen from 'assets/images/home/ic_navigation_3.png';
import faultChosen from 'assets/images/home/ic_navigation_4.png';
import offlineChosen from 'assets/images/home/ic_navigation_5.png';
import all from 'assets/images/home/ic_navigation_blue.png';
import working from 'assets/images/home/ic_navigation_green.png';
import offline from 'assets/images/home/ic_navigation_grey.png';
import fault from 'assets/images/home/ic_navigation_red.png';
import idle from 'assets/images/home/ic_navigation_Yellow.png';
import type { ComponentType } from 'preact';
import { Loading } from '@/core_kit/overlay/Loading';
import { later } from '@/core_kit/pages/later';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { goHomeDetailPage } from '@/router/HomeRoute';
import { DvAnimateTitle } from '@/ui_kit/DvAnimateTitle/DvAnimateTitle';
import { DvRefreshList } from '@/ui_kit/DvRefreshList/DvRefreshList';
import { BriefCell, type MachineCellProps } from './BriefCell';
import { HomeListController } from './HomeListController';
import style from './HomeListPage.module.css';

/** The looks of a machine's card, by the number under which the user's choice is stored. */
const cells: Record<number, ComponentType<MachineCellProps>> = {
  1: later(() => import('./cards'), 'ShowCell'),
  2: BriefCell,
  3: later(() => import('./cards'), 'NormCell'),
};

// The machines come first; these join them a moment later.
const HomeNotices = later(() => import('../Home/joining'), 'HomeNotices');
const HomeSearch = later(() => import('../Home/joining'), 'HomeSearch');
const AllHidden = later(() => import('../Home/joining'), 'AllHidden');

const StateTabs = ({ controller }: { controller: HomeListController }) => {
  const { tabs, tab, count, groups } = controller.state;
  const item = (index: number, title: string, background: string, chosenBackground: string) => ({
    label: `${title} ${index ? tabs![index]!.length : count}`,
    background,
    chosenBackground,
  });
  const chooseGroup = async (anchor: HTMLElement) => {
    const file = await import('../Home/joining').finally(Loading.hold());
    await file.chooseGroup(controller, anchor);
  };
  return (
    <DvAnimateTitle
      items={[
        { ...item(0, controller.groupTitle, all, allChosen), hasMenu: groups.length > 0 },
        item(1, S.loaded.work_label, working, workingChosen),
        item(2, S.loaded.idle_label, idle, idleChosen),
        item(3, S.loaded.fault_label, fault, faultChosen),
        item(4, S.loaded.offline, offline, offlineChosen),
      ]}
      value={tab}
      onChange={(index) => controller.selectTab(index)}
      onOpenMenu={chooseGroup}
    />
  );
};

export const HomeListPage = page(HomeListController, ({ controller }) => {
  const { tabs, style: cardStyle, animate, allHidden } = controller.state;
  const refresh = () => controller.refresh();
  if (!tabs) return <DvRefreshList rows={[]} row={cells[cardStyle]!} onRefresh={refresh} />;
  return (
    <div class={style.page}>
      <HomeNotices list={controller} />
      <StateTabs controller={controller} />
      <HomeSearch list={controller} />
      <DvRefreshList
        rows={controller.shown}
        rowKey="deviceId"
        row={cells[cardStyle]!}
        onTapRow={({ deviceId, deviceName, macType }) => goHomeDetailPage(deviceId, deviceName, macType)}
        onRefresh={refresh}
        animate={animate}
        empty={allHidden && <AllHidden />}
      />
    </div>
  );
});
