/*
 * Gives the frame for a page made of parts, each of which can put buttons into the common head
 * bar. A subclass supplies the parts, `tabs` picks those that fit the plant, and `cloudPanPage`
 * draws them, as tabs or, if there is just one, filling the page. A part reports its buttons
 * through the context from `contextOf`; the controller stores them and redraws, and the head bar
 * shows those of the tab in front.
 */
import type { ComponentChild } from 'preact';
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { DvPageController, type Route } from '@/core_kit/pages/DvPageController';
import { type Page, page } from '@/core_kit/pages/page';
import { leaveFolders } from '@/page_kit/list/Folders';
import type { OuterPage } from '@/page_kit/list/ListController';
import { PartView } from '@/page_kit/PartView';
import { S } from '@/resources/S';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import style from './cloudPanFrame.module.css';

interface Part {
  title: string;
  /** The first part comes along with the page: a tap would else wait for one file after the other. */
  load: () => Promise<Record<string, Page>> | Record<string, Page>;
  /** What it is told of the page. */
  context?: object;
}

/** What a plant has written down and kept: documents, and in moulding plants also what machines work with. */
export abstract class CloudPanFrame<Args extends object = object> extends DvPageController<Args> {
  /** Moulding plants keep the parameters of their machines, … */
  readonly hasParameters = AccountUtils.isImmMode();
  readonly title = this.hasParameters ? S.loaded.work_art_cloud_pan : S.loaded.document_management;
  /** … which belong to a factory. */
  readonly factoryId = AccountUtils.getFactoryId();
  protected abstract readonly parameters: Part;
  protected abstract readonly documents: Part;
  protected readonly others: Part[] = [];
  /**
   * Index into `tabs`, not into all the parts: 1 means the documents in a moulding plant, where
   * the parameters are 0.
   */
  shown = 0;
  /** What the head bar shows for each part. */
  private readonly actions = new Map<Part, ComponentChild>();

  /**
   * Other plants get no message, since they have no part that needs the factory.
   */
  override onInit() {
    if (this.hasParameters && !this.factoryId) DvToast.showError(S.loaded.company_info_error);
  }

  /**
   * The list is new on each call, but the `Part` objects in it must stay the same ones, because
   * `actions` finds its entries by identity.
   */
  get tabs() {
    return this.hasParameters ? [this.parameters, this.documents, ...this.others] : [this.documents];
  }
  get shownActions() {
    return this.actions.get(this.tabs[this.shown]!);
  }
  /**
   * Without a factory only the parameters are held back; documents and the other parts still load.
   */
  mayShow(part: Part) {
    return Boolean(this.factoryId) || part !== this.parameters;
  }
  contextOf(part: Part): OuterPage {
    return {
      ...part.context,
      // Comes after the spread, so a part's own context cannot replace it. The view is stored
      // under the part that sent it, so one in the background does not change the buttons of the
      // one in front.
      setActions: (view) => {
        this.actions.set(part, view);
        this.update();
      },
    };
  }

  readonly show = (place: number) => {
    this.shown = place;
    this.update();
  };
}

export const cloudPanPage = <C extends CloudPanFrame<any>>(Controller: new (route: Route) => C) =>
  page(Controller, ({ controller }) => {
    const { title, tabs, shown, show, shownActions } = controller;
    // A part that may not show still gets an element, hidden like the others when its tab is not
    // in front.
    const draw = (part: Part, isShown: boolean, own?: string) =>
      controller.mayShow(part) ? (
        <PartView
          key={part.title}
          whole={controller}
          load={part.load}
          context={controller.contextOf(part)}
          shown={isShown}
          class={own}
        />
      ) : (
        <div key={part.title} hidden={!isShown}>
          <DvEmptyView />
        </div>
      );
    return (
      <DvScaffold head={<DvHeadBar title={title} actions={shownActions} onBack={() => leaveFolders(controller)} />}>
        {tabs.length > 1 ? (
          <DvTabBarPageView
            titles={tabs.map((tab) => tab.title)}
            value={shown}
            onChange={show}
            page={(place, isShown) => draw(tabs[place]!, isShown)}
          />
        ) : (
          draw(tabs[0]!, true, style.whole)
        )}
      </DvScaffold>
    );
  });
