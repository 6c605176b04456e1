import { AccountUtils } from '@/account/AccountUtils';
import { entity, raw, text } from '@/core_kit/json/entity';
import { ProductEntity } from '@/entity/choose/ProductEntity';
import { listOrNone } from '@/entity/fields';
import { ImmBOMChildProductEntity } from '@/entity/task/ImmBOMChildProductEntity';
import { ImmBulkEditEntity } from '@/entity/task/ImmBulkEditEntity';
import {
  CalculationTaskDateEntity,
  GetAutomaticPlanNumberEntity,
  MoldDetailEntity,
  MoldDeviceEntity,
  ProductDetailEntity,
  ProductMoldEntity,
} from '@/entity/task/TaskFormEntities';
import { Api, type Path, type Values } from '../Api';
import { producePath } from './producePath';

type Id = string | null | undefined;

const finishPath: Path = {
  imm: 'v2/GET/calculationTaskDate',
  cnc: 'nimbra_cnc_produce_task/v1/cnc/GET/calculationTaskDate',
  assembly: 'nimbra_cnc_produce_task/v2/assembly/GET/calculatePlanFinishDate',
};

/** What the forms of tasks and plans ask while they are filled in, and what they send. */
export const TaskFormApi = {
  /** `isDefault` "1" when a form opens, "0" when the user asks for a number. */
  getAutomaticPlanNumber: (isDefault: '0' | '1') =>
    Api.get(producePath('GET/getAutomaticPlanNumber'), GetAutomaticPlanNumberEntity.list, { query: { isDefault } }),
  /** The customers of a product or a mould. */
  listCustomer: ({ productId, mouldId }: { productId?: Id; mouldId?: Id }) =>
    Api.get(producePath('GET/listCustomer', 'v1'), listOrNone(entity({ customerName: text })), {
      query: { partId: productId, moldId: mouldId },
    }),
  /** When a machine can begin something new, or the work on a certain plan. */
  calculatePlanStartTime: (machineId: Id, planNo?: Id) =>
    Api.get(producePath('GET/calculatePlanStartTime'), entity({ startTime: text }), { query: { macId: machineId, planNo } }),
  /** When that would be done. What it is reckoned from differs from plant type to plant type. */
  calculationTaskDate: (start: string, query: Values) => {
    const startName = AccountUtils.getSystemType() === 'ASSEMBLY' ? 'planStartDate' : 'startTime';
    return Api.get(finishPath, CalculationTaskDateEntity, { query: { [startName]: start, ...query } });
  },

  productDetails: (productId: Id) => Api.get('v4/{type}/GET/productDetails', ProductDetailEntity, { query: { productId } }),

  // What moulding plants know of products, their parts, moulds and machines. Two are enough to see that there is not only one.
  getBOMChildProduct: (productId: Id) =>
    Api.get('v2/GET/getBOMChildProduct', listOrNone(ImmBOMChildProductEntity), { query: { productId } }),
  getMoldListOfProduct: (productId: Id) =>
    Api.get('v2/GET/getMoldListOfProduct', ProductMoldEntity.list, { query: { productId, dataLimit: '2' } }),
  getProductListOfMold: (mouldId: Id) =>
    Api.get('v3/GET/getProductListOfMold', ProductEntity.list, { query: { moldId: mouldId, dataLimit: '2' } }),
  getDeviceListOfMold: (mouldId: Id) =>
    Api.get('v2/GET/getDeviceListOfMold', MoldDeviceEntity.list, {
      query: { moldId: mouldId, dataLimit: '2' },
      showErrorMsg: false,
    }),
  /** How many pieces of a product a mould gives at a time. */
  getMoldProductOutput: (mouldId: Id, productId: Id) =>
    Api.get('v1/GET/getMoldProductOutput', text, { query: { moldId: mouldId, partId: productId } }),
  getMoldDetails: (mouldId: Id) =>
    Api.get('v2/GET/getMoldDetails', MoldDetailEntity, { query: { moldId: mouldId, isQRCode: false } }),
  /** Whether a task can be made along with it for what else comes out of the mould. */
  isSameMoldTask: ({ mouldId, productId, output }: { mouldId: Id; productId: Id; output: Id }) =>
    Api.get('v1/GET/isSameMoldTask', entity({ isSameMoldTask: raw }), {
      query: { moldId: mouldId, partId: productId, output },
    }),

  /** `needCut` "1" begins the task at once, in place of what runs on the machine. */
  addTask: (form: Values) => Api.post('v2/POST/addTask', undefined, { form, showLoading: true }),
  editTaskDetails: (form: Values) =>
    Api.post('v3/POST/editTaskDetails', undefined, { form, showLoading: true, isRepeatable: true }),

  // Several tasks are given as their numbers, joined by commas.
  getBatchTaskDetails: (taskNos: string) => Api.get('v1/GET/getBatchTaskDetails', ImmBulkEditEntity, { query: { taskNos } }),
  batchEditTaskDetails: (form: Values) =>
    Api.post('v1/POST/batchEditTaskDetails', undefined, { form, showLoading: true, isRepeatable: true }),
};
