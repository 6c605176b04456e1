/*
 * Holds the verdict, counts, number, remarks and custom conclusions of a sheet, and turns them
 * into form rows. Typing asks the page's AutoSave for a save, which sends all fields of the head
 * together; custom conclusions and defects have requests of their own. What the server sends comes
 * in through expect(), which has to be called before the sheet is requested. The counter saves and
 * the pending work in AutoSave then decide how much of the answer may replace what shows.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { int } from '@/core_kit/json/entity';
import { CheckItemEntity } from '@/entity/check/CheckItemEntity';
import type { InspectionSheetEntity } from '@/entity/inspection/InspectionSheetEntity';
import type { ApiRequest, RequestOptions } from '@/network/Api';
import { QualityCheckApi } from '@/network/api/QualityCheckApi';
import type { ApiResponse } from '@/network/ApiResponse';
import { ConclusionRow } from '@/page_kit/conclusion/ConclusionRow';
import { Conclusions } from '@/page_kit/conclusion/Conclusions';
import type { SavingPage } from '@/page_kit/form/AutoSave';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { edit, own, type EditRow } from '@/ui_kit/DvForm/DvFormEntity';
import { maxInter } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { isAboutCraft } from '../inspectionKinds';
import { SheetDefects } from './SheetDefects';

/**
 * What the page lends to the head: onSaved rereads what the server holds after a custom
 * conclusion, and reload is for a changed quantity.
 */
interface Rules {
  mayDecide: () => Promise<boolean>;
  onSaved: () => void;
  /** The server may count anew. */
  reload: () => void;
}

const pieces = maxInter(9999);

/** What an inspector says of a whole sheet: his verdict, how many pieces were good, a remark. All of it saves itself. */
export class SheetHead {
  private sheet?: InspectionSheetEntity;
  private checkId = '';
  /**
   * Undefined until the first sheet has been taken in. Until then rows is empty and fault reports
   * a missing conclusion.
   */
  private verdict?: CheckItemEntity;
  private customs: CheckItemEntity[] = [];
  /** How often the server has taken something. */
  private saves = 0;
  /**
   * The save that was sent last. The next one is chained to it, so two never run at once.
   */
  private turn: Promise<unknown> = Promise.resolve();
  private readonly conclusions: Conclusions<CheckItemEntity>;
  readonly defects: SheetDefects;

  constructor(
    private readonly page: SavingPage,
    private readonly rules: Rules,
  ) {
    // A saved defect counts as a save as well, so that a sheet requested before it does not bring
    // the old lines back.
    this.defects = new SheetDefects(page, () => this.saves++);
    this.conclusions = new Conclusions<CheckItemEntity>(page, {
      save: (item, conclusionId) =>
        item === this.verdict
          ? this.save()
          : QualityCheckApi.saveInspectionCustomResult({ itemId: item.itemId, conclusionId, recordId: this.checkId }),
      onSaved: (item) => {
        this.saves++;
        // The verdict is part of the head and needs no further read; after a custom item the page
        // is told to read the sheet again.
        if (item !== this.verdict) rules.onSaved();
      },
      onTakenBack: rules.onSaved,
      mayEdit: () => rules.mayDecide(),
      asksAgain: true,
      signed: true,
      hasFixed: true,
      isOpen: (item) => item !== this.verdict || !AccountUtils.isImmMode(),
    });
  }

  /**
   * Only here do quantities matter. In other modes, and for sheets about craft, the count rows are
   * absent and fault does not ask for them.
   */
  private get isCounted() {
    return AccountUtils.isImmMode() && !isAboutCraft(this.sheet?.checkType ?? null);
  }
  /** Of a single piece the verdict says it all. */
  private readonly isSingle = () => !this.isCounted || this.inspected.value === '1';

