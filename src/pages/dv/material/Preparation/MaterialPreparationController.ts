/*
 * Runs the form in which the prepared amounts of one material are entered for each task, by hand
 * or by scanning labels. `read` fetches the material and `show` turns it into rows; saving
 * collects what the rows hold and sends it as JSON with the location. "Next" saves first and then
 * shows the following material in the same page, without opening another. The current id, material
 * and shares belong together and are replaced together in `show`.
 */
import { afterPaint } from '@/core_kit/afterPaint';
import { DvToast } from '@/core_kit/DvToast';
import { Loading } from '@/core_kit/overlay/Loading';
import { type GetReceiveInfoByTaskNoEntity, TaskInfoForMaterialVOSEntity as Share } from '@/entity/material/RequisitionEntities';
import { MaterialReceiveApi } from '@/network/api/MaterialReceiveApi';
import type { Action } from '@/page_kit/action/Action';
import { sumOf } from '@/page_kit/amount/decimals';
import { FormController } from '@/page_kit/form/FormController';
import { lookUp } from '@/page_kit/lookUp';
import { S } from '@/resources/S';
import { goMaterialReceiveBarCodePage, type PreparationArgs } from '@/router/MaterialReceiveRoute';
import { type DvFormEntity, edit, header } from '@/ui_kit/DvForm/DvFormEntity';
import { allottedShare, labelledShare, type ShareRows } from './shareRows';

/** Nothing as long as nobody has said how much of anything there is. */
const totalOf = (amounts: (string | null)[]) => (amounts.some(Boolean) ? sumOf(amounts) : '');

/** Says how much of a material each task of a requisition gets. "Next" goes on to the next material. */
export class MaterialPreparationController extends FormController<PreparationArgs> {
  readonly title = S.loaded.prepare_material_info_label;
  readonly form = undefined;
  private readonly id = this.getArg('id') ?? null;
  private readonly all = this.getArg('list') ?? [];
  private materialId = this.getArg('materialId') ?? null;
  material?: GetReceiveInfoByTaskNoEntity;
  private location = edit('');
  private shares: ShareRows[] = [];

  /**
   * Put together anew on each access, so replacing the location or the shares is enough to change
   * the form. It is empty until a material is there.
   */
  override get rows(): DvFormEntity[] {
    if (!this.material) return [];
    return [this.location, header(S.loaded.task_detail_label), ...this.shares.flatMap(({ rows }) => rows)];
  }
  /**
   * Added up from what the rows hold now, so the totals follow the typing. Amounts of null and ''
   * alone give '', while a '0' among them already leads to a sum.
   */
  get totals() {
    const shares = this.shares.map(({ now }) => now());
    return {
      prepared: totalOf(shares.map(({ prepared }) => prepared)),
      recycled: totalOf(shares.map(({ preparedRecycled }) => preparedRecycled)),
    };
  }

  override onInit() {
    void this.read();
  }

  private async read() {
    // Taken before the wait, so that the answer is filed under the material it was asked for.
    const { materialId } = this;
    const material = await this.load(MaterialReceiveApi.getReceiveInfoByTaskNo(this.id, materialId));
    if (material) this.show(material, materialId);
    else this.material = undefined; // what is old must not be saved again
    this.update();
  }

  private show(material: GetReceiveInfoByTaskNoEntity, materialId: string | null) {
    const { unit, location } = material;
    const isSame = materialId === this.materialId;
    // Reading the same material again, as after scanning, keeps a location the user has already
    // touched. Another material, or an untouched field, takes the one from the answer.
    if (!isSame || !this.location.touched) {
      this.location = edit(S.loaded.deposit_position_text, { key: 'location', value: location });
    }
    // Saving sends this id with the shares on screen, so both have to change in the same step.
    this.materialId = materialId;
    this.material = material;
    this.shares = (material.shares ?? []).map((share) =>
      this.getArg('isScan')
        ? labelledShare(share, unit, (isScanning) => this.openLabels(share, material, isScanning))
        : allottedShare(share, unit),
    );
    this.update();
  }

  private async openLabels(share: Share, material: GetReceiveInfoByTaskNoEntity, isScanning: boolean) {
    const { materialNo, materialName, unit } = material;
    const { taskNo, materialId, receiveId, labels } = share;
    const label = { taskNo, materialId, materialNo, materialName, unit };
    // The labels already given to the other tasks. The share is told apart by identity, so it must
    // come from this very `material`.
    const others = (material.shares ?? []).filter((other) => other !== share).flatMap((other) => other.labels ?? []);
    const args = { ...label, receiveId, data: labels ?? [], others, canEdit: true, isScanning };
    const outcome = await goMaterialReceiveBarCodePage(args);
    if (outcome === undefined) return;
    // Once something has been reported, a later falsy outcome can't wipe it out.
    this.route.outcome ||= outcome;
    void this.read().finally(Loading.hold(0)); // nothing begins with the old labels
  }

  readonly actions: Action[] = [
    { text: S.loaded.save_label, closes: true, done: '', run: () => this.save() },
    { text: S.loaded.next_item, color: 'lineBlue', run: () => this.next() },
  ];

  private save() {
    const { id: receiveId, materialId } = this;
    // The amounts are collected before `submit` runs its callback, so that they are those of the
    // moment of saving.
    const shares = this.shares.map(({ now }) => now());
    return this.submit(async ({ location }) => {
      // Without shares nothing is sent.
      if (!shares.length) return undefined;
      const materialPrepareJson = JSON.stringify(Share.list.write(shares));
      return this.send(MaterialReceiveApi.saveMaterialPrepareDetails({ materialId, receiveId, location, materialPrepareJson }));
    });
  }

  private async next() {
    const response = await this.save();
    // Any answer but code '1', or none, ends it here, and the same material stays on screen.
    if (response?.code !== '1') return response;
    // Set before looking for the next material, because this one is saved even if no other can be
    // shown.
    this.route.outcome = true;
    await this.showNext();
    return undefined;
  }
  private async showNext() {
    const place = this.all.findIndex(({ materialId }) => materialId === this.materialId);
    // An id that isn't in the list gives -1, and without the check the first material would come
    // next. In a list of three, place 2 leads to entry 3, which is undefined, and so to the notice
    // about the last item.
    const next = place < 0 ? undefined : this.all[place + 1];
    if (!next) return DvToast.showNormal(S.loaded.already_last_item);
    const found = await lookUp(this, MaterialReceiveApi.getReceiveInfoByTaskNo(this.id, next.materialId));
    // If the lookup brings nothing, the material just saved stays, and its id with it.
    if (!found?.data) return;
    this.show(found.data, next.materialId);
    // `show` has just made a new location field for the other material, which has no element to
    // scroll to before it is painted.
    void afterPaint().then(() => this.location.element?.scrollIntoView({ block: 'end' }));
  }
}
