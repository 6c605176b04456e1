import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { InspectionSheetEntity } from '@/entity/inspection/InspectionSheetEntity';
import { QualityCheckApi } from '@/network/api/QualityCheckApi';
import { AutoSave } from '@/page_kit/form/AutoSave';
import { chooseReason } from '@/page_kit/form/chooseReason';
import { S } from '@/resources/S';
import { type Line, lines, type LinesRow } from '@/ui_kit/DvForm/DvFormEntity';

interface Defect extends Line {
  /** What the server calls it, once it knows of it. */
  recordId?: string | null;
}

/** What was wrong with the pieces of a sheet. Each line saves itself as soon as it has a reason. */
export class SheetDefects {
  private checkId = '';
  private readonly unsaved = new Set<Defect>();
  private readonly autoSave = new AutoSave<Defect>((defect) => this.save(defect));
  readonly row: LinesRow<Defect>;

  constructor(
    private readonly page: DvPageController,
    /** The server knows of a change. */
    private readonly onSaved: () => void,
  ) {
    const reason = chooseReason(page);
    this.row = lines<Defect>(S.loaded.bad_reason, {
      max: 9999,
      choose: () => reason((chosen) => this.row.value.some(({ id }) => id === chosen)),
      onLineChange: (defect) => {
        if (!defect.id) return;
        this.unsaved.add(defect);
        this.autoSave.soon(defect);
      },
      mayRemove: (defect) => this.remove(defect),
      write: () => ({}),
    });
  }

  /** Lines that are not saved yet stay as they are. */
  show(checkId: string, defects: NonNullable<InspectionSheetEntity['defectiveRecordList']>) {
    this.checkId = checkId;
    const before = this.row.value;
    const all = defects.map(({ defectiveRecordId: recordId, defectiveReasonId: id, defectiveReasonName: name, defectiveNum }) => {
      // The server may know of a new line before it has said so.
      const line = before.find((one) => (one.recordId ? one.recordId === recordId : one.id === id));
      if (line && this.unsaved.has(line)) return Object.assign(line, { recordId });
      return Object.assign(line ?? {}, { recordId, id, name, quantity: defectiveNum ?? '1' });
    });
    this.row.value = [...all, ...before.filter((line) => !line.recordId)];
  }

  private async save(defect: Defect) {
    const { id, quantity } = defect;
    if (!this.row.value.includes(defect)) return undefined; // removed before it could be saved
    const form = { recordId: this.checkId, defectiveReasonId: id, defectiveNum: quantity };
    const response = await QualityCheckApi.saveDefect(form, defect.recordId).send();
    if (response.code !== '1') return response;
    defect.recordId ??= response.data?.defectiveRecordId;
    if (id === defect.id && quantity === defect.quantity) this.unsaved.delete(defect);
    this.page.route.outcome = true;
    this.onSaved();
    return response;
  }

  private async remove(defect: Defect) {
    await this.autoSave.now(); // it may be on its way
    if (!defect.recordId) return true;
    const { code } = await this.page.send(QualityCheckApi.delInspectionProduceDefective(defect.recordId));
    if (code === '1') this.onSaved();
    return code === '1';
  }

  settle = () => this.autoSave.now();
}
