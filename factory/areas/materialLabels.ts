/*
 * Looks up scanned material labels and enters those that came without an id. A scan is matched to
 * a stored label, which is flattened into one row with amounts worked out from its bindings.
 * Entering a label uses the same lookup, so a second entry of the same code changes the stored
 * label and adds no other.
 */
import { amountOf, type Call, get, post, refuse } from '../area';
import { boundOf } from '../store/bindings';
import { type Label, labels } from '../store/materials';
import type { Store } from '../store/Store';

/** The label that a scan is about; nothing for one that nobody has entered yet. */
export const scanned = ({ store, params }: Pick<Call, 'store' | 'params'>) => {
  const { id, page, scanningContent } = params;
  const isPrinted = Boolean(id);
  // With an id, the page has to match too, compared as text because parameters arrive as strings.
  // A bare code matches only labels without an id, so it cannot hit a printed one.
  const found = labels(store).find((label) =>
    isPrinted ? label.id === id && String(label.page) === page : !label.id && label.code === scanningContent,
  );
  return found ?? (isPrinted ? refuse('物料标签不存在') : undefined);
};

/** A label with how much of it is bound, and how much is left to bind. */
export const labelRow = (store: Store, label: Label) => {
  const bound = boundOf(store, label).amount;
  // Rounding to four places and back removes floating-point noise: 0.3 less 0.1 is
  // 0.19999999999999998, which becomes "0.2000" and then "0.2".
  return { ...rowOf(label), bindedCount: bound, bindingCount: String(Number((Number(label.amount) - Number(bound)).toFixed(4))) };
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
    return label && labelRow(call.store, label);
  }),
  get('v1/{imm,cnc,assembly}/GET/getLabelInfo', ({ store, plant, need, params }) => {
    const label = labels(store).find(({ code }) => code === need('scanningContent'));
    const binding = plant.ledger.bindings.find(({ sign }) => sign === params.bucketBindingSign);
    // Labels are compared as objects, not by code. If the named binding holds this label, its own
    // amount replaces the amount left to bind.
    const part = binding?.parts.find((one) => one.label === label);
    return label && { ...labelRow(store, label), ...(part && { bindingCount: part.amount }) };
  }),
  /** A supplier's label: what is known of it, or has to be corrected. */
  post('v1/{imm,cnc,assembly}/POST/addMaterialLabelForNotSystem', (call) => {
    const { store, plant, need, params } = call;
    const { materialId, materialName = '', materialNo = '', unit = '', remark = '', batchNo = '', supplier = '' } = params;
    const label: Label = {
      code: need('scanningContent'),
      material: { id: materialId!, name: materialName, no: materialNo },
      spec: store.names.packages.bag,
      unit,
      batch: batchNo,
      supplier,
      amount: String(amountOf(need('amount'))),
      remark,
    };
    const before = scanned(call);
    // Changing the label in place keeps the object that binding parts point to; a new object would
    // no longer equal theirs.
    if (before) Object.assign(before, label);
    else plant.ledger.labels.push(label);
    return label.spec;
  }),
];
