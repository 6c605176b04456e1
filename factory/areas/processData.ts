import { type Call, get, refuse } from '../area';
import { day, toMinute } from '../store/Clock';
import { sheetTypeOf } from '../store/craftSheets';
import { dice } from '../store/dice';
import type { Task } from '../store/Task';
import { taskOf } from './task';

interface Subject {
  kind: string;
  id: string;
  name: string;
}

/** The documents about a machine, a mould or a product. */
function documentsOf({ kind, id, name }: Subject) {
  const titles = ['作业指导书', '工艺卡', '检验标准'].slice(0, dice('documents', id).whole(1, 3));
  return titles.map((title, n) => ({
    docId: `D${kind}${id}-${n}`,
    title: `${name} ${title}`,
    categoryName: kind,
    versionInfo: `V${n + 1}.0`,
    remarks: n ? '' : '以最新版本为准',
    author: '陈志明',
    craftDataAry: [`${title}.pdf`, `${title}附图.jpg`]
      .slice(0, n + 1)
      .map((annexName, i) => ({ annexName, attachmentAddress: '', attachFileId: `${7000 + n * 10 + i}` })),
  }));
}

const ofProduct = ({ product }: Task): Subject => ({ kind: '产品', id: product.id, name: product.name });

function moduleDocuments({ plant, params, need }: Call) {
  need('moduleCode');
  const machine = plant.machines.find(({ id }) => id === params.macId);
  const mould = plant.moulds.find(({ id }) => id === params.moldId);
  const product = plant.products.find(({ id }) => id === params.partId);
  return [
    ...(product ? documentsOf({ kind: '产品', ...product }) : []),
    ...(machine ? documentsOf({ kind: '设备', ...machine }) : []),
    ...(mould ? documentsOf({ kind: '模具', id: mould.id, name: mould.no }) : []),
  ];
}

/** What was kept of a machine's parameters while it made a task. */
function parametersOf({ no, machine, product, operator, startedAt }: Task) {
  const { whole } = dice('parameters', no);
  return Array.from({ length: whole(2, 5) }, (_, n) => ({
    backupId: `B${no}-${n}`,
    fileName: `${product.name} ${machine.name} ${n ? `第${n}次调机` : '推荐参数'}`,
    backupPerson: n ? operator.name : '',
    backupDate: toMinute(startedAt + (n * day) / 12),
    productName: product.name,
    macType: sheetTypeOf(machine),
    isImg: n === 1,
    isSystem: n === 0,
    paramTime: n ? null : toMinute(startedAt),
  }));
}

export default [
  get('v2/GET/getModuleProcessDataList', moduleDocuments),
  get('{v2,nimbra_cnc_info_manage/v1/{cnc,assembly}}/GET/getProcessDataList', (call) =>
    call.params.taskNo === '' ? refuse('任务单不存在') : documentsOf(ofProduct(taskOf(call))),
  ),
  get('v2/GET/getProcessParametersForTask', (call) => parametersOf(taskOf(call))),
];
