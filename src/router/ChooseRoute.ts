import { Navigator } from '@/core_kit/pages/Navigator';

/** What the people are chosen for: it decides who is offered. */
export type ChooseMode = 'CALL' | 'CALL_EXECUTOR';

export interface ChooseUserArgs {
  chooseMode: ChooseMode;
  title: string;
  isSingleChoose?: boolean;
  /** The record that the people are chosen for. */
  id?: string | null;
  businessType?: string;
  /** Those who are chosen already, joined by commas. */
  chosenDataIds?: string | null;
  chosenDataNames?: string | null;
  /** They come first in the list. */
  ifChooseOnTop?: boolean;
  /** Nobody is no answer, and this says so. */
  emptyChooseHint?: string;
}
/** The chosen people, joined by commas; null for nobody. */
export interface ChooseUserReturnData {
  ids: string | null;
  names: string | null;
}
export const goChooseUserPage = (args: ChooseUserArgs) =>
  Navigator.push('/ChooseUser', args) as Promise<ChooseUserReturnData | undefined>;

export interface ChooseDeviceArgs {
  title: string;
  isSingleChoose: boolean;
  /** Leaves out what is no monitored machine. */
  isOnlyChooseMonitor: boolean;
  /** Marks the machines that are under repair. */
  isShowUnderRepair: boolean;
  /** Offers to choose all monitored machines at once. */
  isShowMonitorAllSelectBtn?: boolean;
  /** Those that are chosen already. */
  chosenData?: ChosenDevice[];
}
export interface ChosenDevice {
  id: string | null;
  name: string | null;
}
/** The chosen machines, one or several. */
export const goChooseDevicePage = (args: ChooseDeviceArgs) =>
  Navigator.push('/ChooseDevice', args) as Promise<ChosenDevice[] | undefined>;
