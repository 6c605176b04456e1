import type { SystemType } from '@/account/AccountUtils';
import { Navigator } from '@/core_kit/pages/Navigator';
import type { MoldEntity } from '@/entity/choose/MoldEntity';
import type { OrganizeEntity } from '@/entity/choose/OrganizeEntity';
import type { ProcedureEntity } from '@/entity/choose/ProcedureEntity';
import type { ProductEntity } from '@/entity/choose/ProductEntity';
import type { SparePartEntity } from '@/entity/choose/SparePartEntity';
import type { CoproductionTaskEntity } from '@/entity/task/CoproductionTaskEntity';
import type { TaskModel } from '@/entity/task/TaskModel';

/** What the people are chosen for: it decides who is offered. */
export type ChooseMode =
  | 'FIX_MOLD'
  | 'FIX_DEVICE'
  | 'FIX_MOLD_CONFIRM'
  | 'FIX_DEVICE_CONFIRM'
  | 'FIX_MOLD_ALLOCATION'
  | 'FIX_DEVICE_ALLOCATION'
  | 'REPORT_WORK'
  | 'REPORT_CNC_WORK'
  | 'MAINTENANCE_DEVICE'
  | 'MAINTENANCE_MOLD'
  | 'UNQUALIFIED'
  | 'CALL'
  | 'UNQUALIFIED_EXECUTOR'
  | 'CALL_EXECUTOR'
  | 'TEXT_MOLD_EXECUTOR'
  | 'MAC_MAINTENANCER'
  | 'MOLD_MAINTENANCER'
  | 'QUALITY_CHECK_EXECUTOR'
  | 'INCOMING_CHECK_EXECUTOR'
  | 'MOLD_ALLOCATION';

