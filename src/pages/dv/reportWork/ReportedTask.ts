import { AccountUtils } from '@/account/AccountUtils';
import { ReportWorkApi } from '@/network/api/ReportWorkApi';
import type { AskingPage } from '@/page_kit/LookUps';
import { type Choice, choiceOf, type EditRow, suggest } from '@/ui_kit/DvForm/DvFormEntity';
import type { ReportPart } from './reportPart';

/** Tells the parts of a report what the task knows: what a piece weighs, how many fill a box, and which steps there are. */
export class ReportedTask {
  private taskNo: string | null = null;
  private pieceWeight: string | null = null;
  private perBox: string | null = null;
  private steps?: Choice[];

  constructor(
    private readonly page: AskingPage,
    private readonly parts: () => ReportPart[],
  ) {}

  read(taskNo: string | null) {
    if (!taskNo) return;
    const { page } = this;
    // What was typed about another product does not hold for this one.
    if (this.taskNo && taskNo !== this.taskNo) {
      for (const row of this.parts().flatMap(({ pieceWeight, perBox }) => [pieceWeight, perBox])) if (row) row.touched = false;
    }
    this.taskNo = taskNo;
    for (const part of this.parts()) this.quoteIn(part);
    // Who counts pieces needs neither.
    const isNeeded = () => this.parts().some(({ pieceWeight, perBox }) => pieceWeight || perBox);
    void page.lookUps.propose(
      'task',
      page.send(ReportWorkApi.getTaskDetailInfo(taskNo)),
      ({ productWeight, unitPackage }) => {
        this.pieceWeight = productWeight;
        this.perBox = unitPackage;
        this.tellAll();
      },
      isNeeded,
    );
    if (!AccountUtils.isAssembleMode()) return;
    void page.lookUps.ask('steps', page.send(ReportWorkApi.listProcessByTaskNo(taskNo)), (steps) => {
      this.steps = steps;
      this.tellAll();
    });
  }
  private tellAll() {
    for (const part of this.parts()) this.tell(part);
    this.page.update();
  }

  /** What the plant's own fields quote of the task. */
  private quoteIn({ customs }: ReportPart) {
    if (AccountUtils.isImmMode()) void customs.quote({ taskNo: this.taskNo });
  }

  /** A part has joined the others. */
  add(part: ReportPart) {
    this.tell(part);
    if (this.taskNo) this.quoteIn(part);
  }
  private tell({ step, pieceWeight, perBox }: ReportPart) {
    const fill = (row: EditRow | undefined, value: string | null) => {
      if (!row || !value || row.touched) return;
      suggest(row, value);
      row.onChange?.(value);
    };
    fill(pieceWeight, this.pieceWeight);
    fill(perBox, this.perBox);
    const { steps } = this;
    if (!steps) return;
    // The step of another task is none of this one; a single step needs no choice.
    if (!steps.some(({ id }) => id === step.value?.id)) step.value = null;
    const [only] = steps;
    if (steps.length === 1) step.value = choiceOf(only!.name, only!.id);
  }
}
