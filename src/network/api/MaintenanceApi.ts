import { AccountUtils } from '@/account/AccountUtils';
import { entity, intOrZero, text, type Field } from '@/core_kit/json/entity';
import { CheckItemDetailEntity, CheckItemEntity } from '@/entity/check/CheckItemEntity';
import { MaintenanceEntity } from '@/entity/maintenance/MaintenanceEntity';
import { MaintenancePlans } from '@/entity/maintenance/MaintenancePlanEntity';
import { MaintenanceTaskEntity } from '@/entity/maintenance/MaintenanceTaskEntity';
import type { Maintained } from '@/router/DeviceMaintainRoute';
import { Api, type RequestOptions, type Values } from '../Api';

const Created = entity({ recordId: text });
const Counts = entity({ totalWaitMaintenance: intOrZero, totalMaintenanceIng: intOrZero });
const Node = entity({ nodeId: text });

/** Operations of machines and moulds are called alike: "Object" stands for their names. */
const pathOf = (of: Maintained, operation: string, version = 'v2') =>
  `${of}Protect/${version}/${operation.replace('Object', of === 'device' ? 'Device' : 'Mold')}`;
/** The lists of machines are asked for with a form. */
const ask = <T>(of: Maintained, operation: string, reader: Field<T>, values: Values, options?: RequestOptions) =>
  of === 'device'
    ? Api.post(pathOf(of, operation), reader, { form: values, ...options })
    : Api.get(pathOf(of, operation), reader, { query: values, ...options });

const lists: Record<string, string> = { '0': 'Pre', '1': 'Ing', '2': 'End' };
/** Other areas look at a maintenance by a right of their own. */
const as = (isOverview: boolean, button = 'equipmentResumeAuditor') => (isOverview ? { headers: { button } } : {});

/** The maintenance of machines and moulds. */
export const MaintenanceApi = {
  /** `state` "0" waits, "1" has begun, "2" has ended. */
  getTasks: (of: Maintained, state: string, values: Values) =>
    ask(of, `GET/get${lists[state]!}ObjectProtectList`, MaintenanceTaskEntity[of].list as Field<MaintenanceTaskEntity[]>, {
      ...values,
      ...(of === 'device' && { ifWasted: '0' }),
    }),
  getCounts: (of: Maintained, values: Values) =>
    ask(of, `GET/get${of === 'device' ? 'Mac' : 'Mold'}MaintenanceTotalCount`, Counts, values, { showErrorMsg: of === 'mold' }),

  getRecord: (of: Maintained, protectRecordId: string | null, isOverview: boolean) =>
    Api.get(pathOf(of, 'GET/getObjectProtectDetails'), MaintenanceEntity[of] as Field<MaintenanceEntity>, {
      query: { protectRecordId },
      ...as(isOverview),
    }),
  /** What the node of its plan holds. */
  getItems: (of: Maintained, pointCheckId: string | null, isOverview: boolean) =>
    Api.get(pathOf(of, 'GET/getObjectProtectSubItems'), CheckItemEntity.list, {
      query: { pid: '0', pointCheckId },
      ...as(isOverview),
    }),
  /** The items of a group. */
  getGroup: (of: Maintained, pointCheckId: string | null, pid: string | null, isOverview: boolean) =>
    Api.get(pathOf(of, 'GET/getObjectProtectSubItems'), CheckItemEntity.list, {
      query: { pid, pointCheckId },
      ...as(isOverview, of === 'device' ? undefined : 'moldResumeAuditor'),
    }),
  getItem: (of: Maintained, itemId: string | null) =>
    Api.get(pathOf(of, 'GET/getObjectProtectItemDetails'), CheckItemDetailEntity, { query: { itemId } }),

  saveConclusion: (of: Maintained, itemId: string | null, conclusionId: string) =>
    Api.post(pathOf(of, 'POST/justSaveObjectProtectItemConclusion'), undefined, { form: { itemId, conclusionId } }),
  submitItem: (of: Maintained, form: Values) => Api.post(pathOf(of, 'POST/submitObjectProtectResult'), undefined, { form }),
  /** Who does it, when, and a remark. */
  update: (of: Maintained, form: Values) => Api.post(pathOf(of, 'POST/updateObjectProtect'), undefined, { form }),

  finish: (of: Maintained, protectRecordId: string | null) =>
    Api.post(pathOf(of, 'POST/finishObjectProtect'), undefined, { form: { protectRecordId }, showLoading: true }),
  approve: (of: Maintained, protectRecordId: string | null) =>
    Api.post(pathOf(of, of === 'device' ? 'POST/auditMaintainEndNode' : 'POST/auditMoldMaintain', 'v1'), undefined, {
      form: { protectRecordId },
      showLoading: true,
    }),
  /** Declares it void. */
  invalidate: (of: Maintained, protectRecordId: string | null, reason: string | null) =>
    Api.post(pathOf(of, of === 'device' ? 'POST/invalidMacMaintain' : 'POST/invalidMoldMaintain', 'v1'), undefined, {
      form: { protectRecordId, reason },
      showLoading: true,
    }),
  remove: (of: Maintained, recordId: string | null) =>
    Api.post(pathOf(of, 'POST/deleteObjectMaintenanceRecord'), undefined, { form: { recordId }, showLoading: true }),

  /** All plans of a workshop, for the filters of the lists. */
  getPlans: (of: Maintained, sysType?: string) =>
    Api.get(pathOf(of, 'GET/getObjectProtectPlan'), MaintenancePlans, { query: of === 'device' ? { sysType } : {} }),
  /** Those that a machine or mould can be maintained by. */
  getPlansFor: (of: Maintained, id: string | null, sysType: string) => {
    const version = of === 'device' && AccountUtils.isAssembleMode() ? 'v2' : 'v3';
    const query = of === 'device' ? { deviceId: id, sysType } : { moldId: id };
    return Api.get(pathOf(of, 'GET/getObjectProtectPlan', version), MaintenancePlans, { query });
  },
  getNodes: (of: Maintained, planId: string | null, sysType: string) =>
    Api.get(pathOf(of, 'GET/getPlanProtectNode'), Node.list, { query: { planId, sysType } }),
  add: (of: Maintained, form: Values) => Api.post(pathOf(of, 'POST/addObjectProtect'), Created, { form, showLoading: true }),
};
