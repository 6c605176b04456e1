/*
 * Loads a record, lets the user give a verdict, sort pieces and fill in further conclusions, and
 * saves as he works. The answer goes through take into the verdict and the other conclusions, from
 * which rowsOf builds the form once. Edits go by saveSoon to store and sendAll; the buttons reach
 * the same store through finish. After a conclusion is saved, renew reads the record again and
 * replaces what the server decides, leaving typed text and pictures alone. Two counters keep an
 * older answer from undoing newer sorting.
 */
import { untilBack } from '@/core_kit/overlay/untilBack';
import { CheckItemEntity } from '@/entity/check/CheckItemEntity';
import type { ConclusionsDetailEntity, OtherConclusionEntity } from '@/entity/unqualified/UnqualifiedEntities';
import type { RequestOptions } from '@/network/Api';
import { atOnce } from '@/network/api/atOnce';
import { UnqualifiedApi } from '@/network/api/UnqualifiedApi';
import { type ApiResponse, failure } from '@/network/ApiResponse';
import type { Action } from '@/page_kit/action/Action';
import { ConclusionRow } from '@/page_kit/conclusion/ConclusionRow';
import { Conclusions } from '@/page_kit/conclusion/Conclusions';
import { AutoSave } from '@/page_kit/form/AutoSave';
import { CustomFields } from '@/page_kit/form/CustomFields';
import { keysOf } from '@/page_kit/form/uploadBy';
import { attached, attachTo } from '@/page_kit/record/attachments';
import { S } from '@/resources/S';
import { goUnqualifiedVerdictDetailPage } from '@/router/UnqualifiedRoute';
import { edit, gap, own, pictures, type Rows } from '@/ui_kit/DvForm/DvFormEntity';
import { ReviewController } from '../ReviewController';
import { DefectAmounts } from './DefectAmounts';
import { splitDefects } from './splitDefects';

/** The verdicts that say it of all pieces, by their ids; with the others they are sorted. */
const passes: Record<string, boolean | undefined> = { 让步: true, 报废: false };
/**
 * A missing type counts as 'selectType' and gives '0'; a type that is neither this nor 'intType'
 * gives '1'.
 */
const typeOf = ({ conclusionChooseValueType: type }: OtherConclusionEntity) =>
  !type || type === 'selectType' ? '0' : type === 'intType' ? '2' : '1';

/** Decides what is to be done with products that are not as they should be. It saves itself while one works. */
export class VerdictController extends ReviewController {
  readonly title = S.loaded.add_check;
  /**
   * Unset until the first load succeeds; sendAll relies on it being there.
   */
  private record?: ConclusionsDetailEntity;
  private verdict = CheckItemEntity.read({});
  private others: CheckItemEntity[] = [];
  private readonly pictures = pictures(S.loaded.picture, '', {
    hideCount: true,
    upload: attachTo('unqualified'),
    onChange: () => this.saveSoon(),
  });
  /** How often the user has sorted pieces, and how often he had when the server last took it. */
  private splits = 0;
  /**
   * Moves only when a save is answered with code '1', and then to the count noted before sending,
   * not to the current one.
   */
  private savedSplits = 0;
  form?: Rows;

  readonly autoSave = new AutoSave(this);
  /**
   * The verdict is saved with the whole record, unlike the further conclusions, which are each
   * sent by themselves.
   */
  private readonly verdicts = new Conclusions<CheckItemEntity>(this, {
    save: () => ({ send: (options) => this.store('1', options) }),
    onSaved: () => this.renew(),
  });
  private readonly further = new Conclusions<CheckItemEntity>(this, {
    save: ({ itemId, conclusionName }) => UnqualifiedApi.saveOneConclusion(itemId, conclusionName ?? ''),
    onSaved: () => this.renew(),
  });

  /**
   * The order matters: the rows draw from this.record and this.verdict, so take must come before
   * the form is set.
   */
  override async onInit() {
    super.onInit();
    const record = await this.load(UnqualifiedApi.conclusionsDetail(this.unqualifiedId));
    if (!record) return;
    this.take(record);
    // Set here and not in take, so that reading the record again does not drop pictures added
    // since. Without files the ids join to an empty string.
    this.pictures.value = attached((record.checkInfo?.linkFile ?? []).map(({ attachFileId }) => attachFileId).join());
    this.form = this.rowsOf(record);
    this.update();
  }
  override onBack() {
    return this.autoSave.leave();
  }

