/*
 * Keeps one form for entering, showing and changing a finished repair. Without a record id, onInit
 * builds the rows, reads the defaults and names the workshop. With one, readRecord loads the
 * record, locks the form and builds the rows from it; the edit entry in the menu lifts the lock.
 * Reloading after a change reads the record once more, which locks the form again.
 */
import { flagOrFalse } from '@/core_kit/json/entity';
import type { Route } from '@/core_kit/pages/DvPageController';
import type { FixRecordEntity } from '@/entity/repair/FixRecordEntity';
import { RepairApi } from '@/network/api/RepairApi';
import { RepairFormApi } from '@/network/api/RepairFormApi';
import type { Action } from '@/page_kit/action/Action';
import { BoxUploadUtil } from '@/page_kit/form/BoxUploadUtil';
import { choose, untilNow } from '@/page_kit/form/choose';
import { filled } from '@/page_kit/form/collect';
import { currentUser } from '@/page_kit/form/currentUser';
import { getWorkshops } from '@/page_kit/list/workshops';
import { S } from '@/resources/S';
import type { FixFormArgs } from '@/router/RepairRoute';
import {
  choiceOf,
  detail,
  edit,
  gap,
  pictures,
  select,
  type SelectRow,
  storedChoice,
  suggest,
} from '@/ui_kit/DvForm/DvFormEntity';
import { FixFormController, peopleOf } from '../FixFormController';

/**
 * The titles and save labels are keys into S.loaded, looked up when they are needed. objectKey is
 * the form field that carries the id of the machine or mould.
 */
const twins = {
  device: {
    title: 'device_fix_detail',
    newTitle: 'fix_mac_apply',
    save: 'renovate_submit',
    objectKey: 'fixDeviceId',
    folder: 'SimpleMacFix',
  },
  mold: {
    title: 'mold_fix_detail',
    newTitle: 'fix_mold_apply',
    save: 'save_label',
    objectKey: 'fixMoldId',
    folder: 'SimpleMoldFix',
  },
} as const;

/** As a part of another page it only shows the repair. */
const partOf = ({ name }: Route, args: FixFormArgs): Route => ({
  name,
  params: {},
  args: { ...args, readOnly: true },
  // The embedded form has no page of its own to close, so closing does nothing.
  close: () => {},
});

/** A repair that is entered when it is done, in plants without a process for repairs; later it is shown, and can be changed. */
export class FixRecordController extends FixFormController {
  private readonly own = twins[this.target];
  /**
   * Fixed for the controller's life, unlike readOnly, which editing switches off and reading
   * switches on again.
   */
  private readonly isOnlyShown = this.getArgOrParams('readOnly', flagOrFalse) ?? false;
  private record?: FixRecordEntity;
  readonly title: string;
  form?: ReturnType<FixRecordController['rowsOf']>;

  constructor(route: Route, shown?: FixFormArgs) {
    super(shown ? partOf(route, shown) : route);
    this.title = shown ? '' : S.loaded[this.recordId ? this.own.title : this.own.newTitle];
  }

  override onInit() {
    // Not awaited, so the form stays undefined until the record has arrived.
    if (this.recordId) return void this.readRecord();
    this.form = this.rowsOf();
    this.readDefaults(this.form);
    const { workshop } = this.form;
    // A form built from a record has no workshop row, and one that is absent needs no name.
    if (workshop && !workshop.absent) this.nameWorkshop(workshop);
  }
  /** The server has taken what was changed. */
  override reload() {
    return this.readRecord();
  }

  /** Here the workshop is called as in the server's list from the start. */
  private nameWorkshop(row: SelectRow) {
    const take = (workshops: NonNullable<typeof row.value>[]) => {
      // The workshop whose id equals sysType is suggested; without a match it is null.
      suggest(row, workshops.find(({ id }) => id === this.sysType) ?? null);
      this.update();
    };
    void this.questions.ask('workshop', getWorkshops(), take, { showLoading: true });
  }

  private async readRecord() {
    const { target, recordId } = this;
    // For moulds the process type is fetched before the record, whose query carries it. A type
    // that is already known is kept and not asked for again.
    if (target === 'mold')
      this.processType ||= (await this.load(RepairApi.getFixProcess(target, { dataType: '0' })))?.processType ?? null;
    // Without this check a failed question for the process would be followed by a request for the
    // record.
    if (this.loadFailure !== undefined) return false;
    const query = { fixRecordId: recordId, processType: this.processType };
    const record = await this.load(RepairFormApi.getSimpleRecord(target, query, this.isOnlyShown));
    if (!record) return false;
    // An empty system type in the record leaves the present one in place.
    if (target === 'device') this.sysType = record.systemType || this.sysType;
    this.record = record;
    // Locks the form again after an edit has been saved, since reload comes through here too.
    this.readOnly = true;
    this.customs.show(record.customs, false);
    this.form = this.rowsOf(record);
    this.update();
    return true;
  }

  /** What could not be read again is not shown as it was. */
  override get rows() {
    return this.loadFailure === undefined ? super.rows : [];
  }

