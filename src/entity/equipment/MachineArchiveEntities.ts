import { dateOf } from '@/core_kit/dates';
import { entity, type Field, flag, listOf, named, text, textOrEmpty, type RecordOf } from '@/core_kit/json/entity';
import { CustomEntity } from '../CustomEntity';
import { choosable, onlyText } from '../fields';

/** A machine in the lists of the archive. */
export const DeviceHomeMonitorEntity = entity({
  ...choosable('machineId', 'machineName'),
  no: named('machineSN', text),
  model: named('machineType', text),
  picUrl: text,
  /** From "0", the best, to "3"; empty for a machine that is not connected. */
  signalLevel: text,
  /** In per cent. */
  signalStrength: text,
});
export type DeviceHomeMonitorEntity = RecordOf<typeof DeviceHomeMonitorEntity>;

/** All machines of the archive: those that are monitored, production lines among them, and all other devices. */
export const DeviceHomeEntity = entity({ monitor: listOf(DeviceHomeMonitorEntity), other: listOf(DeviceHomeMonitorEntity) });

/** Whether the user may add, delete and switch off monitored machines. */
export const AddPermissionEntity = entity({ havePermission: onlyText });

/** An answer to a yes or no, as forms send it. */
const yesOrNo: Field<'1' | '0' | null> = {
  read(value) {
    const answer = flag.read(value);
    return answer === null ? null : answer ? '1' : '0';
  },
  write: (value) => value,
};
/** As in 2024-03-05, whatever follows it; null where the text names no day. */
const day: Field<string | null> = {
  read(value) {
    const found = /^\d{4}-\d\d-\d\d/.exec(text.read(value) ?? '')?.[0];
    return dateOf(found) ? found! : null;
  },
  write: (value) => value,
};
const lineOf = entity(choosable('pLineId', 'pLineName'));

/** All that the archive says of a machine or another device, most of it under the names by which forms send it. Each kind has some of it. */
export const MachineRecordEntity = entity({
  machineName: text,
  machineSN: text,
  picUrl: text,
  groupId: text,
  groupName: text,
  site: text,
  workShop: text,
  supplier: text,
  supplierContact: text,
  produceDate: day,
  purchaseDate: day,
  stopSign: yesOrNo,
  comments: text,
  customVo: listOf(CustomEntity),
  /** The model, by either name. */
  machineType: text,
  deviceModel: text,

  /** What the machine itself reports wins over what was entered by hand, and nobody can change it. */
  autoSerialNumber: text,
  serialNumber: text,
  version: text,
  handVersion: text,
  showOrder: text,
  ratio: text,
  cutSheet: yesOrNo,
  /** When the box was installed that collects its data, or when the line was added. */
  insertTime: text,
  addDate: day,

  connectWay: text,
  acquisitionCode: text,
  pickCardId: text,
  isFourG: yesOrNo,
  stationCode: text,
  stationName: text,
  typeId: text,
  ip: text,
  controllerVendorId: text,
  controllerVendor: text,
  controllerTypeId: text,
  controllerType: text,
  /** Whether its parameters are configured, in the codes of moulding plants … */
  hasSetParam: text,
  /** … and of other devices in assembly plants. */
  paramsConfigStatus: text,

  staging: text,
  stagingName: text,
  processRecordType: text,
  processRecordValue: text,

  workCenterId: text,
  workCenterName: text,
  stateFountain: text,
  workJudgeInterval: text,
  statusMachineId: text,
  statusMachineName: text,

  otherEqType: text,
  isOnline: text,
  relateMachineId: text,
  relateMachineName: text,
  online: yesOrNo,
  pLineInfoVOS: listOf(lineOf),
});
export type MachineRecordEntity = RecordOf<typeof MachineRecordEntity>;

/** Who makes controllers, and which. */
export const DeviceControllerEntity = entity({
  id: named('controllerVendorId', text),
  title: named('controllerVendor', textOrEmpty),
  children: named(
    'controllerTypeData',
    listOf(entity({ id: named('controllerTypeId', text), title: named('controllerType', textOrEmpty) })),
  ),
});

export const WorkCenterListEntity = entity(choosable('workCenterId', 'workCenterName'));
/** A model that a machine can have whose data come by OPC. */
export const OpcMacTypeEntity = entity(choosable('typeId', 'typeName'));
export type OpcMacTypeEntity = RecordOf<typeof OpcMacTypeEntity>;

/** What a machine's model is chosen from: a kind of machine, a brand or a model. A model has nothing below it. */
export interface ModelEntry {
  id: string;
  name: string;
  below?: ModelEntry[];
}
function entriesOf(json: unknown): ModelEntry[] {
  if (Array.isArray(json))
    return json.map((model: { type?: unknown }) => text.read(model.type) ?? '').map((name) => ({ id: name, name }));
  return Object.entries(json ?? {}).map(([name, below]) => ({ id: name, name, below: entriesOf(below) }));
}
export const MachineModels: Field<ModelEntry[]> = { read: entriesOf, write: () => undefined };

/** A time at which a machine began to do something else. */
export const MachineUseEntity = entity({
  day: named('timeYM', text),
  timePoint: named('timeHM', text),
  event: named('type', text),
  operator: named('operationName', text),
});
export type MachineUseEntity = RecordOf<typeof MachineUseEntity>;
