import type { ComponentType } from 'preact';
import { useEffect } from 'preact/hooks';
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { type Page, page } from '@/core_kit/pages/page';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { ActionMenu } from '../action/ActionMenu';
import type { ListController } from './ListController';
import { type Card, ListView } from './ListView';

export type { CardProps } from './ListView';

/** Puts the actions of the list into the head bar of the page that it is a part of. */
function ActionsAtHome({ controller }: { controller: ListController<any, any, any> }) {
  const { home, menu, rights } = controller;
  const names = menu.map(({ text }) => text).join();
  useEffect(() => home!.setActions(<ActionMenu page={controller} actions={menu} />), [names, rights?.granted]);
  return null;
}

/** A page of records; or a part of another page, where it has no head bar of its own. `Top` stays between filters and records. */
export const listPage = <C extends ListController<any, any, any>>(
  Controller: Page<C>['Controller'],
  RowCard: Card<C>,
  Top?: ComponentType<{ controller: C }>,
) =>
  page(Controller, ({ controller }) => {
    const { title, menu, home } = controller;
    const view = (
      <ListView controller={controller} card={RowCard}>
        {Top && <Top controller={controller} />}
      </ListView>
    );
    if (home) {
      return (
        <>
          <ActionsAtHome controller={controller} />
          {view}
        </>
      );
    }
    const actions = <ActionMenu page={controller} actions={menu} />;
    return (
      <DvScaffold head={<DvHeadBar title={title} actions={actions} onBack={NavigateNativeUtil.closeNativePage} />}>
        {view}
      </DvScaffold>
    );
  });
