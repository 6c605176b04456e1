import { useEffect } from 'preact/hooks';
import { ActionMenu } from '../action/ActionMenu';
import type { ListController } from './ListController';

/** Puts the actions of a list into the head bar of the page that it is a part of. */
export function OuterActions({ controller }: { controller: ListController<any, any, any> }) {
  const { outer, menu, rights } = controller;
  const names = menu.map(({ text }) => text).join();
  useEffect(() => outer!.setActions?.(<ActionMenu page={controller} actions={menu} />), [names, rights?.granted]);
  return null;
}
