/*
 * Reads and changes the records of machines and devices, and fetches the choices that their forms
 * offer. An `Archive` kind selects an entry in `paths`, and the plant type then selects the path
 * within it, so callers need to know neither versions nor server folders. Adding, updating and
 * deleting all spread in `atOnce`, but only updating is marked as repeatable.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { GroupEntity } from '@/entity/choose/GroupEntity';
import {
  AddPermissionEntity,
  DeviceControllerEntity,
  DeviceHomeEntity,
  MachineModels,
  MachineRecordEntity,
  MachineUseEntity,
  OpcMacTypeEntity,
  WorkCenterListEntity,
} from '@/entity/equipment/MachineArchiveEntities';
import { listOrNone } from '@/entity/fields';
import { FixListEntity } from '@/entity/repair/FixListEntity';
import { Api, type Path, type Values } from '../Api';
import { atOnce } from './atOnce';
import { infoPath } from './infoPath';

type Id = string | null;
/** Machines that are monitored, production lines among them; or all other devices. */
export type Archive = 'monitored' | 'other';

/** Each plant type has a version of its own. */
const monitored = (operation: string, imm: string, cnc: string, assembly: string): Path => ({
  imm: `${imm}/${operation}`,
  cnc: `nimbra_cnc_info_manage/${cnc}/cnc/${operation}`,
  assembly: `nimbra_cnc_info_manage/${assembly}/assembly/${operation}`,
});
/** Assembly plants have operations of their own. */
const other = (operation: string): Path => ({
  assembly: `v2/${operation.replace('Other', 'AssemblyOther')}`,
  other: `v2/${operation}`,
});

/**
 * The versions stand in the order moulding, CNC, assembly. Updating a monitored machine in a CNC
 * plant thus goes to `nimbra_cnc_info_manage/v2/cnc/POST/updateMonitorDevice`, and deleting
 * another device in an assembly plant to `v2/POST/deleteAssemblyOtherDevice`. Deleting a monitored
 * machine is one version behind the other operations in each plant type, so the numbers can't be
 * shared.
 */
const paths = {
  detail: {
    monitored: monitored('GET/getMonitorDeviceDetail', 'v3', 'v2', 'v3'),
    other: other('GET/getOtherDeviceDetail'),
  },
  add: { monitored: monitored('POST/addMonitorDevice', 'v3', 'v2', 'v3'), other: other('POST/addOtherDevices') },
  update: { monitored: monitored('POST/updateMonitorDevice', 'v3', 'v2', 'v3'), other: other('POST/updateOtherDevice') },
  delete: { monitored: monitored('POST/deleteMonitorDevice', 'v2', 'v1', 'v2'), other: other('POST/deleteOtherDevice') },
};
/**
 * The inner keys must match what `AccountUtils.getSystemType()` returns. They are typed as plain
 * strings, so the compiler won't notice a plant type that is left out; its `moduleType` would be
 * undefined.
 */
const groupsOf: Record<Archive, Record<string, string>> = {
  monitored: { IMM: 'machineList', CNC: 'cncMachineList', ASSEMBLY: 'assemblyMachineList' },
  other: { IMM: 'otherMachineList', CNC: 'cncOtherMachineList', ASSEMBLY: 'assemblyOtherMachineList' },
};

/** The archive of machines and other devices. */
export const EquipmentApi = {
  /** Whether the user may add, delete and switch off monitored machines. */
  getAddDevicePermission: () => Api.get(infoPath('GET/getAddDevicePermission'), AddPermissionEntity),
  /** All of them at once. */
  getDeviceList: (keyword = '') =>
    Api.get(monitored('GET/getDeviceList', 'v2', 'v1', 'v2'), DeviceHomeEntity, { query: { keyword } }),

  getDetail: (kind: Archive, machineId: Id) => Api.get(paths.detail[kind], MachineRecordEntity, { query: { machineId } }),
  // Not marked `isRepeatable`, unlike `update`: a second sending could add a second record.
  add: (kind: Archive, form: Values) => Api.post(paths.add[kind], undefined, { form, ...atOnce }),
  // `form` is spread after `machineId`, so a `machineId` within the form would win over the
  // argument.
  update: (kind: Archive, machineId: Id, form: Values) =>
    Api.post(paths.update[kind], undefined, { form: { machineId, ...form }, isRepeatable: true, ...atOnce }),
  delete: (kind: Archive, machineId: Id) => Api.post(paths.delete[kind], undefined, { form: { machineId }, ...atOnce }),

  // The plant type is looked up at each call, not when the module loads: for monitored machines in
  // a CNC plant `moduleType` is "cncMachineList".
  getGroups: (kind: Archive) =>
    Api.get(infoPath('GET/listGroups', 'v3', 'v3'), GroupEntity.list, {
      query: { moduleType: groupsOf[kind][AccountUtils.getSystemType()] },
    }),
  getDeviceController: () => Api.get(infoPath('GET/getController', 'v3'), DeviceControllerEntity.list),
  getModels: () => Api.get(infoPath('GET/getDeviceType'), MachineModels),
  // Both the path and the type name are fixed, whereas `getModels` goes through `infoPath`.
  getOpcModels: () => Api.get('v2/GET/getDeviceTypeForOPC', OpcMacTypeEntity.list, { query: { typeName: 'OPC' } }),
  // This goes to the assembly service whatever the account's plant type is.
  getWorkCenterList: () => Api.get('nimbra_cnc_info_manage/v1/assembly/GET/getWorkCenterList', WorkCenterListEntity.list),

  /** What a machine was used for, the latest first. */
  getMachineDetailedList: (machineId: Id, page: number) =>
    Api.get('v1/GET/getMachineDetailedList', listOrNone(MachineUseEntity), { query: { machineId, page } }),
  /** The repairs of it that have ended. */
  getMachineEndDeviceList: (machineId: Id, pageIndex: number) =>
    Api.get('v1/GET/getMachineEndDeviceList', listOrNone(FixListEntity.device), { query: { machineId, pageIndex } }),
};
