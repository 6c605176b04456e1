import type { ComponentChild } from 'preact';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { OuterPage } from './ListController';

/** A page of lists with little in common: each is a `PartView` on a tab of its own, and puts its own actions into the head bar. */
export abstract class ListTabs<Context extends object> extends DvPageController {
  /** What stands on each tab, and what its list knows as `outer`. */
  abstract readonly tabs: (Context & { title: string })[];
  shown = 0;
  private readonly actions: ComponentChild[] = [];

  get titles() {
    return this.tabs.map(({ title }) => title);
  }
  get shownActions() {
    return this.actions[this.shown];
  }

  readonly show = (tab: number) => {
    this.shown = tab;
    this.update();
  };

  outerOf(tab: number): Context & OuterPage {
    return {
      ...this.tabs[tab]!,
      setActions: (view) => {
        this.actions[tab] = view;
        this.update();
      },
    };
  }
}
