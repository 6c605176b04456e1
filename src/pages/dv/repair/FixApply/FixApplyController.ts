/*
 * Runs the form that asks for a repair, from building its rows to sending them. Without a record
 * id the form stands at once and is given defaults. With one, `form` stays undefined until the
 * earlier application has been read, and the rows then start from its values. The target chooses
 * the title, the key of the object and the folder for pictures, and goes along with each request
 * made here.
 */
import { AccountUtils } from '@/account/AccountUtils';
import type { FixApplyEntity } from '@/entity/repair/FixApplyEntity';
import { RepairFormApi } from '@/network/api/RepairFormApi';
import type { Action } from '@/page_kit/action/Action';
import { BoxUploadUtil } from '@/page_kit/form/BoxUploadUtil';
import { choose, untilNow } from '@/page_kit/form/choose';
import { filled } from '@/page_kit/form/collect';
import { S } from '@/resources/S';
import { choiceOf, edit, gap, pictures, select, storedChoice } from '@/ui_kit/DvForm/DvFormEntity';
import { FixFormController } from '../FixFormController';

/**
 * `as const` keeps the titles as literal types, so the compiler can check them as keys of the
 * texts.
 */
const twins = {
  device: { title: 'fix_mac_apply', objectKey: 'deviceId', folder: 'AddMacFix' },
  mold: { title: 'fix_mold_apply', objectKey: 'moldId', folder: 'AddMoldFix' },
} as const;

/** Asks for the repair of a machine or a mould, in plants where others then take it in hand. */
export class FixApplyController extends FixFormController {
  /**
   * Needs the target from the base class, whose fields are set first. `title` reads this one and
   * has to stay below it.
   */
  private readonly own = twins[this.target];
  readonly title = S.loaded[this.own.title];
  form?: ReturnType<FixApplyController['rowsOf']>;

  override onInit() {
    if (this.recordId) return void this.readApplication();
    this.form = this.rowsOf();
    // Only a new application gets defaults; one that is handed in again keeps what was stored.
    this.readDefaults(this.form);
  }

  /** One that was sent back, or revoked, is handed in again. */
  private async readApplication() {
    const { target, recordId, processType } = this;
    const data = await this.load(RepairFormApi.getFixApplyDetails(target, { recordId, processType }));
    if (!data) return;
    // Set before the rows are built, and sent along later by `apply`. An empty type in the
    // application leaves the present one in place.
    if (target === 'device') this.sysType = data.systemType || this.sysType;
    this.form = this.rowsOf(data);
    if (this.hasCustoms) void this.customs.load(data.customs);
    this.quote(data.objId, data.productId);
    this.update();
  }

  /**
   * With `from` the rows show what was stored. Without it there is also a row for the workshop,
   * the applicant is the user who is logged in, and the note comes from the page's `memo`.
   */
  private rowsOf(from?: FixApplyEntity) {
    const t = S.loaded;
    const { own, customs } = this;
    const subject = this.subjectRows(own.objectKey, from);
    const { object, urgency, product } = subject;
    const part = select(t.fault_location, this.chooseParts, {
      key: 'fixObjId',
      value: storedChoice(from?.fixObj, from?.fixObjId),
    });
    // The chooser gets a function instead of the part's value, so it can ask for the part chosen
    // by then, not the one present when the rows were built.
    const problem = select(
      t.problem_type,
      this.chooseProblems(() => part.value),
      {
        key: 'questionTypeId',
        value: storedChoice(from?.questionType, from?.questionTypeId),
      },
    );
    const repairer = select(t.recommend_fix_person_label, this.chooseStaff({ isSingleChoose: true, addNoneOption: true }), {
      key: 'recommendFixManId',
      value: storedChoice(from?.recommendFixMan, from?.recommendFixManId),
    });
    const past = choose.time(untilNow);
    // The minimum is made inside a function, so it need not be fixed at the moment the form is
    // built.
    const future = choose.time(() => ({ min: new Date() }));
    return {
      ...(!from && { workshop: this.workshopRow(subject, part, problem, repairer) }),
      object,
      urgency,
      gap: gap(),
      number: this.numberRow(from?.fixNum),
      part,
      problem,
      repairer,
      begin: select(t.fix_fault_start_time, past, { key: 'badStartTime', value: choiceOf(from?.badStartTime) }),
      end: select(t.fix_expected_time, future, { key: 'expectRepairEndTime', value: choiceOf(from?.expectRepairEndTime) }),
      applicant: select(t.apply_person_label, null, { value: choiceOf(from ? from.applyName : AccountUtils.getUsername()) }),
      fault: edit(t.fix_fault_obj, { key: 'faultPhenomenon', multiline: true, clearable: true, value: from?.faultPhenomenon }),
      note: edit(t.remarks, {
        key: 'note',
        multiline: true,
        clearable: true,
        value: from ? from.note : this.getArgOrParams('memo'),
      }),
      pictures: pictures(t.picture, own.folder, {
        key: 'images',
        hideCount: true,
        value: BoxUploadUtil.stored(from?.imgNote),
      }),
      product,
      customs,
    };
  }

  get actions(): Action[] {
    return [{ text: S.loaded.renovate_submit, closes: true, run: () => this.tell(this.apply()) }];
  }

  private apply() {
    // The type is read when the user submits, after an earlier application may have replaced it.
    const { target, recordId, processType, sysType } = this;
    // Whether the server watches the machine is known only if it was chosen here.
    const isMonitor = String(this.form?.object.value?.isMonitor ?? '1');
    return this.submit((values) => {
      // These values are spread last, so they win over a row with the same key. For a mould the
      // spread of `false` adds nothing, and `isMonitor` is not sent.
      const order = filled({ recordId, processType, sysType, ...(target === 'device' && { isMonitor }) });
      return this.send(RepairFormApi.addFixApply(target, { ...filled(values, this.storedRecord), ...order }));
    });
  }
}