  readonly actions: Action[] = [
    { text: S.loaded.save_label, color: 'lineBlue', closes: true, run: () => this.finish('1') },
    { text: S.loaded.renovate_submit, closes: true, run: () => this.finish('0') },
  ];

  /** What the server makes of a conclusion: how many pieces pass, for instance. What is being typed stays. */
  private renew() {
    // Noted when asking and compared when the answer comes. If 2 was saved and he sorts a third
    // time meanwhile, 2 differs from 3 and his own lines are kept.
    const { savedSplits } = this;
    const take = (record: ConclusionsDetailEntity) => {
      // What he has sorted since is newer than the answer.
      const isOlder = savedSplits !== this.splits;
      // Just the lines are carried over; the verdict and the other conclusions still come from the
      // answer.
      if (isOlder) record.unqualifiedDefectiveDetailModels = this.record!.unqualifiedDefectiveDetailModels;
      this.take(record);
      this.update();
    };
    const request = UnqualifiedApi.conclusionsDetail(this.unqualifiedId);
    void this.questions.propose('record', request, take, { showErrorMsg: false });
  }
  /**
   * Shared by the first load and by renew, so it must not touch what the user types in the text
   * fields.
   */
  private take(record: ConclusionsDetailEntity) {
    this.record = record;
    const { checkInfo } = record;
    // There is one verdict, so its itemId is a fixed word. The server's own id for it, resultId,
    // is read from the record when sending.
    [this.verdict] = this.verdicts.renew([
      CheckItemEntity.read({
        itemId: 'verdict',
        checkContent: S.loaded.final_result,
        conclusionType: '4',
        mustInput: 1,
        conclusionId: checkInfo?.resultContentId,
        conclusionName: checkInfo?.resultContent,
        optListConclusion: checkInfo?.resultChooseValue?.map((one) => ({
          ...one,
          bgType: 'hex',
          typeValue: one.conclusionColor,
        })),
      }),
    ]) as [CheckItemEntity];
    // The ids change roles here: a conclusion's own id becomes itemId, and the id of its chosen
    // content becomes conclusionId. An empty content falls back to that id as the name. The order
    // must stay that of otherConclusion, as the rows look up isCanChange by place.
    this.others = this.further.renew(
      (checkInfo?.otherConclusion ?? []).map((one) =>
        CheckItemEntity.read({
          itemId: one.conclusionId,
          checkContent: one.conclusionName,
          conclusionType: typeOf(one),
          mustInput: one.isMust === '1',
          conclusionId: one.conclusionContentId,
          conclusionName: one.conclusionContent || one.conclusionContentId,
          optListConclusion: one.conclusionChooseValue,
        }),
      ),
    );
  }

  /**
   * Sends with '1', so saving along the way never hands the record on.
   */
  private saveSoon() {
    this.autoSave.soon('record', (_, options) => this.store('1', options));
  }

  /**
   * Runs once per page. The rows made by own read the current record each time they are drawn and
   * so follow renew, while the edit rows get their value just here and keep what is typed.
   */
  private rowsOf({ checkInfo, analyseInfo, customs }: ConclusionsDetailEntity): Rows {
    const t = S.loaded;
    const onChange = () => this.saveSoon();
    const written = { multiline: true, maxLength: 200, onChange };
    const fields = new CustomFields(this, 'unqualifiedCustomColumn', onChange);
    void fields.load(customs);
    // A function, because isCanChange may differ after the record is read again. A missing value
    // counts as fixed.
    const isFixed = () => this.record?.checkInfo?.isCanChange !== 1;
    return {
      verdict: own(() => <ConclusionRow row={this.verdict} conclusions={this.verdicts} readOnly={isFixed()} />, {
        // Asks for a verdict only where one can still be given; otherwise it yields false or the
        // verdict is there.
        check: () => !isFixed() && !this.verdict.conclusionId && t.please_choose_final_result,
      }),
      defects: own(() => (
        <DefectAmounts
          lines={this.record?.unqualifiedDefectiveDetailModels ?? []}
          pass={passes[this.verdict.conclusionId ?? '']}
          readOnly={isFixed() || !this.verdict.conclusionId} // it says first whether they are sorted
          onSplit={(line, which, typed) => {
            // Changes the line inside the record, which is what sendAll reads later. With five
            // pieces, typing 7 as passed stores 5 and 0. The counter must rise as well, or a
            // renewed record could overwrite the new numbers.
            splitDefects(line, which, typed);
            this.splits++;
            onChange();
            this.update();
          }}
        />
      )),
      remark: edit(t.remarks, { key: 'remark', value: checkInfo?.resultRemark, ...written }),
      pictures: this.pictures,
      gap: gap(),
      others: own(() => (
        <div>
          {this.others.map((row, place) => (
            <ConclusionRow
              key={row.itemId}
              row={row}
              conclusions={this.further}
              readOnly={this.record?.checkInfo?.otherConclusion?.[place]?.isCanChange !== 1}
              onOpen={() => void this.once(() => this.openDetail(row))}
            />
          ))}
        </div>
      )),
      gap2: gap(),
      reason: edit(t.reason_analysis, { key: 'reason', value: analyseInfo?.reason, ...written }),
      measures: edit(t.preventive_measure, { key: 'measures', value: analyseInfo?.measures, ...written }),
      customs: fields,
    };
  }

