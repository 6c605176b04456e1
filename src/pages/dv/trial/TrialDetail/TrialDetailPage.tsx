/*
 * Shows one trial in tabs: its details, its time line and, where the controller names a repair,
 * that repair as well. All that is shown comes from the controller, which supplies the title, the
 * menu, the chosen tab, the rows and the events. The first two tabs are built here, while the
 * third loads another page's code and embeds it as a part of this one.
 */
import { page } from '@/core_kit/pages/page';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { CheckItemsView } from '@/page_kit/conclusion/CheckItemsView';
import { listProps } from '@/page_kit/list/listProps';
import { PartView } from '@/page_kit/PartView';
import { S } from '@/resources/S';
import { DateLine } from '@/ui_kit/DateLine/DateLine';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { DvForm } from '@/ui_kit/DvForm/DvForm';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import { TrialDetailController } from './TrialDetailController';

interface Props {
  controller: TrialDetailController;
}

const Info = ({ controller }: Props) => (
  <CheckItemsView areOptional items={controller.items}>
    <DvForm readOnly page={controller} rows={controller.rows} />
  </CheckItemsView>
);

/** The repair after which the mould is tried, as its own page shows it. */
function Repair({ controller, shown }: Props & { shown: boolean }) {
  const { recordId, processType } = controller.repair;
  // Without a process type it can't be told which of the two pages fits, so neither is loaded.
  if (processType === null) return <DvEmptyView />;
  // For example '0' leads to the record page with `recordId`, while '1' leads to the detail page,
  // which gets the same id as `fixRecordId` and is read-only.
  const wasEntered = processType === '0';
  return wasEntered ? (
    <PartView
      whole={controller}
      load={() => import('@/pages/dv/repair/FixRecord/FixRecordPage')}
      context={{ recordId, processType: null }}
      shown={shown}
    />
  ) : (
    <PartView
      whole={controller}
      load={() => import('@/pages/dv/repair/FixDetail/FixInfoPage')}
      context={{ target: 'mold', fixRecordId: recordId, processType: null, readOnly: true }}
      shown={shown}
    />
  );
}

export const TrialDetailPage = page(TrialDetailController, ({ controller }) => {
  const { title, menu, tab: chosen, show, repair, events } = controller;
  const { trial_info, time_axis, fix_maintenance } = S.loaded;
  // A view's place here is the number of its tab: 0 for the details, 1 for the time line. Tab 2
  // finds no entry, and this is what makes `page` below fall back to the repair. Another view
  // added here would take over that number, so `titles` has to be kept in the same order.
  const views = [<Info controller={controller} />, <DateLine {...listProps(events)} onLoad={undefined} entries={events.rows} />];
  return (
    <DvScaffold head={<DvHeadBar title={title} actions={<ActionMenu page={controller} actions={menu} />} />}>
      <DvTabBarPageView
        titles={[trial_info, time_axis, ...(repair.recordId ? [fix_maintenance] : [])]}
        value={chosen}
        onChange={show}
        page={(tab, shown) =>
          views[tab] ? (
            <div key={tab} hidden={!shown}>
              {views[tab]}
            </div>
          ) : (
            <Repair key={tab} controller={controller} shown={shown} />
          )
        }
      />
    </DvScaffold>
  );
});
