import type { SystemType } from '@/account/AccountUtils';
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
  title?: string;
  isSingleChoose?: boolean;
  /** Leaves out what is no monitored machine. */
  isOnlyChooseMonitor?: boolean;
  /** Leaves out the monitored machines. */
  isOnlyChooseOther?: boolean;
  /** Marks the machines that are under repair. */
  isShowUnderRepair?: boolean;
  /** Offers to choose all monitored machines at once. */
  isShowMonitorAllSelectBtn?: boolean;
  /** The mould, procedure or work centre that they are for: what goes with it comes first. */
  relDataId?: string | null;
  /** The process route that assembly lines are for. */
  relRouteId?: string | null;
  /** Those that are chosen already. */
  chosenData?: ChosenDevice[];
  /** Those that are not offered. */
  ignoreData?: ChosenDevice[];
  /** A repair can scan its machine; a backup of parameters takes machines of one kind only. */
  forWho?: 'fix' | 'submitCurrentWork';
  /** The account's own, unless given. */
  systemType?: SystemType;
  /** Offers only moulding machines that are connected in this way. */
  onlyChooseSameConnectWay?: string | null;
}
export interface ChosenDevice {
  id: string | null;
  name: string | null;
  machineSN?: string | null;
  underRepair?: boolean | null;
  underMaintain?: boolean | null;
  isMonitor?: boolean;
  /** Known of moulding machines, … */
  connectWay?: string | null;
  /** … and so is this: "Sigmatek" for those with such a controller, else empty. */
  deviceType?: string;
}
/** The chosen machines, one or several. Unless told otherwise, one monitored machine is chosen. */
export const goChooseDevicePage = (args: ChooseDeviceArgs = {}) =>
  Navigator.push('/ChooseDevice', { isOnlyChooseMonitor: true, ...args }) as Promise<ChosenDevice[] | undefined>;
