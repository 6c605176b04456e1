import { type Call, get, Page } from '../area';
import { mouldName } from '../store/catalogue';
import { day, toMinute } from '../store/Clock';
import { dice } from '../store/dice';
import { entryNames, repairs } from '../store/repairs';
import { taskRow } from './task';

const defects = ['飞边', '缩水', '缺料', '划伤', '色差'];

/** The tasks that have made the product, the latest first. */
const doneWith = ({ plant, params }: Call) =>
  plant.tasks
    .filter(({ product, state }) => state === '3' && product.id === params.productId)
    .sort((a, b) => b.endedAt - a.endedAt);

/** What of a task had to be thrown away. */
function defectsOf(task: ReturnType<typeof doneWith>[number], call: Call) {
  const { defectiveQty } = taskRow(task, call);
  const { pick } = dice(task.no, 'defects');
  const first = Math.ceil(defectiveQty / 2);
  return [
    { defective: pick(defects.slice(0, 3)), defectiveNum: first },
    { defective: pick(defects.slice(3)), defectiveNum: defectiveQty - first },
  ];
}

export default [
  get('v2/GET/getQualityListByProductId', (call) => {
    const rows = doneWith(call).flatMap((task) => defectsOf(task, call).map((defect, n) => ({ task, defect, n })));
    const page = new Page(rows, call.need('page'));
    const shown = page.data as typeof rows;
    return {
      currentPage: page.currentPage,
      generalPage: page.generalPage,
      dataArray: shown.map(({ task, n }) => ({
        rejectsId: `${task.no}-${n}`,
        productName: task.product.name,
        machineName: task.machine.name,
        entryPerson: task.operator.name,
        entryTime: toMinute(task.endedAt),
      })),
      rejectsList: shown.map(({ defect }) => ({
        rejectsReason: defect.defective,
        rejectsNumber: String(defect.defectiveNum),
      })),
    };
  }),
  get('moldFix/v2/GET/getFinishedMoldFixList', (call) => {
    const { store, plant, params } = call;
    const mould = plant.moulds.find(({ id }) => id === params.moldId);
    const ended = repairs(store).orders.filter(
      ({ of, state, object }) => of === 'mold' && state === 'ended' && object.id === mould?.id,
    );
    const rows = ended.map(({ id, no, object, applicant, process, written }) => ({
      recordId: id,
      moldName: mould && mouldName(mould),
      number: no,
      picUrl: object.pictures[0],
      allMoldPic: object.pictures.join(),
      faultObject: entryNames('mold', '0', written.fixObjId),
      questionType: entryNames('mold', '1', written.questionTypeId),
      faultPhenomenon: written.faultPhenomenon,
      applyMan: applicant.name,
      processAtCreationTime: process,
    }));
    return new Page(rows, call.need('pageIndex'));
  }),
  get('v1/GET/listProductDefectiveByProduct', (call) => {
    const rows = doneWith(call).map((task) => ({
      unqualifiedId: `UQ${task.no}`,
      productName: task.product.name,
      productNum: task.product.no,
      productPic: task.product.pictures[0],
      machineName: task.machine.name,
      defectiveDetail: defectsOf(task, call),
      createUserName: task.operator.name,
      createTime: toMinute(task.endedAt + day / 24),
      unqualifiedTypeDesc: '制程不合格',
      isRevoke: 0,
    }));
    return new Page(rows, call.need('page'));
  }),
];
