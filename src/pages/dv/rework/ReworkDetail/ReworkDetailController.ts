/*
 * Shows one rework and offers to start it while it is waiting. Each reload reads it from the
 * server, works out whether it has begun or ended, and builds the rows anew: an unfinished one
 * shows its basic rows and remark, a finished one its outcome, people and times as well. The start
 * button either tells the server to begin and then goes on to the finishing page, or goes there
 * directly when the work has already begun.
 */
import type { RemakeDetailsEntity } from '@/entity/rework/ReworkEntities';
import { ReworkApi } from '@/network/api/ReworkApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import {
  pushRemakeEditAndClose,
  pushRemakeMaterialInfo,
  type ReworkDetailArgs,
  ReworkState,
  ReworkWay,
} from '@/router/ReworkRoute';
import { detail, gap, type Rows } from '@/ui_kit/DvForm/DvFormEntity';
import { reworkRows, stepsFor } from '../reworkRows';

/** What is known of a rework; and one that waits is started here. */
export class ReworkDetailController extends FormController<ReworkDetailArgs> {
  readonly title = S.loaded.remake_details;
  override readonly rights = new Rights(this, 'rework');
  private readonly isByCode = this.route.name.startsWith('/RemakeDetailCode');
  private readonly reworkId = this.getArgOrParams('reworkId') ?? '';
  /**
   * Comes from whoever opened the page and counts as waiting if not given; after that, reload
   * changes it just to finished.
   */
  private state = this.getArgOrParams('repairStatus') ?? ReworkState.waiting;
  /** The list has begun it, or a colleague. */
  private hasBegun = false;
  form?: Rows;

  override onInit() {
    void this.reload();
  }
  override async reload() {
    const rework = await this.load(ReworkApi.remakeDetail(this.reworkId));
    if (!rework) return false;
    // Kept apart from state, which may still say waiting although a start time exists; the button
    // depends on both.
    this.hasBegun = Boolean(rework.repairStartTime);
    if (rework.repairEndTime) this.state = ReworkState.finished; // perhaps by a colleague, while the page was open
    this.form = this.rowsOf(rework);
    this.update();
    return true;
  }
  /** There is nothing to type that could be lost. */
  override lookAgain() {
    return this.reload();
  }

  private rowsOf(rework: RemakeDetailsEntity): Rows {
    const t = S.loaded;
    const remark = { remark: detail(t.remarks, rework.remark), gap: gap() };
    // The remark is handed to reworkRows here, while a finished rework has it placed directly
    // after the outcome.
    if (this.state !== ReworkState.finished) return reworkRows(rework, this.isByCode, remark);
    return {
      ...(this.isByCode ? this.outcomeOf(rework) : this.outcomesOf(rework)),
      ...remark,
      ...reworkRows(rework, this.isByCode),
      startedAt: detail(t.remake_start_time, rework.repairStartTime),
      repairer: detail(t.remake_person, rework.repairUserName),
      endedAt: detail(t.remake_end_time, rework.repairEndTime),
    };
  }
  private outcomeOf(rework: RemakeDetailsEntity): Rows {
    const { remake_result, produce_procedure, back_procedure, material_bind_info, see } = S.loaded;
    // Steps that do not apply to the stored outcome are left out; the finishing form asks by the
    // same rule.
    const { happened, back } = stepsFor(rework.repairResultId);
    return {
      outcome: detail(remake_result, rework.repairResultName),
      ...(happened && { happened: detail(produce_procedure, rework.happenProcessName) }),
      ...(back && { back: detail(back_procedure, rework.returnProcessName) }),
      ...(rework.isMaterialBind === '1' && {
        material: detail(material_bind_info, null, {
          buttons: [{ text: see, onTap: () => void pushRemakeMaterialInfo(rework, false) }],
        }),
      }),
    };
  }
  private outcomesOf({ repairResult, happenProcessName, returnProcessName }: RemakeDetailsEntity): Rows {
    const { produce_procedure, back_procedure } = S.loaded;
    // Several outcomes may have different needs, so both steps are shown below without asking
    // stepsFor. An outcome without a translated name falls back to its code.
    const outcomes = (repairResult ?? []).map((result, n) => [
      `outcome${n}`,
      detail(result.repairResultByLanguage ?? result.repairResult, String(result.resultNum)),
    ]);
    return {
      ...Object.fromEntries(outcomes),
      happened: detail(produce_procedure, happenProcessName),
      back: detail(back_procedure, returnProcessName),
    };
  }

  /**
   * A getter, so that the button follows state and hasBegun after each reload.
   */
  get actions(): Action[] {
    if (this.state !== ReworkState.waiting) return [];
    const start = { text: S.loaded.start_remake, right: 'start' } as const;
    // Once begun, the start request must not be sent again: the button then just opens the
    // finishing page.
    return [this.hasBegun ? { ...start, does: () => this.finish() } : { ...start, run: () => this.start() }];
  }
  private async start() {
    const response = await this.submit(() => this.send(ReworkApi.startRemake(this.reworkId)));
    // Code 1 counts as success. Any other response is returned to the caller, while success is
    // passed to goOn together with the way to the next page, and nothing is returned.
    if (response?.code !== '1') return response;
    this.goOn(response, () => this.finish());
    return undefined;
  }
  /** The page on which it is finished takes the place of this one. */
  private finish() {
    const inputMode = this.isByCode ? ReworkWay.byCode : ReworkWay.byQuantity;
    return pushRemakeEditAndClose({ reworkId: this.reworkId, inputMode });
  }
}
