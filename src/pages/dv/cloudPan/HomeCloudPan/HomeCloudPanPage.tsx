import { page } from '@/core_kit/pages/page';
import { PartView } from '@/page_kit/PartView';
import { S } from '@/resources/S';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import { HomeCloudPanController } from './HomeCloudPanController';
import style from './HomeCloudPanPage.module.css';

interface PartProps {
  controller: HomeCloudPanController;
  shown: boolean;
}

const Parameters = ({ controller, shown }: PartProps) =>
  controller.factoryId ? (
    <PartView
      whole={controller}
      load={() => import('../TaskProcessParam/TaskProcessParamPage')}
      shown={shown}
      context={controller.parameters}
    />
  ) : (
    <div hidden={!shown}>
      <DvEmptyView />
    </div>
  );

const Documents = ({ controller, shown, ...rest }: PartProps & { class?: string }) => (
  <PartView
    {...rest}
    whole={controller}
    load={() => import('../CraftData/CraftDataPage')}
    shown={shown}
    context={controller.documents}
  />
);

const tabs = [Parameters, Documents];

export const HomeCloudPanPage = page(HomeCloudPanController, ({ controller }) => (
  <DvScaffold head={<DvHeadBar title={controller.title} />}>
    {controller.hasParameters ? (
      <DvTabBarPageView
        titles={[S.loaded.work_params_label, S.loaded.document_management]}
        page={(place, shown) => {
          const Tab = tabs[place]!;
          return <Tab key={place} controller={controller} shown={shown} />;
        }}
      />
    ) : (
      <Documents controller={controller} shown class={style.whole} />
    )}
  </DvScaffold>
));
