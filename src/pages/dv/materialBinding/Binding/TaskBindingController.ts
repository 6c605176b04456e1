/*
 * Runs the form that binds labels to a task, and in assembly plants to one of its procedures. A
 * task comes from a list or a scanned code and passes through fill; a procedure is chosen after
 * it. Each choice hands begin the labels to start from. If those were received for the task,
 * scanning no longer adds labels but verifies them, and the count, the fault, saving and the check
 * for arrival change with it. Otherwise these are left to the base class.
 */
import scanner from 'assets/images/common/scan.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type { MaterialTagEntity } from '@/entity/material/MaterialTagEntity';
import type { MaterialTaskDetailEntity } from '@/entity/materialBinding/BindingEntities';
import { MaterialBindApi } from '@/network/api/MaterialBindApi';
import { ReportWorkApi } from '@/network/api/ReportWorkApi';
import { choose } from '@/page_kit/form/choose';
import { lookUp } from '@/page_kit/lookUp';
import { askAbout, otherPlantRefusal } from '@/page_kit/material/scanLabels';
import { ScanCodeUtils } from '@/page_kit/scan/ScanCodeUtils';
import { ScanParseUtil } from '@/page_kit/scan/ScanParseUtil';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { PushType } from '@/router/ChooseRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { clear, select, storedChoice } from '@/ui_kit/DvForm/DvFormEntity';
import { BindingController, type PrintedCode, type Stored } from './BindingController';

/**
 * A missing part leaves its side empty but keeps the bar: no name and the number 'A1' give ' |
 * A1'.
 */
const joined = (name: string | null | undefined, no: string | null | undefined) => `${name ?? ''} | ${no ?? ''}`;

/** Binds material to a task; in assembly plants to one of its procedures. What was fetched for a task is only verified label by label. */
export class TaskBindingController extends BindingController<MaterialTaskDetailEntity> {
  protected readonly saveText = S.loaded.confirm;
  /**
   * Stands above the procedure field because that one reads it while the object is built.
   */
  private readonly hasProcedures = AccountUtils.isAssembleMode();
  private readonly task = select(S.loaded.remake_taskNo, () => this.chooseTask(), {
    required: true,
    readOnly: Boolean(this.model),
    value: this.model && { id: this.model.taskNo, name: joined(this.model.planNo, this.model.productName) },
    buttons: this.model ? [] : [{ text: S.loaded.scan_code, icon: scanner, onTap: () => this.scanTask() }],
  });
  private readonly procedure = select(S.loaded.procedure, () => this.chooseProcedure(), {
    required: true,
    absent: !this.hasProcedures,
    readOnly: Boolean(this.model),
    value: storedChoice(this.model?.procedureName, this.model?.procedureId),
  });
  readonly form = { task: this.task, procedure: this.procedure };

  get place() {
    return { taskNo: this.task.value?.id ?? '', procedureId: this.procedure.value?.id ?? '' };
  }
  protected stored() {
    return MaterialBindApi.getLabelByReceive(this.place, this.sign);
  }

  private async chooseTask(): Promise<undefined> {
    const task = await choose.task({ pushType: PushType.materialBinding })();
    if (task) await this.fill(task.taskNo, joined(task.planNo, task.productName));
  }
  /** Printed labels name a task; in assembly plants the code of a product does, too. */
  private async scanTask() {
    const code = await ScanCodeUtils.scanText();
    if (code === null) return;
    // What follows the last question mark is read as parameters, or the whole code if it has none:
    // 'x?objectType=taskNo&objectId=7' gives the task '7'.
    const printed = new URLSearchParams(code.split('?').at(-1));
    if (printed.get('objectType') === 'taskNo') {
      // The plant is compared only if the code names one.
      const factory = printed.get('companyId');
      if (factory && factory !== AccountUtils.getFactoryId()) return DvToast.showError(S.loaded.qrcode_can_not_identify_hint);
      return this.fill(printed.get('objectId'));
    }
    if (!this.hasProcedures) return DvToast.showNormal(S.loaded.materialScanError);
    const found = await lookUp(this, MaterialBindApi.getTaskDetailInfoByPartCode(code));
    if (!found) return;
    if (!found.data?.taskNo) return DvToast.showNormal(S.loaded.materialScanError);
    await this.fill(found.data.taskNo, joined(found.data.planNo, found.data.productName));
  }

