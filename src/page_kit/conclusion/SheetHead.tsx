import { AccountUtils } from '@/account/AccountUtils';
import { int } from '@/core_kit/json/entity';
import { CheckItemEntity } from '@/entity/check/CheckItemEntity';
import type { JudgedSheet, SaidOfSheet } from '@/entity/check/JudgedSheet';
import type { ApiRequest, RequestOptions } from '@/network/Api';
import { atOnce } from '@/network/api/atOnce';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { type DvFormEntity, edit, type EditRow, own } from '@/ui_kit/DvForm/DvFormEntity';
import { maxInter } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import type { SavingPage } from '../form/AutoSave';
import { ConclusionRow } from './ConclusionRow';
import { Conclusions } from './Conclusions';

type SheetPage = SavingPage & { readonly checkId: string };
interface Rules {
  /** An item that the plant has added was saved, or taken back. */
  onSaved: () => unknown;
  /** The number of pieces has changed: the server may count anew. */
  reload: () => unknown;
  /** What pictures are filed under. */
  moduleName?: string;
  /** Items of the kind "fixed" only say what is so. */
  hasFixed?: boolean;
}

const pieces = maxInter(9999);
/** How many pieces were good, and how many were not. */
type Counts = Pick<SaidOfSheet, 'standardNum' | 'defectiveNum'>;

/** What an inspector says of a whole sheet: his verdict, how many pieces were good, a remark. All of it saves itself. */
export abstract class SheetHead<Sheet extends JudgedSheet> {
  protected sheet?: Sheet;
  protected verdict?: CheckItemEntity;
  private customs: CheckItemEntity[] = [];
  /** How often the server has taken something. */
  protected saves = 0;
  private readonly conclusions: Conclusions<CheckItemEntity>;

  constructor(
    protected readonly page: SheetPage,
    private readonly rules: Rules,
  ) {
    this.conclusions = new Conclusions<CheckItemEntity>(page, {
      save: (item, conclusionId) => {
        if (item !== this.verdict) return this.tellCustom(item.itemId, conclusionId);
        this.count(this.inspected.value);
        return this.save();
      },
      onSaved: (item) => {
        this.saves++;
        if (item !== this.verdict) rules.onSaved();
      },
      onTakenBack: () => {
        this.count(this.inspected.value);
        rules.onSaved();
      },
      mayEdit: () => this.mayDecide(),
      asksAgain: true,
      hasFixed: rules.hasFixed,
      isOpen: (item) => item !== this.verdict || !AccountUtils.isImmMode(),
      moduleName: rules.moduleName,
    });
  }

  protected abstract tell(said: SaidOfSheet): ApiRequest<unknown>;
  /** The same of an item that the plant has added. */
  protected abstract tellCustom(itemId: string | null, conclusionId: string): ApiRequest<unknown>;
  /** Asked before each verdict in moulding plants. */
  protected abstract mayDecide(): Promise<boolean | undefined>;
  /** Whether it is said how many pieces were inspected, and how many of them were good. */
  protected abstract readonly isCounted: boolean;
  /** These rows, and what else stands between the verdict and the plant's own items. */
  protected abstract readonly counts: DvFormEntity[];

  /** Which verdicts say that a single piece was good, and which that it was not. */
  protected abstract readonly passes: Record<string, boolean | undefined>;
  /** What was counted of several pieces, while there is only one. */
  private several?: Counts;
  private get counted(): Counts {
    return { standardNum: this.good.value, defectiveNum: this.bad.value };
  }
  /** Of a single piece the verdict says how many were good. What was counted of several holds again once there are several. */
  private countsOf(inspected: string | null): Counts {
    if (inspected !== '1') return this.several ?? this.counted;
    const isGood = this.passes[this.verdict?.conclusionId ?? ''];
    if (isGood !== undefined) return { standardNum: isGood ? '1' : '0', defectiveNum: isGood ? '0' : '1' };
    return AccountUtils.isImmMode() ? { standardNum: '', defectiveNum: '' } : this.counted; // it does not show there
  }
  private count(inspected: string | null) {
    const { standardNum, defectiveNum } = this.countsOf(inspected);
    this.several = inspected === '1' ? (this.several ?? this.counted) : undefined;
    this.good.value = standardNum;
    this.bad.value = defectiveNum;
  }

  /** How many pieces are looked at: the server may not know it yet. */
  get sampleSize() {
    return this.inspected.value || (this.sheet?.inspectionNum ?? null);
  }

  /** How many pieces were not good, if so many were. */
  protected badBeside(good: string | null): string | null {
    return String(Math.max((int.read(this.inspected.value) ?? 1) - Number(good ?? 0), 0));
  }

  /** Of a single piece the verdict says it all. */
  protected readonly isUncounted = () => !this.isCounted || (AccountUtils.isImmMode() && this.inspected.value === '1');

