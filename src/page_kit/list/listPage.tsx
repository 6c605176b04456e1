import type { ComponentChild } from 'preact';
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import type { Route } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { DvFloatingButton } from '@/ui_kit/DvFloatingButton/DvFloatingButton';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvSearchBar } from '@/ui_kit/DvSearchBar/DvSearchBar';
import { PullDownMenu } from '@/ui_kit/PullDownMenu/PullDownMenu';
import { buttonsOf } from '../action/Action';
import { ActionMenu } from '../action/ActionMenu';
import type { ListController } from './ListController';
import { RecordListsView } from './RecordListsView';
import style from './listPage.module.css';

type RowOf<C> = C extends ListController<infer Row, any> ? Row : never;
export interface CardProps<C> {
  row: RowOf<C>;
  tab: string;
  controller: C;
}
/** Draws a record. Rights that have come, and ticks that were set, draw all cards anew. */
type Card<C> = (props: CardProps<C>) => ComponentChild;

/** Filters, lists and round button, as a part of another page. */
export const listPart = <C extends ListController<any, any>>(Controller: new (route: Route) => C, RowCard: Card<C>) =>
  page(Controller, ({ controller }) => {
    const { search, filters, lists, add, rights, ticks, restart } = controller;
    const [button] = add ? buttonsOf(controller, [add], undefined) : [];
    return (
      <div class={style.page}>
        {search && (
          <DvSearchBar
            value={search.text}
            hint={search.hint}
            onChange={(text) => (search.text = text)}
            onDelayedChange={restart}
            onClear={restart}
            onCancel={restart}
          />
        )}
        {filters.length > 0 && <PullDownMenu columns={filters.map((filter) => filter.column(restart))} />}
        <RecordListsView of={lists} row={RowCard} shared={{ controller, granted: rights?.granted, ticked: ticks?.chosen }} />
        {button && <DvFloatingButton type="add" label={button.text} disabled={button.disabled} onTap={button.onTap} />}
      </div>
    );
  });

/** The same with a head bar, as a page of its own. */
export function listPage<C extends ListController<any, any>>(Controller: new (route: Route) => C, RowCard: Card<C>) {
  const { View } = listPart(Controller, RowCard);
  return page(Controller, ({ controller }) => {
    const actions = <ActionMenu page={controller} actions={controller.menu} />;
    return (
      <DvScaffold head={<DvHeadBar title={controller.title} actions={actions} onBack={NavigateNativeUtil.closeNativePage} />}>
        <View controller={controller} />
      </DvScaffold>
    );
  });
}
