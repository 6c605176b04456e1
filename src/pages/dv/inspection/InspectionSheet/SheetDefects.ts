import { DvToast } from '@/core_kit/DvToast';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { InspectionSheetEntity } from '@/entity/inspection/InspectionSheetEntity';
import { QualityCheckApi } from '@/network/api/QualityCheckApi';
import { AutoSave } from '@/page_kit/form/AutoSave';
import { chooseReason } from '@/pages/dv/defect/chooseReason';
import { S } from '@/resources/S';
import { type Line, lines, type LinesRow } from '@/ui_kit/DvForm/DvFormEntity';

interface Defect extends Line {
  /** What the server calls it, once it knows of it. */
  recordId?: string | null;
}

/** What was wrong with the pieces of a sheet. Each line saves itself as soon as it has a reason. */
export class SheetDefects {
  private checkId = '';
  private readonly autoSave = new AutoSave<Defect>((defect) => this.save(defect));
  readonly row: LinesRow<Defect>;

  constructor(private readonly page: DvPageController) {
    const ask = chooseReason(page);
    this.row = lines<Defect>(S.loaded.bad_reason, {
      max: 9999,
      choose: async () => {
        const reason = await ask();
        const isThere = reason && this.row.value.some(({ id }) => id === reason.id);
        if (isThere) DvToast.showNormal(S.loaded.the_same_reason_hint);
        return isThere ? undefined : reason;
      },
      onLineChange: (defect) => defect.id && this.autoSave.soon(defect),
      mayRemove: (defect) => this.remove(defect),
      write: () => ({}),
    });
  }

  show(checkId: string, defects: NonNullable<InspectionSheetEntity['defectiveRecordList']>) {
    this.checkId = checkId;
    const known = new Map(this.row.value.map((line) => [line.recordId, line]));
    const unsaved = this.row.value.filter(({ recordId }) => !recordId);
    const all = defects.map(({ defectiveRecordId, defectiveReasonId, defectiveReasonName, defectiveNum }) => {
      const before = known.get(defectiveRecordId);
      const now = {
        id: defectiveReasonId,
        name: defectiveReasonName,
        quantity: defectiveNum ?? '1',
        recordId: defectiveRecordId,
      };
      return before ?? now;
    });
    this.row.value = [...all, ...unsaved];
  }

  private async save(defect: Defect) {
    const form = { recordId: this.checkId, defectiveReasonId: defect.id, defectiveNum: defect.quantity };
    const response = await QualityCheckApi.saveDefect(form, defect.recordId).send();
    defect.recordId ??= response.data?.defectiveRecordId;
    this.page.route.outcome = true;
    return response;
  }

  private async remove(defect: Defect) {
    await this.autoSave.now(); // it may be on its way
    if (!defect.recordId) return true;
    return (await this.page.send(QualityCheckApi.delInspectionProduceDefective(defect.recordId))).code === '1';
  }

  settle = () => this.autoSave.now();
}
