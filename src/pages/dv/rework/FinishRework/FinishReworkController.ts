/*
 * Collects what came of a rework and reports it to the server as ended. The way is read from the
 * route: by code one outcome is chosen, which decides whether the step of origin and the step to
 * return to are asked for; by quantity each outcome has a number of its own. The rework is read
 * first, then the possible outcomes if numbers are needed, and the form is built last, so it stays
 * undefined when either is lacking. Finishing writes the outcomes into one text and sends it with
 * the other values.
 */
import { DvToast } from '@/core_kit/DvToast';
import type { RemakeDetailsEntity } from '@/entity/rework/ReworkEntities';
import { ReworkApi } from '@/network/api/ReworkApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { choose } from '@/page_kit/form/choose';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { pushRemakeMaterialInfo, ReworkWay } from '@/router/ReworkRoute';
import {
  type Choice,
  clear,
  detail,
  edit,
  gap,
  holds,
  number,
  type NumberRow,
  type Rows,
  select,
} from '@/ui_kit/DvForm/DvFormEntity';
import { reworkRows, stepsFor } from '../reworkRows';

/** The blanks are as the server reads them. */
const outcomeText = (id: string | null, more = '') => `{"repairResult": ${JSON.stringify(id ?? '')}${more}}`;

/** Says what has come of a rework: of one product, or of how many of them. */
export class FinishReworkController extends FormController<{ reworkId: string }> {
  readonly title = S.loaded.edit;
  override readonly rights = new Rights(this, 'rework');
  private readonly isByCode = this.route.name.startsWith('/RemakeEditCode');
  private readonly reworkId = this.getArgOrParams('reworkId') ?? '';
  private rework?: RemakeDetailsEntity;
  /** How many products have ended so or so. */
  private counts: { outcome: Choice; row: NumberRow }[] = [];
  form?: Rows;
  readonly actions: Action[] = [{ text: S.loaded.finish_remake, right: 'end', closes: true, run: () => this.finish() }];

  private readonly outcome = select<Choice>(
    S.loaded.remake_result,
    choose.entry(() => this.send(ReworkApi.getRemakeResult()), S.loaded.no_remake_result),
    {
      required: true,
      // A step chosen under an earlier outcome must not linger once the new outcome does not ask
      // for it. If the new one needs where the defect arose but no way back, just the way back is
      // emptied.
      onChange: () => clear(...[this.happened, this.back].filter(({ absent }) => holds(absent))),
    },
  );
  /** Before anybody has said what has come of it, both steps are asked for. */
  private readonly asksFor = (step: 'happened' | 'back'): boolean => !this.outcome.value || stepsFor(this.outcome.value.id)[step];
  /** Where the defect arose. */
  private readonly happened = select<Choice>(S.loaded.produce_procedure, () => this.chooseStep(), {
    key: ['happenProcessId', 'happenProcessName'],
    required: true,
    // By quantity the outcome row is not part of the form and has no value, so asksFor holds and
    // both steps stay required.
    absent: () => !this.asksFor('happened'),
    // The steps offered for the way back are asked for with the id of this one, so a change makes
    // the earlier choice stale.
    onChange: () => clear(this.back),
  });
  private readonly back = select<Choice>(S.loaded.back_procedure, () => this.chooseStepBack(), {
    key: ['returnProcessId', 'returnProcessName'],
    required: true,
    absent: () => !this.asksFor('back'),
  });

  override onInit() {
    void this.read();
  }
  private async read() {
    const rework = await this.load(ReworkApi.remakeDetail(this.reworkId));
    if (!rework) return;
    if (!this.isByCode) {
      // The numbers have to be in place before rowsOf runs, which makes its rows from them.
      const counts = await this.countsOf(rework);
      if (!counts) return;
      this.counts = counts;
    }
    this.rework = rework;
    // With a null id chooseStepBack turns the user away until a step has been picked here.
    this.happened.value = { id: null, name: rework.happenProcessName }; // it has to be confirmed
    this.form = this.rowsOf(rework);
    this.update();
  }
  /** Should the server not say what can come of it, there is what was said before. */
  private async countsOf({ repairResult }: RemakeDetailsEntity) {
    // The check looks at all rows together and at the time of checking: 0, 3, 0 passes, while 0,
    // 0, 0 gives the hint under each row.
    const check = () => this.counts.every(({ row }) => !row.value) && S.loaded.please_input_count_hint;
    const count = (outcome: Choice, value = 0) => ({
      outcome,
      row: number(outcome.name ?? '', { min: 0, max: 999_999_999, value, check }),
    });
    const before = (repairResult ?? []).map((result) =>
      count({ id: result.repairResult, name: result.repairResultByLanguage }, result.resultNum),
    );
    const request = ReworkApi.getRemakeResult();
    // With earlier results at hand a failed request can be made good, so it is merely sent;
    // without them it goes through load, and a missing answer stops the page from being built.
    const outcomes = before.length ? (await this.send(request)).data : await this.load(request);
    // The arrow hands over the outcome alone: given to map directly, count would take the index as
    // its starting value. An empty list from the server is kept, as ?? steps in just for null or
    // undefined.
    return outcomes?.map((outcome) => count(outcome)) ?? (before.length ? before : undefined);
  }

  private rowsOf(rework: RemakeDetailsEntity): Rows {
    const { material_bind_info, edit: change, remarks, remake_start_time } = S.loaded;
    const material = detail(material_bind_info, null, {
      buttons: [{ text: change, onTap: () => void pushRemakeMaterialInfo(rework, true) }],
    });
    // Keys run count0, count1 and so on. The rows are the same objects as in counts, from which
    // finish later reads what was typed.
    return {
      ...(this.isByCode ? { outcome: this.outcome } : Object.fromEntries(this.counts.map(({ row }, n) => [`count${n}`, row]))),
      happened: this.happened,
      back: this.back,
      ...(this.isByCode && rework.isMaterialBind === '1' && { material }),
      remark: edit(remarks, { key: 'remark', multiline: true }),
      gap: gap(),
      ...reworkRows(rework, this.isByCode),
      startedAt: detail(remake_start_time, rework.repairStartTime),
    };
  }

  private chooseStep(from?: string | null): Promise<Choice | undefined> {
    const { taskNo, productCode } = this.rework!;
    return choose.entry(() => this.send(ReworkApi.getProcessList(taskNo, productCode, from)), S.loaded.no_remake_produce)();
  }
  private async chooseStepBack(): Promise<Choice | undefined> {
    const { absent, value } = this.happened;
    // A step of origin that is asked for must have an id first; where it is not asked for, the way
    // back can be chosen without it.
    if (!holds(absent) && !value?.id) return void DvToast.showNormal(S.loaded.please_choose_produce_program);
    return this.chooseStep(value?.id);
  }

  private finish() {
    const { isByCode, reworkId, outcome, counts } = this;
    return this.submit((values) => {
      // Outcomes with a number of 0 are sent too. Ids 1 and 2 with 3 and 0 pieces give
      // [{"repairResult": "1", "resultNum":"3"}, {"repairResult": "2", "resultNum":"0"}].
      const results = isByCode
        ? [outcomeText(outcome.value!.id)]
        : counts.map(({ outcome: { id }, row }) => outcomeText(id, `, "resultNum":"${row.value}"`));
      const inputMode = isByCode ? ReworkWay.byCode : ReworkWay.byQuantity;
      return this.send(ReworkApi.endRepair(reworkId, { ...values, inputMode, repairResult: `[${results.join(', ')}]` }));
    });
  }
}