  /**
   * What is pending must be saved before leaving for the detail page; if that fails, the page does
   * not open. The record is read again only when the detail page reports a change.
   */
  private async openDetail({ itemId }: CheckItemEntity) {
    const itemList = this.record?.checkInfo?.otherConclusion ?? [];
    const isCanEdit = itemList.find(({ conclusionId }) => conclusionId === itemId)?.isCanChange === 1;
    if (!(await this.autoSave.complete())) return;
    if (await goUnqualifiedVerdictDetailPage({ conclusionId: itemId, itemList, isCanEdit })) this.renew();
  }

  /**
   * '0' hands the record on and needs a complete form; '1' merely saves and skips that check.
   */
  private async finish(onlySave: '0' | '1') {
    // What the plant has added may wait until the record is handed on.
    if (onlySave === '0' && !(await this.isComplete())) return undefined;
    // Whatever autosave still holds is sent first. If untilBack gives nothing truthy, the final
    // save is not sent at all.
    return (await untilBack(this.autoSave.now())) ? this.store(onlySave, atOnce) : undefined; // the newest comes last
  }
  /**
   * The way for autosave, the verdict and both buttons alike, so inTurn gets to order all savings
   * of the record.
   */
  private store(onlySave: '0' | '1', options?: RequestOptions) {
    return this.autoSave.inTurn(() => this.sendAll(onlySave, options));
  }
  private async sendAll(onlySave: '0' | '1', options?: RequestOptions): Promise<ApiResponse<unknown>> {
    // Tells collect whether this save is a silent one, as autosave may ask through its options.
    const collected = await this.collect(options?.showErrorMsg === false);
    if (!collected) return failure(''); // a picture has not arrived: without it, nothing is sent
    // The remark travels inside the verdict and not as a field of its own, so it is taken out of
    // the values here.
    const { remark, reason, measures, ...values } = collected;
    // Copied before the request goes out: pieces sorted while it is under way then still count as
    // unsaved.
    const { splits } = this;
    const { checkInfo, unqualifiedDefectiveDetailModels: lines } = this.record!;
    const verdict = {
      conclusionId: checkInfo?.resultId ?? '',
      conclusionContent: this.verdict.conclusionName ?? '',
      remark: remark ?? '',
    };
    // A count that was cleared is null and goes out as an empty string, whereas 0 stays 0.
    const defects = (lines ?? []).map(({ id, defectiveNum, standNum, defectiveId, recordFlag }) => ({
      id,
      defectiveNum: defectiveNum ?? '',
      standNum: standNum ?? '',
      defectiveId,
      recordFlag,
    }));
    const response = await UnqualifiedApi.saveConclusion({
      ...values,
      reason: reason ?? '',
      measures: measures ?? '',
      unqualifiedId: this.unqualifiedId,
      conclusions: JSON.stringify([verdict]),
      defectiveDetail: JSON.stringify(defects),
      pics: keysOf(this.pictures.value).join(),
      onlySave,
      auto: '1',
    }).send(options);
    // On failure savedSplits stays behind, so a later renew still keeps the user's numbers.
    if (response.code !== '1') return response;
    this.savedSplits = splits;
    // Marks the page as having changed something, however it is left afterwards.
    this.route.outcome = true;
    return response;
  }
}
