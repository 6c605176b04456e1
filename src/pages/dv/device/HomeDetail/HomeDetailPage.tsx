import sort from 'assets/images/home/sort.svg';
import { Component } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvTabBar } from '@/ui_kit/DvTabBar/DvTabBar';
import { DvTabBarView } from '@/ui_kit/DvTabBar/DvTabBarView';
import { FunctionView } from './FunctionView';
import { HomeDetailController } from './HomeDetailController';
import { HomeFunctions } from './HomeFunctions';
import style from './HomeDetailPage.module.css';

/** What the tab that shows has put into the head bar. It is drawn by itself: a tab does so when the page has just been drawn. */
class Actions extends Component<{ controller: HomeDetailController }> {
  override componentWillMount() {
    this.props.controller.drawActions = () => this.forceUpdate();
  }

  override render({ controller }: this['props']) {
    return controller.actions.get(controller.currentPageId);
  }
}

/** One machine: its detail, and a tab for every function that the user has chosen. */
export const HomeDetailPage = page(HomeDetailController, ({ controller }) => {
  const { machineName, tabs, currentPageId } = controller;
  const chosen = tabs.indexOf(currentPageId);
  const choose = (index: number) => controller.selectTab(tabs[index]!);
  return (
    <div class={style.page}>
      <DvHeadBar title={machineName ?? ''} actions={<Actions controller={controller} />} />
      {tabs.length > 0 && (
        <>
          <DvTabBar
            titles={tabs.map(HomeFunctions.nameOf)}
            value={chosen}
            onChange={choose}
            class={style.tabs}
            trailing={
              <DvInkWell guarded aria-label={S.loaded.navigation_sort} onTap={() => void controller.arrange()}>
                <DvIcon src={sort} class={style.sort} />
              </DvInkWell>
            }
          />
          <DvTabBarView value={chosen} onChange={choose}>
            {tabs.map((id) => (
              <FunctionView key={id} controller={controller} id={id} shown={id === currentPageId} />
            ))}
          </DvTabBarView>
        </>
      )}
    </div>
  );
});
