import sort from 'assets/images/home/paixu2.png';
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

/** One machine: its detail, and a tab for every function that the user has chosen. */
export const HomeDetailPage = page(HomeDetailController, ({ controller }) => {
  const { macName, tabs, currentPageId, actions } = controller.state;
  const chosen = tabs.indexOf(currentPageId);
  const choose = (index: number) => controller.selectTab(tabs[index]!);
  return (
    <div class={style.page}>
      <DvHeadBar title={macName ?? ''} actions={actions.get(currentPageId)} />
      {tabs.length > 0 && (
        <>
          <DvTabBar
            titles={tabs.map(HomeFunctions.nameOf)}
            value={chosen}
            onChange={choose}
            class={style.tabs}
            trailing={
              <DvInkWell guarded aria-label={S.loaded.navigation_sort} onTap={() => void controller.arrange()}>
                <DvIcon of={sort} class={style.sort} />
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
