import type { ComponentChild } from 'preact';
import type { HomeMacDetailEntity } from '@/entity/device/HomeMacDetailEntity';
import type { ApiResponse } from '@/network/ApiResponse';

/** What a tab knows of the machine's page around it; given to the tab's controller as the second argument of its constructor. */
export interface MachinePage {
  readonly machineId: string | null;
  /** None until the machine's detail has said it, where a link names only the id. */
  readonly machineName: string | null;
  learnName(machineName: string | null | undefined): void;
  /** The task that was scanned, when the page was opened for one. */
  readonly taskNo: string | null;
  /** Under which the phone keeps what the machine's detail showed last. */
  readonly detailKey: string;
  /** The machine's detail, once: the page asks for it before it is drawn. */
  takeDetail(): Promise<ApiResponse<HomeMacDetailEntity[]>> | undefined;
  /** The tab that shows, one of `MachineTab`. */
  readonly currentPageId: string;
  /** Shows the tab of another function, at a place that it knows; false when the user has none. */
  jumpFunction(id: string, place?: string): boolean;
  /** Calls back whenever another tab leads to this one. */
  onJump(callback: (place?: string) => void): void;
  /** What the head bar shows on its right as long as this tab shows. Call it again when that has changed. */
  setActions(view: ComponentChild): void;
}
