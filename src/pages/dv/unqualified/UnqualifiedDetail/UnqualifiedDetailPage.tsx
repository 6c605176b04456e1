/*
 * Lays out the detail of a record under a head bar with its menu, in two tabs: the record's form
 * and its time axis. Everything shown comes from the controller, and a failed load takes the place
 * of the form in the first tab only.
 */
import { page } from '@/core_kit/pages/page';
import { buttonsOf } from '@/page_kit/action/Action';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { listProps } from '@/page_kit/list/listProps';
import { ListFailure } from '@/page_kit/ListFailure';
import { S } from '@/resources/S';
import { DateLine } from '@/ui_kit/DateLine/DateLine';
import { DvForm } from '@/ui_kit/DvForm/DvForm';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvSelfLoadingView } from '@/ui_kit/DvRefreshList/DvSelfLoadingView';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import { UnqualifiedDetailController } from './UnqualifiedDetailController';

export const UnqualifiedDetailPage = page(UnqualifiedDetailController, ({ controller }) => {
  const { title, menu, actions, rows, loadFailure, events, refresh } = controller;
  const buttons = buttonsOf(controller, actions, undefined);
  // Compared with undefined, so that an empty reason still counts as a failure. Without one this
  // is false, and the form is drawn instead.
  const failure = loadFailure !== undefined && <ListFailure reason={loadFailure} onRetry={controller.loadAgain} />;
  // Indexed by tab, so the order has to match the titles below. A tab that is not shown is hidden,
  // not left out.
  const views = [
    <DvSelfLoadingView onRefresh={refresh}>{failure || <DvForm page={controller} rows={rows} readOnly />}</DvSelfLoadingView>,
    <DateLine {...listProps(events)} onLoad={undefined} entries={events.rows} />,
  ];
  return (
    <DvScaffold
      head={<DvHeadBar title={title} actions={<ActionMenu page={controller} actions={menu} />} />}
      foot={buttons.length > 0 && <DvTabView buttons={buttons} />}
    >
      <DvTabBarPageView
        titles={[S.loaded.detail_label, S.loaded.time_axis]}
        page={(tab, shown) => (
          <div key={tab} hidden={!shown}>
            {views[tab]}
          </div>
        )}
      />
    </DvScaffold>
  );
});
