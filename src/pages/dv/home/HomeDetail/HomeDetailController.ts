/*
 * Holds what the machine page shows and lends each tab a narrow view of it. A tab reaches the page
 * only through the object from homeOf: its calls change the shared state, and update then draws
 * the page again.
 */
import type { ComponentChild } from 'preact';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { HomeDetailArgs } from '@/router/HomeRoute';
import type { DeviceHome } from './DeviceHome';

class HomeDetailState {
  macId: string | null = null;
  macName: string | null = null;
  taskNo: string | null = null;
  taskState: string | null = null;
  currentPageId = '1';
  /** What the head bar shows for each tab. */
  readonly actions = new Map<string, ComponentChild>();
}

export class HomeDetailController extends DvPageController<HomeDetailArgs> {
  readonly state = new HomeDetailState();

  override onInit() {
    const { state } = this;
    state.macId = this.getArgOrParams('macId') ?? null;
    state.macName = this.getArgOrParams('macName') ?? null;
    // Without this mark the task fields stay null, even if the route carries them.
    if (this.getArgOrParams('isTaskScan') !== '1') return;
    state.taskNo = this.getArgOrParams('taskNo') ?? null;
    state.taskState = this.getArgOrParams('taskState') ?? null;
  }

  jumpFunction(id: string) {
    // False tells the caller that the page has stayed where it was.
    if (id !== '1') return false;
    this.state.currentPageId = id;
    this.update();
    return true;
  }

  /** The page, as the tab of this function sees it. */
  homeOf(tab: string): DeviceHome {
    const { state } = this;
    const { macId, macName, taskNo, taskState } = state;
    return {
      macId,
      macName,
      taskNo,
      taskState,
      // A getter, because the tab can change after this object is made; the fields above are
      // copied once.
      get currentPageId() {
        return state.currentPageId;
      },
      jumpFunction: (id) => this.jumpFunction(id),
      setActions: (view) => {
        // Kept under the tab's own id, so a hidden tab cannot replace the actions of the one that
        // shows.
        state.actions.set(tab, view);
        this.update();
      },
    };
  }
}
