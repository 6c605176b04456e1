import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type { CustomEntity } from '@/entity/CustomEntity';
import type { GetEmploymentRecordsDetailsEntity as Report } from '@/entity/reportWork/ReportEntities';
import { ReportWorkApi } from '@/network/api/ReportWorkApi';
import { fitsInto, piecesIn } from '@/page_kit/amount/weighing';
import { weighAnew, weighLine, type WeighedLine } from '@/page_kit/amount/weighLine';
import { choose } from '@/page_kit/form/choose';
import { chooseReason } from '@/page_kit/form/chooseReason';
import { currentUser } from '@/page_kit/form/currentUser';
import { CustomFields } from '@/page_kit/form/CustomFields';
import type { AskingPage } from '@/page_kit/Questions';
import { S } from '@/resources/S';
import {
  edit,
  type EditRow,
  type FormValues,
  lines,
  type LinesRow,
  type Rows,
  select,
  storedChoice,
  suggest,
} from '@/ui_kit/DvForm/DvFormEntity';
import { decimal, integer } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';

/** How the plant counts. */
export const byQuantity = '0';
export const byWeight = '1';
export const byPackage = '2';

interface Options {
  mode: string | null;
  taskNo: () => string | null;
  /** What was reported before; a new report unless given. */
  report?: Report;
  /** More rows, which stand before the remark. */
  more?: Rows;
  /** What the part is called; the first one unless given. */
  name?: () => string;
}

export const partName = (place: number) => S.loaded.report_work_detail_format.replace('%s', String(place + 1));

const numberOf = ({ value }: EditRow) => Number(value) || 0;
const asText = (count: number | null | undefined) => (count === null || count === undefined ? null : String(count));

/** An assembly line has reasons for each step: after another one was chosen, the user says anew why these pieces were no good. */
export function forgetReasons(defects: LinesRow) {
  for (const line of defects.value) Object.assign(line, { id: null, name: null });
}

