import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import type { OuterPage } from '@/page_kit/list/ListController';
import { PartView } from '@/page_kit/PartView';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import { MaintenancesPart } from './MaintenancesPart';
import { RepairsPart } from './RepairsPart';
import { TrialsPart } from './TrialsPart';
import { UsesPart } from './UsesPart';

/** What the tabs know of it. */
export interface MouldHistory extends OuterPage {
  readonly mouldId: string | null;
}
class MouldHistoryController extends DvPageController<{ mouldId: string | null }> implements MouldHistory {
  readonly mouldId = this.getArgOrParams('mouldId') ?? null;
}

const parts = [UsesPart, RepairsPart, MaintenancesPart, TrialsPart];

/** What has happened to a mould. */
export const MouldHistoryPage = page(MouldHistoryController, ({ controller }) => {
  const { mold_record_label, usage_record, maintenance_records, maintain_records, trial_record_label } = S.loaded;
  return (
    <DvScaffold head={<DvHeadBar title={mold_record_label} />}>
      <DvTabBarPageView
        titles={[usage_record, maintenance_records, maintain_records, trial_record_label]}
        page={(tab, shown) => (
          <PartView key={tab} whole={controller} load={() => ({ part: parts[tab]! })} context={controller} shown={shown} />
        )}
      />
    </DvScaffold>
  );
});