  private rowsOf(from?: FixRecordEntity) {
    const t = S.loaded;
    const { own, customs } = this;
    const subject = this.subjectRows(own.objectKey, from);
    const { object, urgency, product } = subject;
    const past = choose.time(untilNow);
    const start = select(t.fix_start_time, past, { key: 'fixStartTime', required: true, value: choiceOf(from?.fixStartTime) });
    // Sixteen characters reach as far as the minute: 2024-03-05 09:07:30 becomes 2024-03-05 09:07.
    // A row without a value gives an empty text.
    const minuteOf = ({ value }: SelectRow) => value?.name?.slice(0, 16) ?? ''; // the server may name the second, too
    // The times are compared as text, which holds as long as both are written with leading zeros,
    // year first. A start at 09:07:30 and an end at 09:07 on the same day are equal after the cut
    // and pass; an end at 09:06 brings the message.
    const end: SelectRow = select(t.fix_end_time, past, {
      key: 'fixEndTime',
      required: true,
      value: choiceOf(from?.fixEndTime),
      check: () => minuteOf(end) < minuteOf(start) && t.end_time_cannot_be_earlier_than_start_time,
    });
    const part = select(t.fault_location, this.chooseParts, {
      key: 'fixObjId',
      required: true,
      value: storedChoice(from?.fixObj, from?.fixObjId),
    });
    // Handed over as a function, so the problems can go by the part chosen at that moment and not
    // by the one the form was built with.
    const problems = this.chooseProblems(() => part.value);
    const problem = select(t.problem_type, problems, {
      key: 'questionTypeId',
      required: true,
      value: storedChoice(from?.questionType, from?.questionTypeId),
    });
    const result = select(t.fix_results, this.chooseResult, {
      key: 'fixResultId',
      required: true,
      value: storedChoice(from?.fixResult, from?.fixResultId),
    });
    const long = { multiline: true, clearable: true };
    // A new repair gets a workshop row, the current user as main person and the memo passed to the
    // page as its note. A stored one keeps its own person and note even where they are empty, so
    // opening it never puts the reader's name in. The stored text of used spare parts is hidden
    // while the form can be edited.
    return {
      ...(!from && { workshop: this.workshopRow(subject, part, problem, result) }),
      person: select(t.fix_main_person, this.chooseStaff({ isSingleChoose: true }), {
        key: 'mainFixPersonId',
        required: true,
        value: from ? storedChoice(from.mainFixMan, from.mainFixManId) : currentUser(),
      }),
      object,
      urgency,
      part,
      problem,
      start,
      end,
      result,
      gap: gap(),
      number: this.numberRow(from?.fixNum),
      helpers: select(t.fix_help_person, this.chooseStaff(), {
        key: 'helpFixPersonId',
        value: peopleOf(from?.helpFixMan),
      }),
      fault: select(t.fix_fault_start_time, past, { key: 'badStartTime', value: choiceOf(from?.badStartTime) }),
      description: edit(t.fix_fault_obj, { key: 'faultDescription', ...long, value: from?.faultDescription }),
      work: edit(t.fix_content, { key: 'fixProgramme', ...long, value: from?.fixProgramme }),
      cost: edit(t.fix_costs, { key: 'cost', ...long, value: from?.cost }),
      usedParts: detail(t.spare_part_use, from?.sparePartInformation, { hidden: () => !this.readOnly }),
      spareParts: this.usedParts(
        () => object.value,
        () => this.readOnly,
      ),
      note: edit(t.remarks, { key: 'note', ...long, value: from ? from.note : this.getArgOrParams('memo') }),
      before: pictures(t.fix_photos, own.folder, {
        key: 'fixImages',
        hideCount: true,
        value: BoxUploadUtil.stored(from?.fixImg),
      }),
      after: pictures(t.fix_end_photos, own.folder, {
        key: 'fixEndImages',
        hideCount: true,
        value: BoxUploadUtil.stored(from?.fixEndImg),
      }),
      product,
      customs,
    };
  }

  override get menu(): Action[] {
    // A failed reading leaves no rows, so editing is not offered then.
    const mayEdit = this.readOnly && !this.isOnlyShown && this.rows.length > 0;
    return mayEdit ? [{ text: S.loaded.edit, does: () => this.edit() }] : [];
  }
  private edit() {
    // The rows stay the same objects with the stored values; the custom fields and the quote are
    // started from the stored record.
    this.readOnly = false;
    if (this.hasCustoms) void this.customs.load(this.record?.customs);
    this.quote(this.record?.objId, this.record?.productId);
    this.update();
  }

  get actions(): Action[] {
    if (this.readOnly) return [];
    // A new record closes the page once it is saved, while a changed one stays open to be shown
    // again.
    return [{ text: S.loaded[this.own.save], closes: !this.recordId, run: () => this.tell(this.save()) }];
  }
  private save() {
    const { target, recordId, processType } = this;
    return this.submit((values) => {
      // Spread last, so the record id and process type win over form values of the same name.
      const form = { ...filled(values, this.storedRecord), ...filled({ recordId, processType }) };
      return this.send(RepairFormApi.submitFixRecords(target, form));
    });
  }
}
