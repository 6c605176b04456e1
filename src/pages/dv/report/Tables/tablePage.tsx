/*
 * Builds a page from a table controller, so that reports differ only in their controller and an
 * optional chart. Filters, day tags and tabs appear only where the controller has them. A changed
 * filter calls `restart`, a tab switches the shown list, and a sort goes to `onSort` if the
 * controller defines it.
 */
import type { ComponentType } from 'preact';
import { type Page, page } from '@/core_kit/pages/page';
import { buttonsOf } from '@/page_kit/action/Action';
import { RecordTable } from '@/page_kit/list/RecordTable';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvSelectTag } from '@/ui_kit/DvSelectTag/DvSelectTag';
import { DvTabBar } from '@/ui_kit/DvTabBar/DvTabBar';
import { DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import { PullDownMenu } from '@/ui_kit/PullDownMenu/PullDownMenu';
import type { Summary, TableController } from './TableController';

/** A report that is a table; `Chart` draws what stands over it. */
export const tablePage = <C extends TableController<any>>(
  Controller: Page<C>['Controller'],
  Chart?: ComponentType<{ title: string; summary: Summary }>,
) =>
  page(Controller, ({ controller }) => {
    // Members are read afresh on each render, so getters such as `summary` follow the rows. The
    // functions taken off here are passed on without their controller and must not depend on being
    // called as its methods.
    const { title, filters, days, lists, summary, sorting, onSort, restart } = controller;
    const buttons = buttonsOf(controller, controller.foot, undefined);
    return (
      <DvScaffold head={<DvHeadBar title={title} />} foot={buttons.length > 0 && <DvTabView buttons={buttons} />}>
        {filters.length > 0 && <PullDownMenu columns={filters.map((filter) => filter.column(restart))} />}
        {days && <DvSelectTag tags={days.tags} value={days.chosen} onChange={(tag) => void controller.chooseDays(tag)} />}
        {lists.tabs.length > 1 && (
          <DvTabBar
            titles={lists.tabs.map((tab) => tab.title)}
            value={lists.place}
            onChange={(place) => lists.show(lists.tabs[place]!.id)}
          />
        )}
        {Chart && summary && <Chart title={title} summary={summary} />}
        <RecordTable lists={lists} sorting={sorting} onSort={onSort} />
      </DvScaffold>
    );
  });
