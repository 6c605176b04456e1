/*
 * Shows the label codes of the material in a product, step by step, and lets them be replaced when
 * the page was opened for editing. Reading turns each step into a header and one row per code, and
 * notes beside each row which binding it belongs to. A scanned label is translated by the server
 * into the code it bears in a product, while other text is taken as it is. Saving gathers the rows
 * by binding again and sends them all, changed or not.
 */
import { DvToast } from '@/core_kit/DvToast';
import { flag } from '@/core_kit/json/entity';
import type { MaterialInfoModel, ReworkedProduct } from '@/entity/rework/ReworkEntities';
import { ReworkApi } from '@/network/api/ReworkApi';
import type { Action } from '@/page_kit/action/Action';
import { codeRow } from '@/page_kit/form/codeRow';
import { FormController } from '@/page_kit/form/FormController';
import { askAbout } from '@/page_kit/material/scanLabels';
import { ScanCodeUtils } from '@/page_kit/scan/ScanCodeUtils';
import { ScanParseUtil } from '@/page_kit/scan/ScanParseUtil';
import { S } from '@/resources/S';
import { type EditRow, header, type Rows } from '@/ui_kit/DvForm/DvFormEntity';
import { productOf } from '../reworkRows';

/** The code of a label in a product, and the binding that it belongs to. */
interface Bound {
  bindingId: string;
  row: EditRow;
}
const withoutCommas = (text: string) => text.replaceAll(',', '');

/** Which material is in a product: where some was replaced, the codes of its labels are. */
export class MaterialBindingController extends FormController<ReworkedProduct & { editMode: boolean }> {
  private readonly product = productOf(this);
  /**
   * Has to stand above title and actions, which read it while the object is being built.
   */
  override readonly readOnly = !this.getArgOrParams('editMode', flag);
  readonly title = this.readOnly ? S.loaded.material_bind_info : S.loaded.edit_bind_info;
  private bound: Bound[] = [];
  form?: Rows;
  readonly actions: Action[] = this.readOnly ? [] : [{ text: S.loaded.save_label, closes: true, run: () => this.save() }];

  override onInit() {
    void this.read();
  }
  private async read() {
    const steps = await this.load(ReworkApi.getMaterialInfo(this.product));
    if (!steps) return;
    // Emptied before the rows are built, since rowsOf appends to it and numbers its keys by its
    // length; leftovers would be saved a second time.
    this.bound = [];
    // All steps are merged into one object, so keys must differ across steps. If the first step
    // has two codes they are code0 and code1, and the next step goes on with code2.
    this.form = Object.assign({}, ...steps.map((step, n) => this.rowsOf(step, n)));
    this.update();
  }

  private rowsOf({ processName, materialBindList }: MaterialInfoModel, place: number): Rows {
    const rows: Rows = { [`step${place}`]: header(processName ?? '') };
    for (const { id, materialName, materialBindCodes } of materialBindList ?? []) {
      for (const { materialOnlyCode, isUpdate } of materialBindCodes ?? []) {
        const row = this.codeOf(materialName ?? '', materialOnlyCode ?? '', isUpdate === '1');
        rows[`code${this.bound.length}`] = row;
        this.bound.push({ bindingId: id ?? '', row });
      }
    }
    return rows;
  }
  private codeOf(material: string, code: string, wasReplaced: boolean) {
    const row: EditRow = codeRow(this, material, {
      value: code,
      clearable: true,
      formatter: withoutCommas,
      scan: () => this.scan(),
      check: (now) => !now && S.loaded.mat_code_not_null,
      // The mark appears as soon as the text differs from the code that was loaded, and goes when
      // the old code is restored, unless the server had already reported a replacement. An emptied
      // row gets no mark for being empty.
      tag: () => (wasReplaced || (row.value && row.value !== code) ? S.loaded.has_replace : undefined),
    });
    return row;
  }

  /** The server knows what a label of its own is called in a product; any other code stands for itself. */
  private async scan() {
    const scanningContent = await ScanCodeUtils.scanText();
    if (scanningContent === null) return null;
    if (ScanParseUtil.isOnOther(scanningContent)) return void DvToast.showNormal(S.loaded.materialScanError);
    const label = ScanParseUtil.parseMaterialLabel(scanningContent);
    // Text that is no material label is handed back unchanged, without asking the server.
    if (!label) return scanningContent;
    const question = ReworkApi.getMaterialOnlyCode({ materialLabelId: label.id, page: label.page, scanningContent });
    const { data, refusal } = await askAbout(this, question);
    // The server's own refusal comes before the general message. An undefined answer without a
    // refusal passes in silence, unlike an empty or null one.
    if (refusal || data === '' || data === null) DvToast.showNormal(refusal ?? S.loaded.un_query_material_data_hint);
    return data;
  }

  private save() {
    return this.submit(() => {
      // Rows of one binding become one entry, in the order of first appearance: X for b1, Y for b2
      // and Z for b1 give b1 with [X, Z] and b2 with [Y].
      const bindings = new Map<string, { id: string; materialName: string; materialOnlyCode: (string | null)[] }>();
      for (const { bindingId: id, row } of this.bound) {
        const binding = bindings.get(id) ?? { id, materialName: row.title, materialOnlyCode: [] };
        binding.materialOnlyCode.push(row.value);
        bindings.set(id, binding);
      }
      return this.send(ReworkApi.updateMaterialBindingRepair(this.product, JSON.stringify([...bindings.values()])));
    });
  }
}
