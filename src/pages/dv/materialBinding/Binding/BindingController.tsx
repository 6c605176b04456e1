import { AccountUtils } from '@/account/AccountUtils';
import { afterPaint } from '@/core_kit/afterPaint';
import { DvToast } from '@/core_kit/DvToast';
import { MaterialTagEntity } from '@/entity/material/MaterialTagEntity';
import type { BindingPlace } from '@/entity/materialBinding/BindingEntities';
import type { ApiRequest } from '@/network/Api';
import { MaterialBindApi, type ScannedLabel } from '@/network/api/MaterialBindApi';
import { MaterialLabelApi } from '@/network/api/MaterialLabelApi';
import type { ApiResponse } from '@/network/ApiResponse';
import type { Action } from '@/page_kit/action/Action';
import { isShort, sumOf } from '@/page_kit/amount/decimals';
import { FormController } from '@/page_kit/form/FormController';
import { mayDropEdits } from '@/page_kit/form/mayDropEdits';
import { lookUp } from '@/page_kit/lookUp';
import { isSameBag } from '@/page_kit/material/isSameBag';
import { askAbout, scanLabels } from '@/page_kit/material/scanLabels';
import { ScanParseUtil } from '@/page_kit/scan/ScanParseUtil';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { type BindingFormArgs, goAddMaterialLabelPage } from '@/router/MaterialBindRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { own, type Rows } from '@/ui_kit/DvForm/DvFormEntity';
import { BoundLabels } from './BoundLabels';

export type PrintedCode = NonNullable<ReturnType<typeof ScanParseUtil.parseMaterialLabel>>;
/** What a scan has led to: a label, or why it does not fit; false when the user does not want it, nothing when that has stayed open. */
type Found = MaterialTagEntity | string | false | undefined;
/** What the server has of a place: the labels of a binding, or what was fetched. */
export interface Stored {
  labels: MaterialTagEntity[] | null;
  received?: MaterialTagEntity[] | null;
}

/** Binds the material of labels to a task or to a bucket, or changes what was bound. */
export abstract class BindingController<Binding = unknown> extends FormController<BindingFormArgs<Binding>> {
  readonly title = AccountUtils.isImmMode() ? S.loaded.charge_label : S.loaded.mat_bind;
  protected readonly model = this.getArg('model');
  protected readonly sign = this.getArg('bucketBindingSign') ?? '';
  /** What the material is bound to. */
  abstract override readonly form: Rows;
  abstract readonly place: BindingPlace;
  /** All its labels are on the same material. */
  protected readonly hasOneMaterial: boolean = false;
  protected abstract readonly saveText: string;
  /** Asks for the binding that is changed. */
  protected abstract stored(): ApiRequest<Stored>;

  labels: readonly MaterialTagEntity[] = [];
  /** Those of the binding as the server has it. It counts them as used up, and would refuse one that was only taken out by mistake. */
  private own: readonly MaterialTagEntity[] = [];
  /** They were fetched for the task: the user verifies them, and changes nothing. */
  areReceived = false;
  private isRead = !this.model;
  private isChanged = false;
  /** Nobody can say which material a label is on. */
  private isMaterialFixed = false;
  /** Those that were sent without an answer: nobody knows whether they are bound. */
  private unsure: readonly MaterialTagEntity[] = [];

  private readonly labelsRow = own(() => <BoundLabels controller={this} />, { check: () => this.fault });
  override get rows() {
    return this.isRead ? [...Object.values(this.form), this.labelsRow] : [];
  }

  override onInit() {
    if (this.model) void this.read();
  }
  private async read() {
    const stored = await this.load(this.stored());
    if (!stored) return;
    this.isRead = true;
    this.begin(stored);
  }

  /** Shows what the server knows of the place; what was scanned for another one has gone. */
  protected begin({ labels, received }: Stored) {
    this.areReceived = Boolean(received?.length);
    this.labels = ((this.areReceived ? received : labels) ?? []).map((label) => ({
      ...label,
      bindingCount: label.bindedAmount,
      scanningContent: label.scanningContent ?? label.scanContent, // what was scanned is kept under the second name
    }));
    this.own = this.model ? this.labels : [];
    this.unsure = [];
    this.isChanged = false;
    this.isMaterialFixed = false;
    void this.questions.propose('role', MaterialBindApi.getMaterialRole(this.place), (isFixed) => {
      this.isMaterialFixed = isFixed;
    });
    this.update();
  }

