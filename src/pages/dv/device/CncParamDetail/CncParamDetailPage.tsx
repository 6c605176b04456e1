/*
 * Puts the two parts of a CNC machine's page behind tabs. The page itself uses the plain base
 * controller and hands it to each part as the whole, while each part brings a controller and a
 * record of its own.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { PartView } from '@/page_kit/PartView';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import { ParamInfoPage } from './ParamInfoPage';

/**
 * The order must match titles, as one tab index serves both. The second part's module is imported
 * only when its function is called.
 */
const parts = [() => ({ ParamInfoPage }), () => import('./ProcedureInfoPage')];

/** What a CNC machine reports: its values, and the program that it runs. */
export const CncParamDetailPage = page(DvPageController, ({ controller }) => (
  <DvScaffold head={<DvHeadBar title={S.loaded.device_parameter} />}>
    <DvTabBarPageView
      titles={[S.loaded.param_info, S.loaded.procedure_info]}
      page={(tab, shown) => <PartView whole={controller} load={parts[tab]!} shown={shown} />}
    />
  </DvScaffold>
));
