import { AccountUtils } from '@/account/AccountUtils';
import { entity, intOrZero, text, type Field } from '@/core_kit/json/entity';
import { CheckItemDetailEntity, CheckItemEntity } from '@/entity/check/CheckItemEntity';
import { MaintenanceEntity } from '@/entity/maintenance/MaintenanceEntity';
import { MaintenancePlans } from '@/entity/maintenance/MaintenancePlanEntity';
import { MaintenanceTaskEntity } from '@/entity/maintenance/MaintenanceTaskEntity';
import type { Target } from '@/entity/Target';
import { Api, type RequestOptions, type Values } from '../Api';

const Created = entity({ recordId: text });
const Counts = entity({ totalWaitMaintenance: intOrZero, totalMaintenanceIng: intOrZero });
const Node = entity({ nodeId: text });

/** Operations of machines and moulds are called alike: "Object" stands for their names. */
const pathOf = (target: Target, operation: string, version = 'v2') =>
  `${target}Protect/${version}/${operation.replace('Object', target === 'device' ? 'Device' : 'Mold')}`;
/** The lists of machines are asked for with a form. */
const ask = <T>(target: Target, operation: string, reader: Field<T>, values: Values, options?: RequestOptions) =>
  target === 'device'
    ? Api.post(pathOf(target, operation), reader, { form: values, onlyAsks: true, ...options })
    : Api.get(pathOf(target, operation), reader, { query: values, ...options });

const lists: Record<string, string> = { '0': 'Pre', '1': 'Ing', '2': 'End' };
/** Other areas look at a maintenance by a right of their own. */
const as = (isOverview: boolean, button = 'equipmentResumeAuditor') => (isOverview ? { headers: { button } } : {});

/** The maintenance of machines and moulds. */
export const MaintenanceApi = {
  /** `state` "0" waits, "1" has begun, "2" has ended. */
  getTasks: (target: Target, state: string, values: Values) =>
    ask(
      target,
      `GET/get${lists[state]!}ObjectProtectList`,
      MaintenanceTaskEntity[target].list as Field<MaintenanceTaskEntity[]>,
      {
        ...(target === 'device' && { ifWasted: '0' }),
        ...values,
      },
    ),
  getCounts: (target: Target, values: Values) =>
    ask(target, `GET/get${target === 'device' ? 'Mac' : 'Mold'}MaintenanceTotalCount`, Counts, values, {
      showErrorMsg: target === 'mold',
    }),

  getRecord: (target: Target, protectRecordId: string | null, isOverview: boolean) =>
    Api.get(pathOf(target, 'GET/getObjectProtectDetails'), MaintenanceEntity[target] as Field<MaintenanceEntity>, {
      query: { protectRecordId },
      ...as(isOverview),
    }),
  /** What the node of its plan holds. */
  getItems: (target: Target, pointCheckId: string | null, isOverview: boolean) =>
    Api.get(pathOf(target, 'GET/getObjectProtectSubItems'), CheckItemEntity.list, {
      query: { pid: '0', pointCheckId },
      ...as(isOverview),
    }),
  /** The items of a group. */
  getGroup: (target: Target, pointCheckId: string | null, pid: string | null, isOverview: boolean) =>
    Api.get(pathOf(target, 'GET/getObjectProtectSubItems'), CheckItemEntity.list, {
      query: { pid, pointCheckId },
      ...as(isOverview, target === 'device' ? undefined : 'moldResumeAuditor'),
    }),
  getItem: (target: Target, itemId: string | null) =>
    Api.get(pathOf(target, 'GET/getObjectProtectItemDetails'), CheckItemDetailEntity, { query: { itemId } }),

  saveConclusion: (target: Target, itemId: string | null, conclusionId: string) =>
    Api.post(pathOf(target, 'POST/justSaveObjectProtectItemConclusion'), undefined, {
      form: { itemId, conclusionId },
      isRepeatable: true,
    }),
  submitItem: (target: Target, form: Values) =>
    Api.post(pathOf(target, 'POST/submitObjectProtectResult'), undefined, { form, isRepeatable: true }),
  /** Who does it, when, and a remark. */
  update: (target: Target, form: Values) =>
    Api.post(pathOf(target, 'POST/updateObjectProtect'), undefined, { form, isRepeatable: true }),

  finish: (target: Target, protectRecordId: string | null) =>
    Api.post(pathOf(target, 'POST/finishObjectProtect'), undefined, { form: { protectRecordId }, showLoading: true }),
  approve: (target: Target, protectRecordId: string | null) =>
    Api.post(pathOf(target, target === 'device' ? 'POST/auditMaintainEndNode' : 'POST/auditMoldMaintain', 'v1'), undefined, {
      form: { protectRecordId },
      showLoading: true,
    }),
  /** Declares it void. */
  invalidate: (target: Target, protectRecordId: string | null, reason: string | null) =>
    Api.post(pathOf(target, target === 'device' ? 'POST/invalidMacMaintain' : 'POST/invalidMoldMaintain', 'v1'), undefined, {
      form: { protectRecordId, reason },
      showLoading: true,
    }),
  remove: (target: Target, recordId: string | null) =>
    Api.post(pathOf(target, 'POST/deleteObjectMaintenanceRecord'), undefined, { form: { recordId }, showLoading: true }),

  /** All plans of a workshop, for the filters of the lists. */
  getPlans: (target: Target, sysType?: string) =>
    Api.get(pathOf(target, 'GET/getObjectProtectPlan'), MaintenancePlans, { query: target === 'device' ? { sysType } : {} }),
  /** Those that a machine or mould can be maintained by. */
  getPlansFor: (target: Target, id: string | null, sysType: string) => {
    const version = target === 'device' && AccountUtils.isAssembleMode() ? 'v2' : 'v3';
    const query = target === 'device' ? { deviceId: id, sysType } : { moldId: id };
    return Api.get(pathOf(target, 'GET/getObjectProtectPlan', version), MaintenancePlans, { query });
  },
  getNodes: (target: Target, planId: string | null, sysType: string) =>
    Api.get(pathOf(target, 'GET/getPlanProtectNode'), Node.list, { query: { planId, sysType } }),
  add: (target: Target, form: Values) => Api.post(pathOf(target, 'POST/addObjectProtect'), Created, { form, showLoading: true }),
};
