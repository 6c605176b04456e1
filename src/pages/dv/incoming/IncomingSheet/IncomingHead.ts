/*
 * Manages the overall conclusion of an incoming inspection: the verdict, the numbers of the sample
 * and the unit they are counted in. SheetHead does the common work, and this class supplies the
 * requests that save, the right to decide and the fields that count. The unit comes from the sheet
 * when one is stored there; otherwise one is proposed from the units of the material. Whether the
 * sample is counted at all depends on the mode and on spotCheck.
 */
import { AccountUtils } from '@/account/AccountUtils';
import type { SaidOfSheet } from '@/entity/check/JudgedSheet';
import type { IncomingDetailEntity } from '@/entity/incoming/IncomingEntities';
import type { RequestOptions } from '@/network/Api';
import { IncomingApi } from '@/network/api/IncomingApi';
import { MaterialBindApi } from '@/network/api/MaterialBindApi';
import { SheetHead } from '@/page_kit/conclusion/SheetHead';
import { choose } from '@/page_kit/form/choose';
import { S } from '@/resources/S';
import { choiceOf, select, suggest } from '@/ui_kit/DvForm/DvFormEntity';
import { DvFormUtil } from '@/ui_kit/DvForm/DvFormUtil';
import { mayChange } from './incomingCheck';

/** What is said of a whole delivery: also what the pieces of its sample are counted in. */
export class IncomingHead extends SheetHead<IncomingDetailEntity> {
  protected readonly passes = { 合格: true, 不合格: false };
  private readonly unit = select(
    S.loaded.inspection_unit,
    choose.entry(() => this.getUnits()),
    {
      required: true,
      // In the mode of isImmMode the sample is counted but the unit is left out all the same.
      // Elsewhere the field appears only when spotCheck is '1'.
      absent: () => AccountUtils.isImmMode() || !this.isCounted,
      onChange: this.saveSoon,
    },
  );

  protected tell(said: SaidOfSheet) {
    // What was said is spread first, so that the lines below can replace a null conclusion or
    // remark with an empty text. A unit that was not chosen is sent as null.
    return IncomingApi.saveMaterialCheckConclusions(this.page.checkId, {
      ...said,
      conclusionId: said.conclusionId ?? '',
      remarks: said.remarks ?? '',
      inspectionUnit: this.unit.value?.name ?? null,
    });
  }
  protected tellCustom(itemId: string | null, conclusionId: string) {
    return IncomingApi.saveMaterialCustomResult({ itemId, conclusionId, recordId: this.page.checkId });
  }
  protected mayDecide() {
    return mayChange(this.page.checkId, 'record');
  }

  protected get isCounted() {
    // Outside the mode of isImmMode this is false until a sheet has been taken in.
    return AccountUtils.isImmMode() || this.sheet?.spotCheck === '1';
  }
  protected get counts() {
    return [this.unit, this.inspected, this.good, this.bad];
  }
  /** While the number is typed anew, nothing follows from it. */
  protected override badBeside(good: string | null) {
    // An emptied field keeps the number of bad pieces as it stands, and only a typed number lets
    // the inherited rule work it out.
    return good ? super.badBeside(good) : this.bad.value;
  }

  protected override take(sheet: IncomingDetailEntity) {
    // Marks the verdicts that have a typeValue as 'hex'. It works on copies, because the page
    // keeps the same sheet and should not find its list altered.
    const verdicts = sheet.optionalConclusion?.map((verdict) => ({ ...verdict, bgType: verdict.typeValue && 'hex' }));
    super.take({ ...sheet, optionalConclusion: verdicts ?? null });
  }
  protected override fill(sheet: IncomingDetailEntity) {
    super.fill(sheet);
    // A stored unit goes before anything in the field. A proposal is made only when the field is
    // empty and also shown, and it is not waited for, so the rest of the sheet appears at once.
    if (sheet.inspectionUnit) this.unit.value = choiceOf(sheet.inspectionUnit);
    else if (!this.unit.value && this.isCounted && !AccountUtils.isImmMode()) void this.proposeUnit();
  }
  private async proposeUnit() {
    // Asked without loading sign or error message, as the user did not start this request.
    const { data } = await this.getUnits({ showLoading: false, showErrorMsg: false });
    // The field is read again after the wait: a unit chosen while the request was running wins
    // over the proposal. Without any unit the suggestion is null.
    suggest(this.unit, this.unit.value ?? data?.[0] ?? null);
    this.page.update();
  }
  /** What the material is used and kept in. */
  private async getUnits(options?: RequestOptions) {
    // Needs a sheet that has been taken in. Both the choice by the user and the proposal come
    // after that.
    const { materialNo, materialId } = this.sheet!;
    const { data, ...response } = await this.page.send(MaterialBindApi.findMaterialList(materialNo), options);
    // The search goes by number, so several materials may come back; the one with the id of the
    // sheet is preferred, the first one is the fallback.
    const material = data?.find(({ id }) => id === materialId) ?? data?.[0];
    // The dosage unit stands first and is thus the one proposed. Where choiceOf gives nothing, the
    // empty array makes the entry vanish: if only the second yields a choice, the list has one
    // entry.
    return { ...response, data: [material?.dosageUnit, material?.unit].flatMap((unit) => choiceOf(unit) ?? []) };
  }

  /** Says what is missing before the inspection can end, if anything. */
  isComplete() {
    return DvFormUtil.isComplete(this.page, this.counts);
  }
}
