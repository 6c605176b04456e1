import { type Call, get, Page } from '../area';
import { mouldName } from '../store/catalogue';
import { toMinute } from '../store/Clock';
import { entryNames, repairs } from '../store/repairs';
import { inLanguage } from '../words';
import { entriesOf, pageOf, reasonOf } from './defects';

/** The tasks that have made the product, the latest first. */
const doneWith = ({ plant, params }: Call) =>
  plant.tasks
    .filter(({ product, state }) => state === '3' && product.id === params.productId)
    .sort((a, b) => b.endedAt! - a.endedAt!);

export default [
  get('v2/GET/getQualityListByProductId', (call) => {
    const tasks = new Set(doneWith(call));
    const entries = entriesOf(call).filter(({ task }) => tasks.has(task));
    return pageOf(entries, call);
  }),
  get('moldFix/v2/GET/getFinishedMoldFixList', (call) => {
    const { store, plant, params } = call;
    const mould = plant.moulds.find(({ id }) => id === params.moldId);
    const ended = repairs(store).orders.filter(
      ({ target, state, object }) => target === 'mold' && state === 'ended' && object.id === mould?.id,
    );
    const rows = ended.map(({ id, no, object, applicant, process, written }) => ({
      recordId: id,
      moldName: mould && mouldName(mould),
      number: no,
      picUrl: object.pictures[0],
      allMoldPic: object.pictures.join(),
      faultObject: entryNames(store.names, 'mold', '0', written.fixObjId),
      questionType: entryNames(store.names, 'mold', '1', written.questionTypeId),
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
      defectiveDetail: task.defects.map((defect) => ({ defective: reasonOf(defect), defectiveNum: defect.pieces })),
      createUserName: task.operator.name,
      createTime: toMinute(task.endedAt),
      unqualifiedTypeDesc: inLanguage(call, '制程不合格'),
      isRevoke: 0,
    }));
    return new Page(rows, call.need('page'));
  }),
];
