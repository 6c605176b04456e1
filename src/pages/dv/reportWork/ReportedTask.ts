import { AccountUtils } from '@/account/AccountUtils';
import { ReportWorkApi } from '@/network/api/ReportWorkApi';
import { Following } from '@/page_kit/form/Following';
import type { AskingPage } from '@/page_kit/Questions';
import { type EditRow, suggest } from '@/ui_kit/DvForm/DvFormEntity';
import { forgetReasons, type ReportPart } from './reportPart';

/** Tells the parts of a report what the task knows: what a piece weighs, how many fill a box, and which steps there are. */
export class ReportedTask {
  private readonly figures;
  private readonly steps;
  private taskNo: string | null = null;

  constructor(
    page: AskingPage,
    private readonly parts: () => ReportPart[],
  ) {
    const tellAll = () => {
      for (const part of parts()) this.tell(part);
    };
    this.figures = new Following(page, {
      rows: () =>
        parts().flatMap(({ pieceWeight, perBox, qualified, defective }) => [
          pieceWeight,
          perBox,
          // Pieces that nobody has counted were reckoned from these.
          ...[qualified, defective].filter(({ touched }) => !touched),
        ]),
      ask: ReportWorkApi.getTaskDetailInfo,
      take: tellAll,
      // Who counts pieces needs neither.
      isNeeded: () => parts().some(({ pieceWeight, perBox }) => pieceWeight || perBox),
    });
    this.steps = new Following(page, {
      rows: () => parts().map(({ step }) => step),
      ask: ReportWorkApi.listProcessByTaskNo,
      take: tellAll,
    });
  }

  /** Some of it could not be read. */
  get hasFailed() {
    return this.figures.hasFailed || this.steps.hasFailed;
  }

  /** Nothing without a good answer. */
  get productName() {
    return this.figures.answer?.productName;
  }

  /** The promise ends once the server has said what it knows. */
  read(taskNo: string | null) {
    const isAnother = taskNo !== this.taskNo;
    this.taskNo = taskNo;
    for (const part of this.parts()) this.quoteIn(part);
    if (AccountUtils.isAssembleMode()) {
      if (isAnother) for (const { defects } of this.parts()) forgetReasons(defects);
      void this.steps.follow(taskNo);
    }
    return this.figures.follow(taskNo);
  }
  /** What the plant's own fields quote of the task. */
  private quoteIn({ customs }: ReportPart) {
    void customs.quote(this.taskNo ? { taskNo: this.taskNo } : null);
  }

  /** A part has joined the others. */
  add(part: ReportPart) {
    this.tell(part);
    if (this.taskNo) this.quoteIn(part);
  }
  private tell({ step, pieceWeight, perBox }: ReportPart) {
    const fill = (row: EditRow | undefined, value: string | null | undefined) => {
      if (!row || !value || row.touched) return;
      suggest(row, value);
      row.onChange?.(value);
    };
    fill(pieceWeight, this.figures.answer?.productWeight);
    fill(perBox, this.figures.answer?.unitPackage);
    // A single step needs no choice.
    const [only, ...others] = this.steps.answer ?? [];
    if (only && !others.length) suggest(step, only);
  }
}
