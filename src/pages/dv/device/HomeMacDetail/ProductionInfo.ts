import type { ChildEntity, HomeMacDetailEntity, TaskEntity } from '@/entity/device/HomeMacDetailEntity';
import { ProductionInfoSortEntity } from '@/entity/device/ProductionInfoSortEntity';
import type { TempState } from '@/entity/device/TempState';

type Saved = ProductionInfoSortEntity[] | null;

/** The rows that show until the user decides. The servers write the brackets now full-width, now plain. */
const shownAtFirst = new Set([
  '计划单号',
  '订单编号',
  '完成数量/任务数量',
  '合格/次品/报工（当班）',
  '合格/次品/报工（累计）',
  '合格/次品/报工(累计)',
  '合格/次品/报工(当班)',
  '产品编号',
  '产品名称',
  '模具编号',
  '模具名称',
  '单模产量(标准/实际)',
  '任务开工时间',
  '实际开工时间',
  '任务备注',
  '目前合模数',
  '切单人',
  '产品重量',
  '型号规格',
  '客户名称',
  '材料名称',
  '材料编号',
  '色粉名称',
  '色粉编号',
  '产品备注',
  '计划备注',
  '任务数量',
  '工序类型',
  '工序编号',
  '工序名称',
  '程序名称',
  '采集/次品/报工（当班）',
  '采集/次品/报工（累计）',
  '采集/次品/报工(累计)',
  '采集/次品/报工(当班)',
]);
const neverShown = '程序编号';
/** How many rows show before the group is unfolded. */
const unfolded = 12;

const isVisible = (id: string | null, saved: Saved) =>
  saved?.find((entry) => entry.id === id)?.visible ?? shownAtFirst.has(id ?? '');

const groupOf = ({ groups }: TaskEntity) => groups?.find(({ titleId }) => titleId === '生产信息');

/** The rows in the user's order; one that the user has not placed stays beside its neighbour in the server's order. */
export function sortProductionInfo(rows: ChildEntity[], saved: Saved) {
  if (!saved?.length) return rows;
  const rest = [...rows];
  const sorted: ChildEntity[] = [];
  for (const { id } of saved) {
    const at = rest.findIndex((row) => row.id === id);
    if (at >= 0) sorted.push(...rest.splice(at, 1));
  }
  const isPlaced = (row: ChildEntity) => sorted.includes(row);
  for (const row of rest) {
    const at = rows.indexOf(row);
    const previous = rows.slice(0, at).findLast(isPlaced);
    const next = rows.slice(at).find(isPlaced);
    const place = previous ? sorted.indexOf(previous) + 1 : next ? sorted.indexOf(next) : sorted.length;
    sorted.splice(place, 0, row);
  }
  return sorted;
}

function rowsOf(task: TaskEntity, saved: Saved) {
  const { childs, hideChilds } = groupOf(task) ?? {};
  return sortProductionInfo([...(childs ?? []), ...(hideChilds ?? [])], saved).filter(({ id }) => id !== neverShown);
}

/** The rows of all tasks, each once, for the user to arrange. */
export function listProductionInfo(detail: HomeMacDetailEntity | null, saved: Saved) {
  const entries = new Map<string | null, ProductionInfoSortEntity>();
  for (const { id, title } of detail?.tasks?.flatMap((task) => rowsOf(task, saved)) ?? []) {
    if (!entries.has(id)) entries.set(id, { id, name: title, visible: isVisible(id, saved) });
  }
  return [...entries.values()];
}

/** Gives every task its pictures, and the rows that the user wants to see, in the user's order. */
export function arrangeProductionInfo(detail: HomeMacDetailEntity | null, saved: Saved) {
  for (const task of detail?.tasks ?? []) {
    const keys = task.allProductPic ? task.allProductPic.split(',') : [task.productPicUrl ?? ''];
    task.productPics = keys.map((imgKey) => ({ type: 'oss', imgKey }));
    const group = groupOf(task);
    if (!group) continue;
    const rows = rowsOf(task, saved).filter(({ id }) => isVisible(id, saved));
    group.showChilds = rows.slice(0, unfolded);
    group.moreChilds = rows.slice(unfolded);
  }
}

/** Finds the mould and the product in production among the rows that lead to them. */
export function findMouldAndProduct(snapshot: TempState) {
  Object.assign(snapshot, { mouldId: null, mouldName: null, productId: null });
  for (const { groups } of snapshot.detail?.tasks ?? []) {
    if (!groups?.length) return;
    for (const { childs } of groups) {
      if (!childs?.length) return;
      for (const { linkType, relativeId, value } of childs) {
        if (!relativeId) continue;
        if (linkType === '1') Object.assign(snapshot, { mouldId: relativeId, mouldName: value });
        if (linkType === '0') snapshot.productId = relativeId;
      }
    }
  }
}