  /**
   * The head itself is the key for all its fields, so has(this) in expect() tells whether any of
   * them still waits to be saved.
   */
  private readonly saveSoon = () => this.page.autoSave.soon(this, (_, options) => this.save().send(options));
  private typed(title: string, rest: Parameters<typeof edit>[1] = {}): EditRow {
    return edit(title, {
      ...rest,
      onChange: (value) => {
        // The row's own handler comes first, so that the bad count is already worked out when the
        // save is asked for.
        rest.onChange?.(value);
        this.saveSoon();
      },
    });
  }
  private readonly inspected = edit(S.loaded.inspection_quantity, {
    readOnly: true,
    absent: () => !this.isCounted,
    buttons: [{ text: S.loaded.modify_quantity, onTap: () => this.changeQuantity() }],
  });
  private readonly good = this.typed(S.loaded.qualified_quantity, {
    required: true,
    input: 'numeric',
    formatter: pieces,
    absent: this.isSingle,
    // Good and bad add up to the inspected quantity: of 10 inspected, 8 good make 2 bad. With 12
    // typed, the result stays at 0 instead of -2. An unreadable quantity counts as 1. The bad
    // count can still be typed over, which leaves the good one as it is.
    onChange: (good) => (this.bad.value = String(Math.max((int.read(this.inspected.value) ?? 1) - Number(good ?? 0), 0))),
  });
  private readonly bad: EditRow = this.typed(S.loaded.quality_bad_number, {
    required: true,
    red: true,
    input: 'numeric',
    formatter: pieces,
    absent: this.isSingle,
  });
  private readonly number = this.typed(S.loaded.check_no, {
    buttons: [{ text: S.loaded.auto_get, onTap: () => this.getNumber() }],
  });
  private readonly remarks = this.typed(S.loaded.remarks, { multiline: true, maxLength: 200 });

  get rows() {
    const conclude = (row: CheckItemEntity) =>
      own((readOnly) => (
        <ConclusionRow
          key={row}
          title={row === this.verdict ? S.loaded.result_text : undefined}
          row={row}
          conclusions={this.conclusions}
          readOnly={readOnly}
        />
      ));
    const { verdict, inspected, good, bad, number, remarks, defects, customs } = this;
    // Asked at each drawing, so the counts and the defects appear as soon as the quantity is no
    // longer '1'.
    const counted = this.isSingle() ? [] : [good, bad, defects.row];
    return verdict
      ? [
          this.rowOf(verdict, conclude),
          inspected,
          ...counted,
          number,
          ...customs.map((item) => this.rowOf(item, conclude)),
          remarks,
        ]
      : [];
  }
  /** Rows are told apart by their identity. */
  private readonly drawn = new Map<CheckItemEntity, ReturnType<typeof own>>();
  private rowOf(item: CheckItemEntity, make: (item: CheckItemEntity) => ReturnType<typeof own>) {
    // Makes the row once for each item and hands out the same one afterwards; a new object at
    // every drawing would count as another row.
    if (!this.drawn.has(item)) this.drawn.set(item, make(item));
    return this.drawn.get(item)!;
  }

  /** Call it before the sheet is read, and the result with what has come: what was typed meanwhile stays. */
  expect() {
    // Kept from before the request. If saves is 3 here and 4 when the answer comes, something was
    // saved on the way, and the answer is passed over apart from the sheet and its id. The first
    // answer is taken regardless, as there is nothing to lose yet.
    const { saves } = this;
    return (checkId: string, sheet: InspectionSheetEntity) => {
      this.sheet = sheet;
      this.checkId = checkId;
      if (this.verdict && saves !== this.saves) return; // it may not know of what was saved meanwhile
      const { conclusionId, conclusionName, optionalConclusion } = sheet;
      // The verdict is dressed up as a check item, so that Conclusions can treat it like the
      // custom ones. It goes in first and is taken out first below.
      const all = this.conclusions.renew([
        {
          ...CheckItemEntity.read({ itemId: 'verdict', conclusionType: '4', mustInput: 1 }),
          checkContent: S.loaded.result_text,
          options: optionalConclusion,
          conclusionId,
          conclusionName,
        },
        ...(sheet.custom ?? []).map((item) => ({ ...item, conclusionName: nameOf(item) })),
      ]);
      [this.verdict, ...this.customs] = all;
      this.defects.show(checkId, sheet.defectiveRecordList ?? []);
      // The typed fields are left alone while a save of them is pending, or the answer would wipe
      // out what was just typed. The defects above are not held back by this, since they look
      // after their unsaved lines one by one.
      if (this.page.autoSave.has(this)) return;
      this.inspected.value = sheet.inspectionNum;
      this.good.value = sheet.standardNum;
      this.bad.value = sheet.defectiveNum;
      this.number.value = sheet.checkNumber;
      this.remarks.value = sheet.remarks;
    };
  }

