/*
 * Reads the auxiliaries of a machine and gives each entry a tab. An entry without an auxiliaryId
 * stands for the overview; titles and pages both apply that test and both go by the position in
 * the same array. The controller of this page is handed to each tab's part as the whole, while the
 * part has its own controller for its data.
 */
import { page } from '@/core_kit/pages/page';
import type { HelpMacEntity } from '@/entity/auxiliary/HelpMacEntity';
import { PartView } from '@/page_kit/PartView';
import { RecordView } from '@/page_kit/record/RecordView';
import { S } from '@/resources/S';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import { HelpMacDetailController } from './HelpMacDetailController';
import { HelpMacDetailItemPage } from './HelpMacDetailItemPage';
import { HelpMacOverviewPage } from './HelpMacOverviewPage';
import style from './HelpMacDetailPage.module.css';

interface Props {
  controller: HelpMacDetailController;
  auxiliaries: HelpMacEntity[];
}

const Tabs = ({ controller, auxiliaries }: Props) => (
  <div class={style.tabs}>
    <DvTabBarPageView
      titles={auxiliaries.map(({ auxiliaryId, auxiliaryName }) =>
        auxiliaryId ? (auxiliaryName ?? '') : S.loaded.overview_label,
      )}
      page={(tab, shown) => {
        // There is one title for each entry, so a tab index taken from the titles finds its entry
        // here.
        const auxiliary = auxiliaries[tab]!;
        // The page is made inside load, so nothing is built for a machine until PartView calls it.
        // An entry whose auxiliaryId is null or '' gets the shared overview page instead of one
        // made for it.
        const load = () => ({ tab: auxiliary.auxiliaryId ? HelpMacDetailItemPage(auxiliary) : HelpMacOverviewPage });
        return <PartView whole={controller} load={load} shown={shown} />;
      }}
    />
  </div>
);

/** The auxiliary machines of a machine: an overview and one tab for each. */
export const HelpMacDetailPage = page(HelpMacDetailController, ({ controller }) => (
  <DvScaffold head={<DvHeadBar title={S.loaded.fuji_details} />}>
    <RecordView record={controller.auxiliaries}>
      {(auxiliaries) => (auxiliaries.length ? <Tabs controller={controller} auxiliaries={auxiliaries} /> : <DvEmptyView />)}
    </RecordView>
  </DvScaffold>
));
