/*
 * Builds the detail page for any kind of order from its controller and a component for its
 * content. The page has two tabs, the order itself and its events in time, under a bar with the
 * menu of the controller.
 */
import type { ComponentType } from 'preact';
import { type Page, page } from '@/core_kit/pages/page';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { listProps } from '@/page_kit/list/listProps';
import { PulledRecordView } from '@/page_kit/record/PulledRecordView';
import { S } from '@/resources/S';
import { DateLine } from '@/ui_kit/DateLine/DateLine';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import type { OrderDetailController } from './OrderDetailController';

/**
 * Takes the order type out of the controller's base class, so `Info` must accept exactly the data
 * that its controller loads.
 */
type OrderOf<C> = C extends OrderDetailController<infer Order, any> ? Order : never;

/** The page of an order; `Info` draws what it is about. */
export const orderDetailPage = <C extends OrderDetailController<any, any>>(
  Controller: Page<C>['Controller'],
  Info: ComponentType<{ controller: C; order: OrderOf<C> }>,
) =>
  page(Controller, ({ controller }) => {
    const { infoTitle, menu, order, events } = controller;
    // The position counts: view 0 belongs to `infoTitle`, view 1 to the time axis. `onLoad` has to
    // stand after the spread to override what listProps may give.
    const views = [
      <PulledRecordView record={order}>{(data) => <Info controller={controller} order={data} />}</PulledRecordView>,
      <DateLine {...listProps(events)} onLoad={undefined} entries={events.rows} />,
    ];
    return (
      <DvScaffold head={<DvHeadBar title={S.loaded.detail_label} actions={<ActionMenu page={controller} actions={menu} />} />}>
        <DvTabBarPageView
          titles={[infoTitle, S.loaded.time_axis]}
          page={(tab, shown) => (
            <div key={tab} hidden={!shown}>
              {views[tab]}
            </div>
          )}
        />
      </DvScaffold>
    );
  });
