/*
 * Draws the list of machines on the home page: a top part with notices, tabs and search, and below
 * it the refreshable rows. All state is read from the HomeListController, which also does the
 * refreshing. The stored style number picks the row component, and the cards with pictures are
 * loaded only when needed.
 */
import type { ComponentType } from 'preact';
import { later } from '@/core_kit/pages/later';
import { page } from '@/core_kit/pages/page';
import { goHomeDetailPage } from '@/router/HomeRoute';
import { DvRefreshList } from '@/ui_kit/DvRefreshList/DvRefreshList';
import { BriefCell, type MachineCellProps } from './BriefCell';
import { HomeListController } from './HomeListController';
import style from './HomeListPage.module.css';

/** The looks of a machine's card, by the number under which the user's choice is stored. */
const cells: Record<number, ComponentType<MachineCellProps>> = {
  1: later(() => import('./cards'), 'ShowCell'),
  2: BriefCell,
  3: later(() => import('./cards'), 'NormCell'),
};

/**
 * Both parts come from one module, so a single download serves the two of them.
 */
const ListTop = later(() => import('../Home/joining'), 'ListTop');
const NoMachines = later(() => import('../Home/joining'), 'NoMachines');

/**
 * A tab without machines is no reason for NoMachines: it appears only when allHidden or isUnread
 * is set, otherwise the empty list gets false.
 */
export const HomeListPage = page(HomeListController, ({ controller }) => {
  const { tabs, style: cardStyle, animate, allHidden, isUnread, noticeCount } = controller;
  // Wrapped so that nothing the list may pass on reaches the parameter of refresh, which
  // NoMachines sets to true.
  const refresh = () => controller.refresh();
  // Before the first answer, nobody knows that there is nothing.
  if (!tabs) return <DvRefreshList rows={[]} row={cells[cardStyle]!} onRefresh={refresh} empty={<i />} />;
  return (
    <div class={style.page}>
      <div class={style.top} style={{ '--notices': noticeCount }}>
        <ListTop list={controller} />
      </div>
      <DvRefreshList
        rows={controller.shown}
        rowKey="machineId"
        row={cells[cardStyle]!}
        onTapRow={({ machineId, machineName, machineType }) => goHomeDetailPage(machineId, machineName, machineType)}
        onRefresh={refresh}
        animate={animate}
        empty={(allHidden || isUnread) && <NoMachines list={controller} />}
      />
    </div>
  );
});
