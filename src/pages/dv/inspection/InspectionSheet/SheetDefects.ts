import { DvToast } from '@/core_kit/DvToast';
import type { InspectionSheetEntity } from '@/entity/inspection/InspectionSheetEntity';
import type { RequestOptions } from '@/network/Api';
import { InspectionApi } from '@/network/api/InspectionApi';
import { mayBeDone } from '@/network/ApiResponse';
import { catchUp } from '@/page_kit/action/Action';
import type { SavingPage } from '@/page_kit/form/AutoSave';
import { chooseReason } from '@/page_kit/form/chooseReason';
import { S } from '@/resources/S';
import { type Line, lines, type LinesRow } from '@/ui_kit/DvForm/DvFormEntity';

interface Defect extends Line {
  /** What the server calls it, once it knows of it. */
  recordId?: string | null;
  /** It was sent without an answer: the server may know of it. */
  isLost?: boolean;
}

/** What was wrong with the pieces of a sheet. Each line saves itself as soon as it has a reason. */
export class SheetDefects {
  private checkId = '';
  readonly row: LinesRow<Defect>;

  constructor(
    private readonly page: SavingPage,
    /** The server knows of a change. */
    private readonly onSaved: () => void,
  ) {
    const chooseOne = chooseReason(page);
    const { the_same_reason_hint: repeated } = S.loaded;
    this.row = lines<Defect>(S.loaded.bad_reason, {
      max: 9999,
      repeated,
      choose: async ({ id }) => {
        const reason = await chooseOne();
        return reason && reason.id === id ? void DvToast.showNormal(repeated) : reason;
      },
      onLineChange: (defect) => {
        if (defect.id) page.autoSave.soon(defect, this.save);
      },
      mayRemove: (defect) => this.remove(defect),
    });
  }

  /** Lines that are not saved yet stay as they are. */
  show(checkId: string, defects: NonNullable<InspectionSheetEntity['defectiveRecordList']>) {
    this.checkId = checkId;
    const before = this.row.value;
    const all = defects.map(({ defectiveRecordId: recordId, defectiveReasonId: id, defectiveReasonName: name, defectiveNum }) => {
      // The server may know of a new line before it has said so.
      const line = before.find((one) => (one.recordId ? one.recordId === recordId : one.id === id));
      if (line && this.page.autoSave.has(line)) return Object.assign(line, { recordId });
      return Object.assign(line ?? {}, { recordId, id, name, quantity: String(defectiveNum ?? 1) });
    });
    this.row.value = [...all, ...before.filter((line) => !line.recordId)];
  }

  private readonly save = async (defect: Defect, options?: RequestOptions) => {
    if (!this.row.value.includes(defect)) return undefined; // removed before it could be saved
    if (defect.isLost) {
      const sheet = await InspectionApi.getInspectionDetails(this.checkId).send(options);
      if (sheet.code !== '1') return sheet;
      this.show(this.checkId, sheet.data?.defectiveRecordList ?? []);
    }
    const { id, quantity } = defect;
    const form = { recordId: this.checkId, defectiveReasonId: id, defectiveNum: quantity };
    const response = await InspectionApi.saveDefect(form, defect.recordId).send(options);
    defect.isLost = response.code !== '1' && !defect.recordId;
    if (response.code !== '1') return response;
    defect.recordId ??= response.data?.defectiveRecordId;
    this.page.route.outcome = true;
    this.onSaved();
    return response;
  };

  private async remove(defect: Defect) {
    await this.page.autoSave.settled(defect); // it may be on its way
    if (!defect.recordId) return true;
    const response = await this.page.send(InspectionApi.delInspectionProduceDefective(defect.recordId));
    if (mayBeDone(response)) this.onSaved();
    if (response.code !== '1') catchUp(this.page); // the sheet shows whether the line is gone
    return response.code === '1';
  }
}