  /** Takes a task, once the server agrees and the user gives up what he has scanned for another one. */
  private async fill(id: string | null, name?: string) {
    const taskNo = id ?? '';
    // The same task again changes nothing. An empty number is not taken for the same one, even
    // while no task is chosen, and goes on to the server's check.
    if (taskNo && taskNo === this.place.taskNo) return;
    if (!(await lookUp(this, MaterialBindApi.checkTask(taskNo))) || !(await this.mayReplace())) return;
    // With procedures the list starts empty, as stored labels are read once one is chosen. Without
    // them they are read before anything is changed; if that fails, the old task and its labels
    // stay.
    const stored = this.hasProcedures ? { labels: [] } : await this.readStored({ taskNo, procedureId: '' });
    if (!stored) return;
    this.task.value = { id: taskNo, name: name ?? taskNo };
    // A name still being fetched for the former task must not overwrite this one when it arrives.
    this.questions.drop(this.task);
    // Without a name, as after scanning a task label, the number stands in until plan and product
    // are known.
    if (!name) this.readName(taskNo);
    clear(this.procedure);
    this.begin(stored);
  }
  /**
   * Gives undefined if the lookup fails, but an empty list if the server answers without data;
   * callers stop at the first and carry on with the second.
   */
  private async readStored(place: TaskBindingController['place']): Promise<Stored | undefined> {
    const answer = await lookUp(this, MaterialBindApi.getLabelByReceive(place, this.sign));
    return answer && (answer.data ?? { labels: [] });
  }
  private readName(taskNo: string) {
    const take = ({ planNo, productName }: Record<'planNo' | 'productName', string | null>) => {
      this.task.value = { id: taskNo, name: joined(planNo, productName) };
      this.update();
    };
    // Asked in the background with its error message off: if it fails, the task goes on being
    // shown by its number.
    void this.questions.propose(this.task, ReportWorkApi.getTaskDetailInfo(taskNo), take, { showErrorMsg: false });
  }

  private async chooseProcedure(): Promise<undefined> {
    if (!(await this.isComplete([this.task]))) return;
    const { taskNo } = this.place;
    const answer = await lookUp(this, MaterialBindApi.findProduceList(taskNo));
    if (!answer) return;
    if (!answer.data?.length) return void DvToast.showNormal(S.loaded.no_data);
    const chosen = await DvDialog.showListDialog(answer.data, { nameConvert: ({ name, no }) => joined(name, no) });
    if (!chosen) return;
    const { id, name, no, isBindProductCode } = chosen.item;
    if (id && id === this.place.procedureId) return;
    // A procedure marked '1' is turned down with a message, and the former choice stays.
    if (isBindProductCode === '1') return void DvToast.showNormal(S.loaded.isBindProductCode);
    // The place is passed by hand because the field still holds the former procedure; it changes
    // after mayReplace has agreed and the labels are read.
    const stored = (await this.mayReplace()) && (await this.readStored({ taskNo, procedureId: id ?? '' }));
    if (!stored) return;
    this.procedure.value = { id, name: joined(name, no) };
    this.begin(stored);
  }

  protected override refusalOf({ systemType }: PrintedCode) {
    return otherPlantRefusal(systemType);
  }
  protected override boundWords(planNo: string | null) {
    if (AccountUtils.isImmMode()) return super.boundWords(planNo);
    const { planTitleHead, bind_label, planTitleFoot, materialNobing } = S.loaded;
    const bound = `${phrase(planTitleHead, planNo ?? '', bind_label)}, `;
    return { some: bound + planTitleFoot, all: bound + materialNobing };
  }

  // What was fetched for the task.

  private get unverified() {
    // Empty unless labels were received, so that fault then falls through to the base class.
    return this.areReceived ? this.labels.filter(({ verificationStats }) => verificationStats === '0') : [];
  }
  override get count() {
    if (!this.areReceived) return super.count;
    const { hadVerified, notVerified } = S.loaded;
    // With five labels of which two are unverified, the text ends in '3/2'.
    const open = this.unverified.length;
    return `${hadVerified}/${notVerified}: ${this.labels.length - open}/${open}`;
  }
  /**
   * Names the first label still to verify; the base class has its say when none is left.
   */
  protected override get fault() {
    const [open] = this.unverified;
    return open ? phrase(open.materialName ?? '', S.loaded.notSaved) : super.fault;
  }

  /**
   * Verifies a received label instead of adding one. The scanned label goes to the server with the
   * place, and the list is then read again, since the state of each label comes from there.
   */
  protected override async take(code: string) {
    if (!this.areReceived) return super.take(code);
    const label = ScanParseUtil.parseMaterialLabel(code);
    if (!label) return S.loaded.materialScanError;
    const scanned = { id: label.id, page: String(label.page), scanningContent: code };
    const { data, refusal } = await askAbout(this, MaterialBindApi.checkoutLabelForMaterialReceive(this.place, scanned));
    if (data === undefined) return refusal;
    DvToast.showSuccess(S.loaded.verificationSuccessful);
    const stored = await this.readStored(this.place);
    if (!stored) return undefined; // it still stands there as one to verify
    this.begin(stored);
    return true;
  }

  /**
   * For received labels the place is all that is sent, not the labels themselves.
   */
  protected override save() {
    return this.areReceived ? this.bind(() => MaterialBindApi.saveReceiveBinding(this.place)) : super.save();
  }
  /** What was fetched is listed until it is bound. */
  protected override async haveArrived(labels: readonly MaterialTagEntity[]) {
    if (!this.areReceived) return super.haveArrived(labels);
    const stored = await this.readStored(this.place);
    // True once nothing received is listed any more; undefined if the list can't be read.
    return stored && !stored.received?.length;
  }
}
