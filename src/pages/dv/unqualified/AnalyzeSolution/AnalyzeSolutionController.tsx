/*
 * Shows what a check has concluded about the products and lets the user write the reason and the
 * measures below it. onInit loads the record and rowsOf builds the form, in which each change asks
 * autoSave for a save in the background. The two buttons and that background save all end in tell,
 * which differs only by its flags: auto is '1' in the background alone, and onlySave is '0' only
 * when the record is handed on. A button's own sending first waits for autoSave to settle.
 */
import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { ConclusionsDetailEntity } from '@/entity/unqualified/UnqualifiedEntities';
import type { RequestOptions } from '@/network/Api';
import { atOnce } from '@/network/api/atOnce';
import { UnqualifiedApi } from '@/network/api/UnqualifiedApi';
import { failure } from '@/network/ApiResponse';
import type { Action } from '@/page_kit/action/Action';
import { AutoSave } from '@/page_kit/form/AutoSave';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { filesRow } from '@/page_kit/record/filesRow';
import { S } from '@/resources/S';
import { type ChooseUserReturnData, goChooseUserPage } from '@/router/ChooseRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { detail, edit, type FormValues, gap, groups, own, type Rows } from '@/ui_kit/DvForm/DvFormEntity';
import { DefectOutcomes } from '../DefectOutcomes';
import { ReviewController } from '../ReviewController';

/** Why products were not as they should be, and what will prevent more of them. It saves itself while one writes. */
export class AnalyzeSolutionController extends ReviewController {
  readonly title = S.loaded.analysis_measure;
  private confirmers?: ChooseUserReturnData;
  readonly autoSave = new AutoSave(this);
  form?: Rows;

  override async onInit() {
    super.onInit();
    const record = await this.load(UnqualifiedApi.conclusionsDetail(this.unqualifiedId));
    if (!record) return;
    this.form = this.rowsOf(record);
    this.update();
  }
  /** One text without the other can't be saved: it is not dropped unasked. */
  override onBack = async () => {
    // Asks only where one text is empty and the other was written by the user and is filled. With
    // a reason typed and no measures, missing is the row of the measures and the dialog opens.
    // With both filled, both empty or nothing touched, autoSave decides about leaving.
    const { missing } = this;
    if (!missing || !this.texts.some(({ touched, value }) => touched && value)) return this.autoSave.leave();
    const { some_conclusion_save_failed_hint: hint, immediate_exit: leftBtnText, continue_save: rightBtnText } = S.loaded;
    const stays = await DvDialog.showConfirmDialog(hint, { leftBtnText, rightBtnText, barrierDismissible: false });
    if (stays) DvToast.showNormal(S.loaded.public_input_hint(missing.title));
    // True lets the page go, so the answer is turned round.
    return !stays;
  };

  private rowsOf({ checkInfo, analyseInfo, unqualifiedDefectiveDetailModels: defects, customs }: ConclusionsDetailEntity): Rows {
    const t = S.loaded;
    // The two texts and the plant's own fields share this handler: a change in any of them asks
    // for the whole record to be saved, under one name.
    const onChange = () => this.autoSave.soon('record', (_, options) => this.saveMeanwhile(options));
    const written = { multiline: true, required: true, onChange };
    const fields = new CustomFields(this, 'unqualifiedCustomColumn', onChange);
    void fields.load(customs);
    return {
      result: detail(t.final_result, checkInfo?.resultContent),
      defects: own(() => <DefectOutcomes defects={defects ?? []} />),
      remark: detail(t.remarks, checkInfo?.resultRemark),
      files: filesRow(t.picture, checkInfo?.linkFile),
      gap: gap(),
      others: groups(
        '',
        (checkInfo?.otherConclusion ?? []).map((one) => ({ text: detail(one.conclusionName, one.conclusionContent) })),
      ),
      gap2: gap(),
      reason: edit(t.reason_analysis, { key: 'reason', value: analyseInfo?.reason ?? null, ...written }),
      measures: edit(t.preventive_measure, { key: 'measures', value: analyseInfo?.measures ?? null, ...written }),
      customs: fields,
    };
  }

  readonly actions: Action[] = [
    { text: S.loaded.save_label, color: 'lineBlue', done: S.loaded.save_success, closes: true, run: () => this.save() },
    { text: S.loaded.renovate_submit, done: S.loaded.submit_success, closes: true, run: () => this.handOn() },
  ];

  /** The plant's own fields may wait until the record is handed on. */
  private get texts() {
    // Empty until the record has been read, so missing finds nothing then either.
    return this.form ? [this.form.reason!, this.form.measures!] : [];
  }
  private get missing() {
    return this.texts.find(({ value }) => !value);
  }
  private async save() {
    // Checks the two texts alone, and collects only when they are complete.
    const values = (await this.isComplete(this.texts)) && (await this.collect());
    return values ? this.tellAtOnce(values, '1') : undefined;
  }
  /** Says what is missing, and leaves the user where he writes. */
  private async saveMeanwhile(options?: RequestOptions) {
    // Gives undefined where a text is missing, a failure where nothing could be collected, and
    // otherwise the server's response.
    const { missing } = this;
    if (missing) return void DvToast.showNormal(S.loaded.public_input_hint(missing.title));
    const values = await this.collect(options?.showErrorMsg === false);
    return values ? this.tell(values, { onlySave: '1', auto: '1' }, options) : failure(''); // a picture has not arrived
  }

  /**
   * The form has to be complete before the confirmers are asked for, and they are kept before
   * submit runs, because tell reads them from the field. They stay there when sending fails, so
   * the next choice begins with them. Coming back without a choice sends nothing.
   */
  private async handOn() {
    const chosen = (await this.isComplete()) && (await this.chooseConfirmers());
    if (!chosen) return undefined;
    this.confirmers = chosen;
    return this.submit((values) => this.tellAtOnce(values, '0'));
  }
  private chooseConfirmers() {
    // Offers the last choice again, or else the one who created the record, as far as head is
    // known.
    return goChooseUserPage({
      chooseMode: 'UNQUALIFIED',
      title: S.loaded.choose_confirm_person,
      emptyChooseNeedHint: true,
      emptyChooseHint: S.loaded.please_choose_least_one_confirm_person,
      businessType: 'IMM',
      chosenDataIds: this.confirmers?.ids ?? this.head?.createUserId,
      chosenDataNames: this.confirmers?.names ?? this.head?.createUserName,
    });
  }

  private async tellAtOnce(values: FormValues, onlySave: '0' | '1') {
    // Whatever the background save resolves to becomes true, so its failed response does not hold
    // this one back. Without true nothing is sent.
    const isSettled = await untilBack(this.autoSave.now().then(() => true)); // the newest comes last
    return isSettled ? this.tell(values, { onlySave, auto: '0' }, atOnce) : undefined;
  }
  private async tell(values: FormValues, way: { onlySave: '0' | '1'; auto: '0' | '1' }, options?: RequestOptions) {
    const { unqualifiedId, confirmers } = this;
    // Both are undefined until confirmers have been chosen.
    const people = { confirmUserId: confirmers?.ids, confirmUserName: confirmers?.names };
    const response = await UnqualifiedApi.saveMeasure({ ...values, unqualifiedId, ...people, ...way }).send(options);
    // Set for background saves too, so the route keeps its outcome even if the user then leaves
    // without a button.
    if (response.code === '1') this.route.outcome = true;
    return response;
  }
}