export interface ChooseUserArgs {
  chooseMode: ChooseMode;
  title: string;
  isSingleChoose?: boolean;
  /** The record that the people are chosen for. */
  id?: string | null;
  businessType?: string;
  /** The kind of repair. */
  progressType?: string;
  /** Those who are chosen already, joined by commas. */
  chosenDataIds?: string | null;
  chosenDataNames?: string | null;
  /** They come first in the list. */
  ifChooseOnTop?: boolean;
  /** Nobody is no answer, … */
  emptyChooseNeedHint?: boolean;
  /** … and this says so. */
  emptyChooseHint?: string;
  /** Offers to choose nobody. */
  addNoneOption?: boolean;
  /** The name of who should do the repair. */
  recommendFixPerson?: string | null;
  /** When the repair should be done: a proposal for the time that goes with the person. */
  expectTime?: string | null;
}
/** The chosen people, joined by commas; null for nobody. */
export interface ChooseUserReturnData {
  ids: string | null;
  names: string | null;
  /** When the repair should be done, as in 2024-03-05 08:30; only those who allocate repairs are asked. */
  time?: string;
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
  /** The mould, procedure, work centre or program that they are for: what goes with it comes first. */
  relDataId?: string | null;
  /** The process route that assembly lines are for. */
  relRouteId?: string | null;
  /** Those that are chosen already. */
  chosenData?: ChosenDevice[];
  /** Those that are not offered. */
  ignoreData?: ChosenDevice[];
  /**
   * A repair can scan its machine; a backup of parameters takes machines of one kind only; a program is sent to the machine at once, and
   * nothing is given back.
   */
  forWho?: 'fix' | 'submitCurrentWork' | 'programDistribute';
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

/** What is known of something chosen before: only the id counts. */
type Known = Pick<ProductEntity, 'id' | 'name'>;

export interface ChooseMoldArgs {
  title?: string;
  isSingleChoose?: boolean;
  /** Marks the moulds that are under repair or in production. */
  isShowUnderRepair?: boolean;
  /** Shows what the plant itself says of a mould. */
  isShowCustomStatus?: boolean;
  /** The product that one mould is for: what makes it comes first. */
  relProductId?: string | null;
  chosenData?: Known[];
  /** Those that are not offered. */
  ignoreData?: Known[];
  /** Offers to choose all moulds of a group at once. */
  isShowAllSelectBtn?: boolean;
}
/** What is chosen by its code has id, name and number alone. */
export type ChosenMold = Known & Partial<MoldEntity>;
export const goChooseMoldPage = (args: ChooseMoldArgs = {}) =>
  Navigator.push('/ChooseMold', args) as Promise<ChosenMold[] | undefined>;

export interface ChooseActiveMoldArgs {
  title?: string;
  /** The machine whose tasks the moulds belong to. */
  machineId: string | null;
}
export const goChooseActiveMoldPage = (args: ChooseActiveMoldArgs) =>
  Navigator.push('/ChooseActiveMold', args) as Promise<ChosenMold | undefined>;

export interface ChooseProductArgs {
  title?: string;
  chosenData?: Known[];
  ignoreData?: Known[];
  /** More are refused, … */
  maxChosenCount?: number;
  /** … and this says so. */
  overMaxChosenHint?: string;
  /** Offers only what this mould makes. */
  mouldId?: string | null;
}
/** Several products; `goSelectProductPage` gives one. */
export const goChooseProductPage = (args: ChooseProductArgs = {}) =>
  Navigator.push('/ChooseProduct', args) as Promise<ProductEntity[] | undefined>;

export type ChooseDataType = 'user' | 'role' | 'department';
/** A kind is missing if it was not asked for, or could not be loaded: then nothing has changed in it. */
export interface ChosenOrganize {
  users?: OrganizeEntity[];
  roles?: OrganizeEntity[];
  departments?: OrganizeEntity[];
}
export interface ChooseOrganizeArgs {
  title?: string;
  /** In the order of their tabs; all three unless given. */
  dataTypes?: ChooseDataType[];
  chosenData?: Partial<Record<keyof ChosenOrganize, Known[]>>;
}
/** People, roles and departments. */
export const goChooseOrganizePage = (args: ChooseOrganizeArgs = {}) =>
  Navigator.push('/ChooseOrganizePage', args) as Promise<ChosenOrganize | undefined>;

export interface ChooseProcedureArgs {
  title?: string;
  isSingleChoose?: boolean;
  chosenData?: Known[];
  ignoreData?: Known[];
}
export const goChooseProcedurePage = (args: ChooseProcedureArgs = {}) =>
  Navigator.push('/ChooseProcedurePage', args) as Promise<ProcedureEntity[] | undefined>;

export interface ChooseSparePartsArgs {
  chosenSparePartId?: string | null;
  macOrMoldId: string | null;
  systemType: string | null;
}
export const goChooseSparePartsPage = (args: ChooseSparePartsArgs) =>
  Navigator.push('/ChooseSparePartsPage', args) as Promise<SparePartEntity | undefined>;

export interface AddressPickArgs {
  /** Offers no countries abroad. */
  isInlandOnly?: boolean;
}
/** The names of a province, a city and a district, or that of a country abroad. */
export const goAddressPickPage = (args: AddressPickArgs = {}) =>
  Navigator.push('/AddressPick', args) as Promise<string[] | undefined>;

/** What tasks are chosen for: it decides which are offered. */
export const PushType = {
  rework: 0,
  boxing: 1,
  other: 2,
  defective: 3,
  /** Material that is received as planned, or handed from one task to another. */
  material: 4,
  materialReturn: 5,
  excessMaterial: 6,
  materialBinding: 7,
  /** The same as `defective` without what was produced long ago. */
  recentDefective: 8,
} as const;
export type PushType = (typeof PushType)[keyof typeof PushType];

/** The lists that tasks are chosen from, by their state. */
export const OfferedTasks = { all: 0, waiting: 1, inProduction: 2, produced: 3 } as const;

export interface SelectTaskArgs {
  pushType: PushType;
  /** The list that shows first, among `OfferedTasks`. */
  status?: number;
  isMoreSelect?: boolean;
  /** Those that are chosen already. */
  selectTaskNos?: TaskModel[];
  /** Offers the tasks of this machine first. */
  machineId?: string | null;
  /** Offers only tasks for this product. */
  productId?: string | null;
}
/** One task, or several. */
export const goSelectTaskPage = (args: SelectTaskArgs) =>
  Navigator.push('/SelectTaskPage', args) as Promise<TaskModel[] | undefined>;

export interface SelectTransferTaskArgs {
  taskNo: string;
  /** Those that are chosen already. */
  selectedTaskNos?: string[];
}
/** Some of the tasks that come out of the same mould. */
export const goSelectTransferTaskPage = (args: SelectTransferTaskArgs) =>
  Navigator.push('/SelectTransferTaskPage', args) as Promise<CoproductionTaskEntity[] | undefined>;