  protected readonly saveSoon = () => this.page.autoSave.soon(this, (_, options) => this.save().send(options));
  protected typed(title: string, rest: Parameters<typeof edit>[1] = {}): EditRow {
    return edit(title, {
      ...rest,
      onChange: (value) => {
        rest.onChange?.(value);
        this.saveSoon();
      },
    });
  }
  protected readonly inspected: EditRow = AccountUtils.isImmMode()
    ? edit(S.loaded.inspection_quantity, {
        required: () => this.sheet?.spotCheck === '1',
        readOnly: true,
        absent: () => !this.isCounted,
        buttons: [{ text: S.loaded.modify_quantity, onTap: () => this.changeQuantity() }],
      })
    : this.typed(S.loaded.inspection_quantity, {
        required: true,
        input: 'numeric',
        formatter: maxInter(9999, 1),
        absent: () => !this.isCounted,
        onChange: (inspected) => this.count(inspected),
      });
  protected readonly good = this.typed(S.loaded.qualified_quantity, {
    required: true,
    input: 'numeric',
    formatter: pieces,
    absent: this.isUncounted,
    onChange: (good) => (this.bad.value = this.badBeside(good)),
  });
  protected readonly bad: EditRow = this.typed(S.loaded.quality_bad_number, {
    required: true,
    red: true,
    input: 'numeric',
    formatter: pieces,
    absent: this.isUncounted,
  });
  private readonly remarks = this.typed(S.loaded.remarks, { multiline: true, maxLength: 200 });

  get rows() {
    const { verdict, counts, customs, remarks } = this;
    return verdict ? [this.rowOf(verdict), ...counts, ...customs.map((item) => this.rowOf(item)), remarks] : [];
  }
  /** Rows are told apart by their identity. */
  private readonly drawn = new Map<CheckItemEntity, DvFormEntity>();
  private rowOf(item: CheckItemEntity) {
    const title = item === this.verdict ? S.loaded.result_text : undefined;
    const draw = (readOnly: boolean) => (
      <div>
        <ConclusionRow title={title} row={item} conclusions={this.conclusions} readOnly={readOnly} />
      </div>
    );
    const row = this.drawn.get(item) ?? own(draw);
    this.drawn.set(item, row);
    return row;
  }

  /** Call it before the sheet is read, and the result with what has come: what was typed meanwhile stays. */
  expect() {
    const { saves } = this;
    return (sheet: Sheet) => {
      this.sheet = sheet;
      if (!this.verdict || saves === this.saves) this.take(sheet); // else it may not know of what was saved meanwhile
    };
  }
  protected take(sheet: Sheet) {
    const { conclusionId, conclusionName, optionalConclusion, custom } = sheet;
    const verdict = {
      ...CheckItemEntity.read({ itemId: 'verdict', conclusionType: '4', mustInput: 1 }),
      checkContent: S.loaded.result_text,
      options: optionalConclusion,
      conclusionId,
      conclusionName,
    };
    const customs = (custom ?? []).map((item) => ({ ...item, conclusionName: nameOf(item) }));
    [this.verdict, ...this.customs] = this.conclusions.renew([verdict, ...customs]);
    // A verdict on its way says how many pieces were good: the answer does not know of it.
    if (![this, this.verdict].some(this.page.autoSave.has)) this.fill(sheet);
  }
  protected fill({ inspectionNum, standardNum, defectiveNum, remarks }: Sheet) {
    this.inspected.value = inspectionNum;
    this.good.value = standardNum;
    this.bad.value = defectiveNum;
    this.remarks.value = remarks;
    if (inspectionNum !== '1') this.several = undefined;
    else if (AccountUtils.isImmMode()) this.several ??= { standardNum: '', defectiveNum: '' }; // the verdict has said it, nobody has counted
  }

  protected get said(): SaidOfSheet {
    const { sheet, verdict, remarks } = this;
    return {
      conclusionId: verdict?.conclusionId ?? null,
      remarks: remarks.value,
      checkNumber: sheet!.checkNumber,
      inspectionNum: this.sampleSize, // there has to be one
      ...this.counted,
    };
  }
  /** All of it goes out together. */
  private save(change?: Counts & { inspectionNum: string }): ApiRequest<unknown> {
    const send = async (options?: RequestOptions) => {
      const said = { ...this.said, ...change };
      this.page.route.outcome = true;
      const response = await this.tell(said).send(options);
      if (response.code !== '1') return response;
      this.saves++;
      if (change) {
        this.count(change.inspectionNum);
        this.inspected.value = change.inspectionNum;
      }
      if (said.inspectionNum !== this.sheet!.inspectionNum) this.rules.reload();
      return response;
    };
    return { send: (options) => this.page.autoSave.inTurn(() => send(options)) };
  }

  private async changeQuantity() {
    const accept = async (count: number) => {
      const inspectionNum = String(count);
      const { code } = await this.save({ inspectionNum, ...this.countsOf(inspectionNum) }).send(atOnce);
      return code === '1';
    };
    await DvDialog.showStepNumberDialog(S.loaded.inspection_quantity, Number(this.inspected.value) || 1, accept);
  }
}

/** The items of the sheet itself hold only what was chosen. */
const nameOf = ({ options, conclusionId }: CheckItemEntity) =>
  options?.find((option) => option.conclusionId === conclusionId)?.conclusionName ?? conclusionId;