  private change(labels: MaterialTagEntity[]) {
    this.labels = labels;
    this.isChanged = true;
    this.update();
  }
  readonly remove = (label: MaterialTagEntity) =>
    void this.once(async () => {
      if (await this.isOpen(label)) this.change(this.labels.filter((other) => other !== label));
    });
  readonly edit = (label: MaterialTagEntity) =>
    void this.once(async () => {
      const edited = (await this.isOpen(label)) && (await this.describe(label, true));
      if (edited) this.change(this.labels.map((other) => (other === label ? edited : other)));
    });

  /** How many there are, in words. */
  get count() {
    const { selectCount, bar } = S.loaded;
    return this.labels.length ? `${selectCount} ${this.labels.length} ${bar}` : undefined;
  }
  /** Why they can't be bound, if so. */
  protected get fault(): string | undefined {
    return this.labels.length ? undefined : phrase(S.loaded.please_scan, S.loaded.materialTag);
  }

  readonly scan = () =>
    void this.once(async () => {
      if (!(await this.isComplete(Object.values(this.form)))) return;
      await scanLabels(this, { take: (code) => this.take(code), hint: () => this.count });
    });

  protected async take(code: string): Promise<string | boolean | undefined> {
    const label = await this.find(code);
    if (typeof label !== 'object') return label;
    this.change([...this.labels, label]);
    void afterPaint().then(() => this.labelsRow.element?.scrollIntoView({ block: 'end' }));
    return true;
  }

  private async find(code: string): Promise<Found> {
    const { materialScanError, scanCodeNew } = S.loaded;
    const printed = ScanParseUtil.parseMaterialLabel(code);
    if (!printed && code.includes('type=material')) return materialScanError;
    const among = (labels: readonly MaterialTagEntity[], labelCode: string | null) =>
      labels.find((label) => isSameBag(label, { materialLabelId: printed?.id, page: printed?.page, labelCode }));
    const isListed = (labelCode: string | null) => among(this.labels, labelCode) !== undefined;
    const refusal = printed && (this.refusalOf(printed) ?? (isListed(null) && scanCodeNew));
    if (refusal) return refusal;
    const own = among(this.own, printed ? null : code);
    if (own) return isListed(own.labelCode) ? scanCodeNew : this.fitting(own);

    const scanned: ScannedLabel = printed
      ? { id: printed.id, page: String(printed.page), scanningContent: code, mount: String(printed.mount) }
      : { id: '', page: '', scanningContent: code };
    const check = await askAbout(this, MaterialBindApi.checkoutLabel(this.place, scanned));
    if (!check.data) return check.data === null ? materialScanError : check.refusal;
    const { contentType, labelCode, planNo } = check.data;
    if (isListed(labelCode)) return scanCodeNew;
    const { some, all } = this.boundWords(planNo);
    if (contentType === '2') return all;
    if (contentType === '1' && !(await DvDialog.showConfirmDialog(some))) return false;
    if (contentType !== '0' && contentType !== '1') return materialScanError;
    return printed ? this.readPrinted(scanned) : this.readOther(code);
  }

  /** Why a label that the system has printed does not fit, as far as the phone knows. */
  protected refusalOf(_label: PrintedCode): string | undefined {
    return undefined;
  }
  /** What is said of a label some of which is bound already, or all. */
  protected boundWords(_planNo: string | null) {
    const { material_add_label: some, all_material_repeatedly_label: all } = S.loaded;
    return { some, all };
  }

  private async readPrinted(scanned: ScannedLabel): Promise<Found> {
    const { data, refusal } = await askAbout(this, MaterialLabelApi.scanLabel(MaterialTagEntity, { ...scanned, isReady: '0' }));
    if (!data) return data === null ? S.loaded.materialScanError : refusal;
    return this.fitting(data);
  }
  private fitting(label: MaterialTagEntity) {
    const isOther = this.hasOneMaterial && this.labels.some(({ materialId }) => materialId !== label.materialId);
    return isOther ? S.loaded.bucketTip : label;
  }

