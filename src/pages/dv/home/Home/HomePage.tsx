/*
 * Draws the shell around the machine list from the controller's state: the head bar, the open tab
 * and the bar at the foot. A tap on that bar goes to selectTab, which sets the number that title,
 * bar and tabs all read. The machine list comes with this module and runs on the controller's own
 * part, machines, while the other tabs are fetched later.
 */
import scan from 'assets/images/common/scanWhite.svg';
import find from 'assets/images/home/discovery.svg';
import findSelected from 'assets/images/home/discoveryChosen.svg';
import home from 'assets/images/home/machines.svg';
import homeSelected from 'assets/images/home/machinesChosen.svg';
import me from 'assets/images/home/me.svg';
import meSelected from 'assets/images/home/meChosen.svg';
import message from 'assets/images/home/messages.svg';
import report from 'assets/images/home/reports.svg';
import reportSelected from 'assets/images/home/reportsChosen.svg';
import work from 'assets/images/home/workbench.svg';
import workSelected from 'assets/images/home/workbenchChosen.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { later } from '@/core_kit/pages/later';
import { page, PageView } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvBottomTabBar } from '@/ui_kit/DvBottomTabBar/DvBottomTabBar';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';
import { DvNumberTagView } from '@/ui_kit/DvNumberTagView/DvNumberTagView';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { HomeListPage } from '../HomeList/HomeListPage';
import { HomeController } from './HomeController';
import style from './HomePage.module.css';

/**
 * The controller imports the same module for its late work, so both share one download.
 */
const OtherTabs = later(() => import('./joining'), 'OtherTabs');

/**
 * A function, so that the labels are read from S.loaded at each drawing and not when the module
 * loads. The order must match OtherTabs, whose entry i shows at tab i + 1: the report is 2 here
 * and entry 1 there.
 */
const tabs = () => [
  { label: S.loaded.home, icon: home, selectedIcon: homeSelected },
  { label: S.loaded.dashboard, icon: work, selectedIcon: workSelected },
  { label: S.loaded.report, icon: report, selectedIcon: reportSelected },
  { label: S.loaded.find, icon: find, selectedIcon: findSelected },
  { label: S.loaded.my, icon: me, selectedIcon: meSelected },
];

/**
 * Only the first tab bears the factory's name and opens the menus at a tap; the arrow also needs
 * canSwitch, the tap does not. A count of 0 adds no number to the tooltip.
 */
const Head = ({ controller }: { controller: HomeController }) => {
  const { tab, canSwitch, unreadCount } = controller;
  return (
    <DvHeadBar
      title={tab === 0 ? (AccountUtils.getFactoryName() ?? '') : tabs()[tab]!.label}
      showDropIcon={tab === 0 && canSwitch}
      onTapTitle={tab === 0 ? (title) => controller.switchFactory(title) : undefined}
      back={<DvHeadButton icon={scan} tooltip={S.loaded.scan_code} onTap={() => controller.scan()} />}
      actions={
        <DvHeadButton
          icon={message}
          tooltip={`${S.loaded.msg_center_text} ${unreadCount || ''}`}
          onTap={() => controller.openMessages()}
        >
          <DvNumberTagView count={unreadCount} />
        </DvHeadButton>
      }
    />
  );
};

/** The home shell: five tabs that stay as they are once opened. */
export const HomePage = page(HomeController, ({ controller }) => {
  const { tab } = controller;
  // The machine list is hidden, not taken out, so its elements outlast a visit to another tab.
  return (
    <DvScaffold
      head={<Head controller={controller} />}
      foot={<DvBottomTabBar items={tabs()} value={tab} onChange={(index) => controller.selectTab(index)} />}
    >
      <div hidden={tab !== 0} class={style.tab}>
        <PageView page={HomeListPage} controller={controller.machines} />
      </div>
      <OtherTabs controller={controller} tab={tab} />
    </DvScaffold>
  );
});
