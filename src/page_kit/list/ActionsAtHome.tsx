import { useEffect } from 'preact/hooks';
import { ActionMenu } from '../action/ActionMenu';
import type { ListController } from './ListController';

/** Puts the actions of a list into the head bar of the page that it is a part of. */
export function ActionsAtHome({ controller }: { controller: ListController<any, any, any> }) {
  const { home, menu, rights } = controller;
  const names = menu.map(({ text }) => text).join();
  useEffect(() => home!.setActions?.(<ActionMenu page={controller} actions={menu} />), [names, rights?.granted]);
  return null;
}