  /** All of it goes out together, so one save follows the other, each with what holds by then. */
  private save(change: { inspectionNum?: string } = {}): ApiRequest<unknown> {
    const send = async (options?: RequestOptions) => {
      // The values are read when the turn has come, not when save() was called, so a save that
      // waited carries the latest ones.
      const { verdict, inspected, good, bad, number, remarks } = this;
      const head = {
        conclusionId: verdict?.conclusionId ?? null,
        remarks: remarks.value,
        checkNumber: number.value,
        inspectionNum: inspected.value,
        standardNum: good.value,
        defectiveNum: bad.value,
        ...change,
      };
      // Set before the request, so that it holds even if the answer gets lost.
      this.page.route.outcome = true;
      const response = await QualityCheckApi.saveHead(this.checkId, head).send(options);
      if (response.code !== '1') return response;
      this.saves++;
      // The new quantity shows only once the server has taken it; after a failure the old one
      // stands.
      if (change.inspectionNum) inspected.value = change.inspectionNum;
      return response;
    };
    return {
      send: (options) => {
        // The turn is taken in send(), not in save(): a request that is made but never sent holds
        // up nobody.
        const response: Promise<ApiResponse<unknown>> = this.turn.then(() => send(options));
        this.turn = response;
        return response;
      },
    };
  }

  private async changeQuantity() {
    // An empty or zero quantity starts the dialog at 1. Undefined means that no number was chosen,
    // and nothing is sent.
    const count = await DvDialog.showStepNumberDialog(S.loaded.inspection_quantity, Number(this.inspected.value) || 1);
    if (count === undefined) return;
    const { code } = await this.save({ inspectionNum: String(count) }).send();
    if (code === '1') this.rules.reload();
  }

  private async getNumber() {
    const { code, data } = await this.page.send(QualityCheckApi.getCheckNumber(this.checkId, this.number.value));
    if (code !== '1') return;
    this.number.value = data ?? '';
    // The number was fetched, not typed, so the save is asked for here, and now() keeps it from
    // waiting.
    this.saveSoon();
    await this.page.autoSave.now();
  }

  /** What is missing before the inspection can end, if anything. */
  get fault() {
    const t = S.loaded;
    // The first thing missing is the one reported. The quantity is checked before isSingle(), for
    // which an empty one would not be single. With '1' inspected the verdict is enough; with '5'
    // both counts are needed, and '0' is a valid one.
    if (!this.verdict?.conclusionId) return t.conclusion_can_not_empty_hint;
    if (!this.isCounted) return undefined;
    if (!this.inspected.value) return t.inspection_quantity_cannot_be_empty;
    if (this.isSingle()) return undefined;
    if (!this.good.value) return t.qualified_quantity_cannot_be_empty;
    return this.bad.value ? undefined : t.quantity_of_defective_products_cannot_be_empty;
  }
}

/** The items of the sheet itself hold only what was chosen. */
const nameOf = ({ options, conclusionId }: CheckItemEntity) =>
  options?.find((option) => option.conclusionId === conclusionId)?.conclusionName ?? conclusionId;
