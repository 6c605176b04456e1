/*
 * Loads the conclusion of one trial, offers an overall verdict with note and pictures beside the
 * check items, and saves or submits the result. The items call read, which fetches the record,
 * renews the verdict, builds the form the first time and passes the items on. The verdict's ids
 * are not taken from the form, so sendAll adds them to the values that submit collects. While the
 * trial runs, the verdict is disabled and saving is the only action.
 */
import { CheckItemEntity } from '@/entity/check/CheckItemEntity';
import type { MoldTrialDetailEntity } from '@/entity/trial/MoldTrialDetailEntity';
import { MoldTrialEntity } from '@/entity/trial/MoldTrialEntity';
import type { TrialConclusionEntity } from '@/entity/trial/TrialConclusionEntity';
import { TrialState } from '@/entity/trial/trialStates';
import type { ApiRequest, Values } from '@/network/Api';
import { TrialApi } from '@/network/api/TrialApi';
import type { ApiResponse } from '@/network/ApiResponse';
import type { Action } from '@/page_kit/action/Action';
import { CheckItems } from '@/page_kit/conclusion/CheckItems';
import { ConclusionRow } from '@/page_kit/conclusion/ConclusionRow';
import { Conclusions } from '@/page_kit/conclusion/Conclusions';
import { AutoSave } from '@/page_kit/form/AutoSave';
import { Stored } from '@/page_kit/form/collect';
import { FormController } from '@/page_kit/form/FormController';
import { picturesOf } from '@/page_kit/form/picturesOf';
import { S } from '@/resources/S';
import type { TrialConclusionArgs } from '@/router/TrialRoute';
import { edit, gap, own, type Rows } from '@/ui_kit/DvForm/DvFormEntity';
import { trialCheck, trialItems } from '../trialCheck';

/** Says what has come of a trial. What is found of each item saves itself; the rest waits for the buttons. */
export class TrialConclusionController extends FormController<TrialConclusionArgs> {
  readonly title = S.loaded.trial_conclusion;
  private readonly recordId = this.getArgOrParams('recordId') ?? null;
  /**
   * Fields are set up from top to bottom: isRunning is worked out from this one and goes into the
   * items, so their order matters.
   */
  readonly state = this.getArgOrParams('type') ?? TrialState.toConclude;
  trial = this.getArg('model');
  /** As long as the trial goes on, nobody can say whether the mould has passed. */
  private readonly isRunning = this.state === TrialState.inTrial;
  /**
   * Undefined until the first read, which is why machineType below is a function that looks here
   * when it is asked.
   */
  private record?: TrialConclusionEntity;
  /**
   * Replaced on each read. Whoever needs it must go through this.verdict at that moment and not
   * keep the object.
   */
  private verdict = CheckItemEntity.read({});
  private readonly verdicts = new Conclusions<CheckItemEntity>(this, {});
  form?: Rows;
  protected override storedRecord = new Stored(); // its record is not read by `load`

  readonly autoSave = new AutoSave(this);
  readonly items = new CheckItems(
    this,
    trialCheck({ isRunning: this.isRunning, machineType: () => this.record?.machineCtrlType }),
    () => this.read(),
  );

  /** A link can say any name: the server knows the mould. */
  override onInit() {
    // A trial that the opener passed along is shown as it is, without a request.
    if (this.trial) return;
    const request = TrialApi.getDetailsForMoldTrial(this.recordId);
    const take = (trial: MoldTrialDetailEntity) => {
      // The blank entity comes first, so what the server sends wins and fields it leaves out keep
      // their blank values.
      this.trial = { ...MoldTrialEntity.read({}), ...trial };
      this.update();
    };
    // No error message is wanted, as the page can do without the trial and then merely lacks its
    // card.
    void this.questions.propose('trial', request, take, { showErrorMsg: false });
  }
  override async onBack() {
    // The auto-save is asked to leave only after the inherited check has agreed.
    return (await super.onBack()) && this.autoSave.leave();
  }

  private async read(): Promise<ApiResponse<CheckItemEntity[]>> {
    const { data, ...response } = await this.send(TrialApi.getConclusion(this.recordId));
    // An answer without data is treated like a failed one: record, verdict and form stay as they
    // were.
    if (response.code !== '1' || !data) return { ...response, data: null };
    this.record = data;
    [this.verdict] = this.verdicts.renew([this.verdictOf(data)]) as [CheckItemEntity];
    this.form ??= this.rowsOf(data); // what was typed stays
    this.update();
    return { ...response, data: trialItems(data.items, this.isRunning) };
  }

  private verdictOf({ conclusionId, conclusionName, defaultValue, options, itemId, isCanChange }: TrialConclusionEntity) {
    // If several options bear the default name, the last one counts.
    const usual = options?.findLast((option) => option.conclusionName === defaultValue);
    // The default is proposed only while nothing has been concluded and the trial is not running.
    // With a stored name 'B' and a default 'A', isOpen is false and 'B' stays; with neither id nor
    // name stored, 'A' is filled in.
    const isOpen = !conclusionId && !conclusionName && !this.isRunning;
    return {
      ...CheckItemEntity.read({}),
      itemId,
      isCanChange,
      checkContent: S.loaded.final_result,
      conclusionType: '4',
      mustInput: !this.isRunning,
      conclusionId: (isOpen && usual?.conclusionId) || conclusionId,
      conclusionName: (isOpen && usual?.conclusionName) || conclusionName,
      options: options && options.map((option) => ({ ...option, bgType: 'hex' })),
    };
  }

  private rowsOf({ note, linkFile }: TrialConclusionEntity): Rows {
    const { remarks, picture } = S.loaded;
    // The form is built once but the verdict is replaced on each read, so the row fetches it anew
    // whenever it is drawn.
    return {
      verdict: own(() => <ConclusionRow row={this.verdict} conclusions={this.verdicts} disabled={this.isRunning} />),
      note: edit(remarks, { key: 'note', value: note, multiline: true }),
      pictures: picturesOf(linkFile, picture, 'MoldTrialManage', 'pics'),
      gap: gap(),
    };
  }

  get actions(): Action[] {
    const { save_label, save_success, renovate_submit, submit_success } = S.loaded;
    const { recordId, isRunning } = this;
    const save: Action = {
      text: save_label,
      done: save_success,
      closes: true,
      run: () => this.sendAll(TrialApi.saveResult),
    };
    if (isRunning) return [save];
    const submit = () => this.sendAll((values) => TrialApi.submitResult({ ...values, recordId }));
    // Beside submit, the save button keeps its behaviour and only changes its colour.
    return [
      { ...save, color: 'lineGrey' },
      { text: renovate_submit, done: submit_success, closes: true, run: submit },
    ];
  }

  /** The server judges by what it has: the items come first. */
  private async sendAll(tell: (form: Values) => ApiRequest<unknown>) {
    // If the auto-save does not complete, nothing is sent and the result is undefined.
    if (!(await this.autoSave.complete())) return undefined;
    // Read only after the wait, since a read in the meantime may have put another object in
    // this.verdict.
    const { itemId, conclusionId } = this.verdict;
    return this.submit((values) => this.send(tell({ ...values, itemId, conclusionId })));
  }
}
