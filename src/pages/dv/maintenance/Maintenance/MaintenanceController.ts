/*
 * Runs the page of one maintenance of a machine or mould, from noting its check items to
 * finishing, approving, invalidating or removing it. A load goes through read(): the record has to
 * come first, since its nodeId leads to the check items and its objectId to the documents. On its
 * way the record also fills the course and adjusts the scan lock. Course and spare parts save
 * through the one autoSave, which leaving the page and finishing the maintenance go through as
 * well.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { flag, int } from '@/core_kit/json/entity';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { CheckItemEntity } from '@/entity/check/CheckItemEntity';
import type { MaintenanceEntity } from '@/entity/maintenance/MaintenanceEntity';
import type { Target } from '@/entity/Target';
import { MaintenanceApi } from '@/network/api/MaintenanceApi';
import type { ApiResponse } from '@/network/ApiResponse';
import type { Acting, Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import type { Check } from '@/page_kit/conclusion/Check';
import { CheckItems } from '@/page_kit/conclusion/CheckItems';
import { checkMenu, invalidate } from '@/page_kit/conclusion/checkMenu';
import { ScanLock } from '@/page_kit/conclusion/ScanLock';
import { AutoSave } from '@/page_kit/form/AutoSave';
import { Questions } from '@/page_kit/Questions';
import { ModuleDocuments } from '@/page_kit/record/ModuleDocuments';
import { S } from '@/resources/S';
import type { MaintenanceArgs } from '@/router/DeviceMaintainRoute';
import { maintenanceTwins } from '../maintenanceTwins';
import { Course } from './Course';
import { UsedParts } from './UsedParts';

/**
 * A number, since checkStatus is parsed as an int: the list turns the id of its tab '2' into 2
 * when it opens a task.
 */
const ended = 2;

/** A maintenance on which somebody works: all that he notes saves itself, and in the end he finishes it. */
export class MaintenanceController extends DvPageController<MaintenanceArgs> implements Acting {
  /**
   * Has to stay above the other fields: twin, rights, check and course read it while they are
   * being initialised.
   */
  readonly target: Target = this.route.name.startsWith('/Mold') ? 'mold' : 'device';
  readonly twin = maintenanceTwins[this.target];
  private readonly id = this.getArgOrParams('maintenanceId') ?? null;
  /**
   * Comes from the route and not from the record, so a reload does not change it. Without the
   * argument it is 0, which counts as not ended.
   */
  readonly status = this.getArgOrParams('checkStatus', int) ?? 0;
  /** It is shown where all that was done to a machine or mould is. */
  private readonly isOverview = this.getArgOrParams('readOnly', flag) ?? false;
  readonly rights = new Rights(this, this.twin.area);
  private readonly questions = new Questions(this);
  record: MaintenanceEntity | null = null;
  private readonly documents = new ModuleDocuments(this, this.twin.documents);

  private readonly check = {
    kind: `${this.target}/maintain`,
    readOnly: this.status === ended,
    lock: new ScanLock(this.target, this.getArg('isScanned') ?? false),
    plain: AccountUtils.isAssembleMode(),
    folder: 'maintenance',
    getItems: (groupId) => MaintenanceApi.getGroup(this.target, this.id, groupId, this.isOverview),
    getItem: (itemId) => MaintenanceApi.getItem(this.target, itemId),
    saveConclusion: (itemId, conclusionId) => MaintenanceApi.saveConclusion(this.target, itemId, conclusionId),
    submitItem: (form) => MaintenanceApi.submitItem(this.target, form),
  } satisfies Check;
  readonly autoSave = new AutoSave(this);
  readonly items = new CheckItems(
    this,
    this.check,
    () => this.read(),
    () => this.readRecord(),
  );
  /**
   * The type is passed as a function because no record is there yet when this field is set, and
   * for a machine the record may decide the type.
   */
  readonly course = new Course(this, this.target, this.id, () => this.systemType);
  /**
   * Worked out at each call for the same reason: before the record has come, macOrMoldId would be
   * null.
   */
  readonly spareParts = new UsedParts(this, () => ({
    objectId: this.id,
    macOrMoldId: this.record?.objectId ?? null,
    sysType: this.systemType,
    useType: this.twin.useType,
  }));

  get hasEnded() {
    return this.check.readOnly;
  }
  /**
   * Moulds are always 'IMM'. A machine takes the type of its record, and the user's own type as
   * long as the record gives none.
   */
  private get systemType() {
    return this.target === 'mold' ? 'IMM' : (this.record?.systemType ?? AccountUtils.getSystemType());
  }

  override onBack() {
    return this.autoSave.leave();
  }

  reload() {
    return this.items.refresh();
  }

  private readRecord() {
    return this.questions.askOnce('record', MaintenanceApi.getRecord(this.target, this.id, this.isOverview), (record) => {
      this.record = record;
      this.check.lock.expectedId = record.objectId;
      // Can open the lock but not close it: one that is open already stays so whatever the record
      // says.
      this.check.lock.isOpen ||= record.isCode === '0';
      this.course.fill(record);
      this.update();
    });
  }

  /** What is to be done stands with the record's plan. */
  private async read(): Promise<ApiResponse<CheckItemEntity[]>> {
    // Splits the record from the rest of the answer, so that without a record the caller still
    // gets the code and whatever else came with it.
    const { data: record, ...response } = await this.readRecord();
    if (!record) return { ...response, data: null };
    // Neither this nor the documents are waited for, so the check items are not held up. The parts
    // are read only now because their sysType may come from the record.
    void this.spareParts.read();
    void this.documents.lookFor({ [this.twin.documentsOf]: record.objectId });
    return this.send(MaintenanceApi.getItems(this.target, record.nodeId, this.isOverview));
  }

  get foot(): Action[] {
    const { complete_maintain: text } = S.loaded;
    const question = S.loaded[this.twin.finishQuestion];
    // There is nothing to finish before the record has come, nor after the maintenance has ended.
    return this.record && !this.hasEnded ? [{ text, question, done: '', closes: true, run: () => this.finish() }] : [];
  }

  private async finish() {
    // Each step must succeed before the next: every line has its part, then all notes are saved,
    // and only then the finish is sent. Undefined means that it was not sent.
    if (!this.spareParts.areChosen) return undefined;
    return (await this.autoSave.complete()) ? this.send(MaintenanceApi.finish(this.target, this.id)) : undefined;
  }

  get menu(): Action[] {
    const { target, id, record, hasEnded, documents } = this;
    if (!record || this.isOverview) return [];
    const own = checkMenu({
      approve: {
        right: 'audit',
        // Approval is for an ended record that is not wasted, and only while its auditStatus is
        // not '1'. With auditStatus '1' the record can still be invalidated.
        fits: () => hasEnded && !record.wasted && record.auditStatus !== '1',
        run: () => this.approve(),
      },
      invalidate: {
        fits: () => hasEnded && !record.wasted,
        run: () => invalidate((reason) => this.send(MaintenanceApi.invalidate(target, id, reason))),
      },
      remove: {
        // Removing is the counterpart for a running maintenance, and only for one whose record has
        // isManual set; once ended, it can only be invalidated.
        fits: () => !hasEnded && record.isManual,
        question: S.loaded[this.twin.removeQuestion],
        done: '',
        run: () => this.send(MaintenanceApi.remove(target, id)),
      },
    });
    return hasEnded ? own : [...own, documents.action];
  }

  /** Who has been refused knows why, and finds the record in its list as it is now. */
  private async approve() {
    await this.send(MaintenanceApi.approve(this.target, this.id));
    this.route.close(true);
    return undefined;
  }
}
