import { type Call, get, Page } from '../area';
import { proceduresOf, spareParts } from '../store/catalogue';
import { day, toMinute } from '../store/Clock';
import type { Plant } from '../store/Plant';
import type { Task } from '../store/Task';
import { recordIdOf } from './task';

export const programsOf = (plant: Plant) =>
  plant.products.flatMap((product, p) =>
    proceduresOf(plant).map((procedure, n) => ({
      parent: product.id,
      procedureId: procedure.id,
      programId: `${product.id}${procedure.id}`,
      type: '0',
      name: `O${1000 + p * 10 + n} ${procedure.name}.NC`,
      lastUpdateTime: toMinute(plant.machines[0]!.clock.today - (p + n) * day),
    })),
  );

/** The program disk: a folder for each product, and in it a program for each step. Asked for one step of a product, it gives that one. */
function filesOf({ plant, params, need }: Call) {
  const folders = plant.products.map(({ id, name }) => ({ programId: id, type: '1', name }));
  const programs = programsOf(plant);
  const { partId, procedureId } = params;
  if (partId) return programs.filter((one) => one.parent === partId && one.procedureId === procedureId);
  const folder = need('programId');
  const inside = folder === '0' ? folders : programs.filter(({ parent }) => parent === folder);
  const wanted = params.searchContent ?? '';
  return wanted ? [...inside, ...(folder === '0' ? programs : [])].filter(({ name }) => name.includes(wanted)) : inside;
}

const shifts = [
  { shift: '白班', shiftColor: '#FF9F0A' },
  { shift: '夜班', shiftColor: '#5856D6' },
];

function recordRow(task: Task, n: number) {
  const { plan, product, finished, quantity, state, machine } = task;
  const reported = Math.round(finished * [0, 0.5, 1][n % 3]!);
  const defective = Math.round(reported * 0.01);
  return {
    productionRecordId: recordIdOf(task),
    taskNumber: task.no,
    macName: machine.name,
    ...shifts[n % 2],
    productionStatus: state === '3' ? '2' : state === '2' ? '1' : '0',
    productionFinishTime: toMinute(Math.min(task.endedAt, machine.clock.now())),
    productName: product.name,
    productColor: product.colour,
    planNo: plan.no,
    orderNo: plan.orderNo,
    picUrl: product.pictures[0],
    allProductPic: product.pictures.join(),
    productionQty: finished,
    taskQty: quantity,
    productionReportedQty: reported,
    recentQualifiedQty: reported - defective,
    recentInferiorQty: defective,
  };
}
/** By the code of the filter: all, reported, not reported, in part. */
const isWanted: Record<string, (row: ReturnType<typeof recordRow>) => boolean> = {
  '0': () => true,
  '1': ({ productionReportedQty, productionQty }) => productionReportedQty >= productionQty,
  '2': ({ productionReportedQty }) => productionReportedQty === 0,
  '3': ({ productionReportedQty, productionQty }) => productionReportedQty > 0 && productionReportedQty < productionQty,
};

export default [
  get('v1/GET/getSparePartChooseList', ({ store, params }) =>
    spareParts(store.plants.IMM.moulds.some(({ id }) => id === params.macOrMoldId) ? 'mould' : 'machine').map((category) => ({
      categoryId: category.id,
      categoryName: category.name,
      sparePartDetailModelList: category.parts.map(({ id, no, name, spec, unit, quantity, safe }) => ({
        id,
        spareNum: no,
        spareName: name,
        spec,
        unit,
        quantity,
        safeQuantity: safe,
      })),
    })),
  ),

  get('nimbra_cnc_info_manage/v1/cnc/GET/programDiskList', (call) => new Page(filesOf(call), call.params.pageIndex)),

  get('nimbra_cnc_produce_task/v1/{cnc,assembly}/GET/getReportProductionRecords', ({ plant, params, need }) => {
    const { machineId, taskNo } = params;
    const rows = plant.tasks
      .filter(({ state }) => state > '1')
      .filter(({ machine, no }) => (!machineId || machine.id === machineId) && (!taskNo || no === taskNo))
      .map(recordRow)
      .filter(isWanted[need('isReport')]!);
    return new Page(rows, params.pageIndex);
  }),
];
