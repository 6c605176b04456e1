/*
 * Adds to the shared head of a sheet what an inspection has besides: a check number, a list of
 * defects, and the rule for what must be filled in before it can end. The base class drives it
 * through the overridden methods, which tell the server what was entered and take over what a
 * loaded sheet says. Whether pieces are counted depends on the plant and on the kind of
 * inspection, and decides how verdicts and missing quantities are treated.
 */
import { AccountUtils } from '@/account/AccountUtils';
import type { SaidOfSheet } from '@/entity/check/JudgedSheet';
import type { InspectionSheetEntity } from '@/entity/inspection/InspectionSheetEntity';
import { InspectionApi } from '@/network/api/InspectionApi';
import { SheetHead } from '@/page_kit/conclusion/SheetHead';
import { lookUp } from '@/page_kit/lookUp';
import { S } from '@/resources/S';
import { isAboutCraft } from '../inspectionKinds';
import { mayChange } from './inspectionCheck';
import { SheetDefects } from './SheetDefects';

/** What is said of a whole sheet: also which number it has, and what was wrong with the pieces. */
export class InspectionHead extends SheetHead<InspectionSheetEntity> {
  private readonly defects = new SheetDefects(this.page, () => this.saves++);
  private readonly number = this.typed(S.loaded.check_no, {
    buttons: [{ text: S.loaded.auto_get, onTap: () => this.getNumber() }],
  });

  protected tell(said: SaidOfSheet) {
    return InspectionApi.saveHead(this.page.checkId, said);
  }
  protected tellCustom(itemId: string | null, conclusionId: string) {
    return InspectionApi.saveInspectionCustomResult({ itemId, conclusionId, recordId: this.page.checkId });
  }
  protected mayDecide() {
    return mayChange(this.page.checkId, 'record');
  }

  protected get isCounted() {
    return AccountUtils.isImmMode() && !isAboutCraft(this.sheet?.checkType ?? null);
  }
  /**
   * Conclusion ids that settle whether the sheet passes: '1' does and '0' does not. Where pieces
   * aren't counted, no id is tied to an outcome.
   */
  protected get passes(): Record<string, boolean> {
    return this.isCounted ? { '1': true, '0': false } : {};
  }
  protected get counts() {
    // The row of defects is left out while isUncounted holds; the number closes the list either
    // way.
    const { inspected, good, bad, defects, number } = this;
    return [inspected, good, bad, ...(this.isUncounted() ? [] : [defects.row]), number];
  }

  protected override take(sheet: InspectionSheetEntity) {
    // The defects are kept apart from the fields of the head, so they are handed over here; a
    // sheet without a list shows none.
    this.defects.show(this.page.checkId, sheet.defectiveRecordList ?? []);
    super.take(sheet);
  }
  protected override fill(sheet: InspectionSheetEntity) {
    super.fill(sheet);
    this.number.value = sheet.checkNumber;
  }
  protected override get said() {
    // The number travels with what the base class saves, so it needs no request of its own.
    return { ...super.said, checkNumber: this.number.value };
  }

  private async getNumber() {
    const answer = await lookUp(this.page, InspectionApi.getCheckNumber(this.page.checkId, this.number.value));
    // Without an answer the number typed so far stays.
    if (!answer) return;
    // Set before saving is started, because said reads the value from the field.
    this.number.value = answer.data ?? '';
    this.page.update();
    this.saveSoon();
    void this.page.autoSave.now();
  }

  /** What is missing before the inspection can end, if anything. */
  get fault() {
    // Gives the first thing missing, so the order is that in which the user is told. The
    // conclusion is needed in any case, the inspected quantity only where pieces are counted, and
    // the good and bad quantities only if isUncounted doesn't hold either.
    const t = S.loaded;
    if (!this.verdict?.conclusionId) return t.conclusion_can_not_empty_hint;
    if (!this.isCounted) return undefined;
    if (!this.inspected.value) return t.inspection_quantity_cannot_be_empty;
    if (this.isUncounted()) return undefined;
    if (!this.good.value) return t.qualified_quantity_cannot_be_empty;
    return this.bad.value ? undefined : t.quantity_of_defective_products_cannot_be_empty;
  }
}