  /** Of a label that the system has not printed, the user says what it is on. */
  private async readOther(code: string): Promise<Found> {
    const { data: materials, refusal } = await askAbout(this, MaterialBindApi.findMaterials(this.place));
    if (!materials?.length) return materials === undefined ? refusal : S.loaded.no_data;
    const [only, second] = materials;
    const material = second ? (await DvDialog.showListDialog(materials, { nameConvert: ({ name }) => name ?? '' }))?.item : only;
    if (!material) return false;
    const known = await askAbout(this, MaterialBindApi.checkMaterialRole(this.place, code, material.id));
    if (!known.data) return known.data === null ? S.loaded.materialScanError : known.refusal;
    const label = { ...known.data, labelCode: code, scanContent: code, scanningContent: code, isSystem: '1' };
    return (await this.describe(label, false)) ?? false;
  }

  private async describe(label: MaterialTagEntity, isEditor: boolean) {
    await this.questions.settled();
    const { place, sign, isMaterialFixed, hasOneMaterial } = this;
    const others = hasOneMaterial ? this.labels.filter((other) => other !== label) : [];
    return goAddMaterialLabelPage({ model: label, isEditor, place, others, bucketBindingSign: sign, isMaterialFixed });
  }

  /** Asked before another task or bucket takes the place of the one whose labels were scanned. */
  protected async mayReplace() {
    const { haveMaterial, haveVerified } = S.loaded;
    const isVerified = this.labels.some(({ verificationStats }) => verificationStats === '1');
    return !this.labels.length || Boolean(await DvDialog.showConfirmDialog(isVerified ? haveVerified : haveMaterial));
  }

  get actions(): Action[] {
    const { save_success: done } = S.loaded;
    return [{ text: this.saveText, done, closes: true, run: () => this.submit(() => this.save()) }];
  }

  protected save(): Promise<ApiResponse<unknown> | undefined> {
    if (this.model) return this.send(MaterialBindApi.editMaterialBinds(this.place, this.labels, this.sign));
    return this.bind(() => MaterialBindApi.addMaterialBinds(this.place, this.labels));
  }
  /** Nothing is bound twice: after a lost answer, the next try finds out first whether it has arrived. */
  protected async bind(request: () => ApiRequest<unknown>) {
    if (!(await this.isCertain()) || !this.labels.length) return undefined;
    const { labels } = this;
    const response = await this.send(request());
    if (response.mayHaveArrived) this.unsure = labels;
    return { ...response, isRepeatable: true };
  }

  /** Whether the labels that were sent without an answer have been bound; nothing when nobody can say. */
  protected async haveArrived(labels: readonly MaterialTagEntity[]): Promise<boolean | undefined> {
    const label = labels.find(({ materialLabelId }) => materialLabelId) ?? labels[0]!;
    const { materialLabelId, page, scanningContent, bindedCount, bindingCount } = label;
    const query = { id: materialLabelId ?? '', page: page ?? '', scanningContent: scanningContent ?? '' };
    const answer = await lookUp(this, MaterialLabelApi.scanLabel(MaterialTagEntity, { ...query, isReady: '0' }));
    if (!answer) return undefined;
    const bound = answer.data?.bindedCount || '0';
    return isShort(bindedCount || '0', bound) && !isShort(bound, sumOf([bindedCount, bindingCount]));
  }
  /** Whether it is known what has become of those. What has arrived is no longer to be bound. */
  private async isCertain() {
    const { unsure } = this;
    if (!unsure.length) return true;
    const haveArrived = await this.haveArrived(unsure);
    if (haveArrived === undefined) return false;
    this.unsure = [];
    if (!haveArrived) return true;
    DvToast.showSuccess(S.loaded.save_success);
    this.change(this.labels.filter((label) => !unsure.includes(label)));
    if (!this.labels.length) this.route.close(true);
    return true;
  }
  /** Whether a label can still be changed here. */
  private async isOpen(label: MaterialTagEntity) {
    return (await this.isCertain()) && this.labels.includes(label);
  }

  /** Only the labels are worth a question: the place is soon chosen again. */
  override onBack() {
    return !this.isChanged || mayDropEdits();
  }
}
