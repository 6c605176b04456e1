/*
 * Shows the history of one mould in four tabs: uses, repairs, maintenance and trials. The
 * controller asks the server for nothing itself; it holds the target and the mould's id and is
 * handed to the part in each tab as its context.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import type { History } from '@/page_kit/history/History';
import { MaintenancesPart } from '@/page_kit/history/MaintenancesPart';
import { RepairsPart } from '@/page_kit/history/RepairsPart';
import { PartView } from '@/page_kit/PartView';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import { TrialsPart } from './TrialsPart';
import { UsesPart } from './UsesPart';

class MouldHistoryController extends DvPageController<{ mouldId: string | null }> implements History {
  readonly target = 'mold';
  readonly id = this.getArgOrParams('mouldId') ?? null;
}

/**
 * The order must match the titles given to the tab bar, since a part is picked by the index of its
 * tab: tab 1 shows RepairsPart under maintenance_records, tab 2 MaintenancesPart under
 * maintain_records. A new part needs its title at the same place.
 */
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
