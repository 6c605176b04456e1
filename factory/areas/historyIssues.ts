/*
 * Looks up what went wrong earlier with a product or a mould. Each handler narrows records of the
 * store to the product or mould asked for, shapes them into rows and answers with one page of
 * them.
 */
import { type Call, get, Page } from '../area';
import { mouldName } from '../store/catalogue';
import { entryNames, repairs } from '../store/repairs';
import { unqualified } from '../store/unqualified';
import { entriesOf, pageOf } from './defects';
import { rowOf } from './unqualified';

/** The tasks that have made the product, the latest first. */
const doneWith = ({ plant, params }: Call) =>
  plant.tasks
    .filter(({ product, state }) => state === '3' && product.id === params.productId)
    .sort((a, b) => b.endedAt! - a.endedAt!);

export default [
  get('v2/GET/getQualityListByProductId', (call) => {
    // Tasks are matched as objects, not by id. The set only tells which belong, so the rows keep
    // the order of `entriesOf`, not the one `doneWith` sorts by.
    const tasks = new Set(doneWith(call));
    const entries = entriesOf(call).filter(({ task }) => tasks.has(task));
    return pageOf(entries, call);
  }),
  get('moldFix/v2/GET/getFinishedMoldFixList', (call) => {
    const { store, plant, params } = call;
    // An unknown id leaves this undefined, and `mould?.id` then matches no order that has an
    // object id.
    const mould = plant.moulds.find(({ id }) => id === params.moldId);
    const ended = repairs(store).orders.filter(
      ({ target, state, object }) => target === 'mold' && state === 'ended' && object.id === mould?.id,
    );
    // `object` still carries the pictures, while the name is built from the mould itself.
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
    // Tasks still running count here too, unlike in the list of defects, which takes tasks in
    // state "3".
    const records = unqualified(call.store).filter(({ task }) => task.product.id === call.params.productId);
    const rows = records.map((record) => rowOf(record, call));
    return new Page(rows, call.need('page'));
  }),
];