/** What one report says: who has made how much, and what was no good. */
export function reportPart(page: AskingPage, { mode, taskNo, report, more, name = () => partName(0) }: Options) {
  const t = S.loaded;
  const weighs = mode === byWeight;
  const packs = mode === byPackage;
  const pieces = { input: 'numeric', formatter: integer() } as const;
  const weight = { input: 'decimal', formatter: decimal() } as const;

  const chooseStep = async () => {
    if (taskNo()) return choose.entry(() => page.send(ReportWorkApi.listProcessByTaskNo(taskNo())))();
    return void DvToast.showNormal(t.please_choose_task_hint);
  };
  const step = select(t.procedure_name, chooseStep, {
    key: ['processId', 'processName'],
    value: storedChoice(report?.procedureName, report?.procedureId),
    absent: !AccountUtils.isAssembleMode(),
    onChange: () => forgetReasons(defects),
  });

  const pack = () => {
    const isPacked = boxes.value || tail.value;
    qualified.value = isPacked ? String(numberOf(perBox) * numberOf(boxes) + numberOf(tail)) : null;
  };
  /** Pieces follow their weight, until the user has counted them; a new weight counts once more. */
  const weigh = (kilograms: EditRow, count: EditRow, isNew = false) => {
    const reckoned = kilograms.value ? piecesIn(kilograms.value, pieceWeight.value) : undefined;
    if (reckoned === undefined) return;
    if (isNew) count.touched = false;
    suggest(count, reckoned);
  };
  const weighAll = () => {
    weigh(goodWeight, qualified);
    weigh(badWeight, defective);
    for (const line of defects.value) weighAnew(line, pieceWeight.value);
  };
  const pieceWeight = edit(t.product_weight, {
    ...weight,
    key: 'productWeight',
    unit: 'g',
    value: report?.productWeight,
    onChange: weighAll,
  });
  const goodWeight = edit(t.qualified_weight_label, {
    ...weight,
    key: 'standardWeight',
    unit: t.kg,
    value: report?.standardWeight,
    onChange: () => (goodWeight.value ? weigh(goodWeight, qualified, true) : suggest(qualified, null)),
  });
  const badWeight = edit(t.bad_weight_label, {
    ...weight,
    key: 'defectiveWeight',
    unit: t.kg,
    value: report?.defectiveWeight,
    onChange: () => (badWeight.value ? weigh(badWeight, defective, true) : countDefects()),
  });
  const perBox = edit(t.unit_box_qty, { ...pieces, key: 'unitPackage', value: asText(report?.unitPackage), onChange: pack });
  const boxes = edit(t.qualified_box_label, {
    ...pieces,
    key: 'standardPackage',
    value: asText(report?.standardPackage),
    onChange: pack,
  });
  const tail = edit(t.qualified_trail_box_label, {
    ...pieces,
    key: 'mantissaPackage',
    value: asText(report?.mantissaPackage),
    onChange: pack,
  });

  const counted = () => defects.value.reduce((sum, { quantity }) => sum + (Number(quantity) || 0), 0);
  /** A total that nobody has typed follows the lines. */
  const countDefects = () => suggest(defective, String(counted()));
  const qualified: EditRow = edit(t.report_work_qualified_number, {
    ...pieces,
    key: 'qtyEligible',
    readOnly: packs,
    value: asText(report?.qtyEligible),
    check: (): string | false =>
      !numberOf(qualified) && !numberOf(defective) && !counted() && !customs.hasNumber && t.input_hege_bad_qty_hint,
  });
  const defective: EditRow = edit(t.quality_bad_number, {
    ...pieces,
    key: 'qtyDefectiveProducts',
    value: asText(report?.qtyDefectiveProducts),
  });
  /** Each line is weighed by itself: rounded, together they may be a piece more than the whole weight is. */
  const isRounding = () =>
    Boolean(badWeight.value) &&
    defective.value === piecesIn(badWeight.value!, pieceWeight.value) &&
    fitsInto(
      badWeight.value!,
      defects.value.map(({ weight: kilograms = '' }) => kilograms),
    );
  const reason = chooseReason(page, () => (step.absent ? undefined : step.value));
  const defects: LinesRow<WeighedLine> = lines<WeighedLine>(t.defective_goods_detail_label, {
    content: weighs ? 'weight' : 'quantity',
    value: (report?.badData ?? []).map(({ badReasonId, badReason, count, weight: kilograms }) => {
      const figures = { quantity: String(count ?? 0), weight: kilograms ?? '' };
      return { id: badReasonId, name: badReason, ...figures, before: figures };
    }),
    unchosen: t.please_choose_bad_reason,
    repeated: t.the_same_reason_hint,
    choose: reason,
    onLineChange: (line) => weighs && weighLine(line, pieceWeight.value),
    onChange: () => !badWeight.value && countDefects(),
    check: (): string | false => {
      const isOver = Boolean(defective.value) && numberOf(defective) < counted() && !isRounding();
      return isOver && t.report_detail_count_over_total_hint.replace('%s', name());
    },
    send: (all) => ({
      badData: all.map(({ id, quantity, weight: kilograms }) => ({
        badReasonId: id,
        ...(weighs ? { count: quantity, weight: kilograms } : { count: Number(quantity) }),
      })),
    }),
  });

  // A total above that of its lines has been typed.
  defective.touched = Boolean(report) && numberOf(defective) !== counted();

  const customs = new CustomFields(page, 'reportCustomColumn', undefined, t.please_fill_in_format);
  const showCustoms = (fields: CustomEntity[] | null) => customs.show(fields, false);
  if (report) showCustoms(report.customVo);
  // Whoever has just reported is not to read of a failure in the next form, which asks again by itself.
  else void page.questions.ask(customs, ReportWorkApi.getProduceReportEntryCustom(), showCustoms, { showErrorMsg: false });

  return {
    step,
    person: select(
      t.product_user,
      choose.user({
        chooseMode: AccountUtils.isCncMode() ? 'REPORT_CNC_WORK' : 'REPORT_WORK',
        ifChooseOnTop: true,
        emptyChooseNeedHint: true,
        emptyChooseHint: t.choose_production_person_hint,
      }),
      {
        key: 'personId',
        required: true,
        missing: t.choose_production_person_hint2,
        value: report ? storedChoice(report.productionPersonnel, report.productionStaffId) : currentUser(),
      },
    ),
    ...(weighs && { pieceWeight, goodWeight, badWeight }),
    ...(packs && { perBox, boxes, tail }),
    qualified,
    defective,
    defects,
    ...more,
    customs,
    note: edit(t.remarks, { key: 'note', multiline: true, value: report?.note }),
  } satisfies Rows;
}
export type ReportPart = ReturnType<typeof reportPart>;

const counts = ['qtyEligible', 'unitPackage', 'standardPackage', 'mantissaPackage'];

/** A part as the server takes it: numbers as such, and each of the plant's own fields under its key. */
export function writePart({ customs, badData, qtyDefectiveProducts: typed, ...values }: FormValues): Record<string, unknown> {
  const own = JSON.parse(customs ?? '[]') as { key: string }[];
  const defects = JSON.parse(badData ?? '[]') as { count: string | number }[];
  return {
    ...Object.fromEntries(
      Object.entries(values).map(([key, value]) => [key, counts.includes(key) && value ? Number(value) : value || null]),
    ),
    // An emptied total is that of the lines.
    qtyDefectiveProducts: typed ? Number(typed) : defects.reduce((sum, { count }) => sum + Number(count), 0),
    badData: defects,
    ...Object.fromEntries(own.map((field) => [field.key, field])),
  };
}
