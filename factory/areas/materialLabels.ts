import { type Call, get, post, refuse } from '../area';
import { type Label, labels } from '../store/materials';

/** The label that a scan is about; nothing for one that nobody has entered yet. */
export const scanned = ({ store, params }: Pick<Call, 'store' | 'params'>) => {
  const { id, page, scanningContent } = params;
  const isPrinted = Boolean(id);
  const found = labels(store).find((label) =>
    isPrinted ? label.id === id && String(label.page) === page : !label.id && label.code === scanningContent,
  );
  return found ?? (isPrinted ? refuse('物料标签不存在') : undefined);
};

const rowOf = ({ id, page, pages, code, material, batch, amount, ...rest }: Label) => ({
  materialLabelId: id,
  materialId: material.id,
  materialName: material.name,
  materialNo: material.no,
  labelCode: code,
  page,
  pageAll: pages,
  isSystem: id ? '0' : '1',
  batchNo: batch,
  amount,
  pageAmount: amount,
  scanContent: id ? '' : code,
  spec: rest.spec,
  unit: rest.unit,
  supplier: rest.supplier,
  remark: rest.remark,
});

export default [
  get('v1/{imm,cnc,assembly}/GET/scanLabel', (call) => {
    const label = scanned(call);
    return label && rowOf(label);
  }),
  get('v1/{imm,cnc,assembly}/GET/getLabelInfo', (call) => {
    call.need('scanningContent');
    const label = scanned(call);
    return label && rowOf(label);
  }),
  /** A supplier's label: what is known of it, or has to be corrected. */
  post('v1/{imm,cnc,assembly}/POST/addMaterialLabelForNotSystem', (call) => {
    const { store, need, params } = call;
    const { materialId, materialName = '', materialNo = '', unit = '', remark = '', batchNo = '', supplier = '' } = params;
    const label: Label = {
      code: need('scanningContent'),
      material: { id: materialId!, name: materialName, no: materialNo },
      spec: '25kg/袋',
      unit,
      batch: batchNo,
      supplier,
      amount: need('amount'),
      remark,
    };
    const before = scanned(call);
    if (before) Object.assign(before, label);
    else labels(store).push(label);
    return label.spec;
  }),
];
