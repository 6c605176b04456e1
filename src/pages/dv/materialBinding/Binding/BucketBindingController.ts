/*
 * Fills the form that binds labels to one bucket, which is either picked from a list or scanned.
 * Both ways end in fill, which takes the bucket and starts the labels afresh; the bucket's id in
 * turn forms the place under which stored labels are read. Saving is left to the base class.
 */
import scanner from 'assets/images/common/scan.svg';
import { DvToast } from '@/core_kit/DvToast';
import type { BarrelEntity, MaterialBannerDetailEntity } from '@/entity/materialBinding/BindingEntities';
import { MaterialBindApi } from '@/network/api/MaterialBindApi';
import { ScanApi } from '@/network/api/ScanApi';
import { lookUp } from '@/page_kit/lookUp';
import { ScanCodeUtils } from '@/page_kit/scan/ScanCodeUtils';
import { ScanParseUtil } from '@/page_kit/scan/ScanParseUtil';
import { S } from '@/resources/S';
import { goBarrelListPage } from '@/router/MaterialBindRoute';
import { select, storedChoice } from '@/ui_kit/DvForm/DvFormEntity';
import { BindingController } from './BindingController';

/** Puts material into a bucket, all of one kind. */
export class BucketBindingController extends BindingController<MaterialBannerDetailEntity> {
  protected readonly saveText = S.loaded.renovate_submit;
  protected override readonly hasOneMaterial = true;
  /**
   * A binding that is being changed keeps its bucket: with a model the field is read-only and has
   * no scan button.
   */
  private readonly bucket = select(S.loaded.bucket, async () => this.fill(await goBarrelListPage()), {
    required: true,
    readOnly: Boolean(this.model),
    value: storedChoice(this.model?.bucketName, this.model?.bucketId),
    buttons: this.model ? [] : [{ text: S.loaded.scan_code, icon: scanner, onTap: () => this.scanBucket() }],
  });
  readonly form = { bucket: this.bucket };

  get place() {
    return { bucketId: this.bucket.value?.id ?? '' };
  }
  protected stored() {
    return MaterialBindApi.getBarrelMaterialBindDetail({ ...this.place, bucketBindingSign: this.sign });
  }

  /**
   * Nothing, or the bucket already chosen, ends here without a question. The bucket changes after
   * mayReplace has agreed, so a refusal leaves both it and its labels as they were.
   */
  private async fill(bucket: BarrelEntity | null | undefined): Promise<undefined> {
    if (!bucket || bucket.id === this.place.bucketId || !(await this.mayReplace())) return;
    this.bucket.value = bucket;
    this.begin({ labels: [] });
  }

  private async scanBucket() {
    const code = await ScanCodeUtils.scanText();
    if (code === null) return;
    let id = ScanParseUtil.parseDevice(code)?.machineId;
    if (!id) {
      const { materialScanError: errorMsg } = S.loaded;
      // A code that names no device is looked up at the server, which has to yield an id.
      const known = await lookUp(this, ScanApi.findByQR(code), { showErrorMsg: true, errorMsg });
      if (!known) return;
      id = known.data?.resultId;
      if (!id) return DvToast.showNormal(errorMsg);
    }
    const checked = await lookUp(this, MaterialBindApi.checkBucket(id));
    // An answer without data is reported here; no answer at all goes on to fill, which ignores
    // undefined.
    if (checked && !checked.data) return DvToast.showNormal(S.loaded.materialScanError);
    await this.fill(checked?.data);
  }
}
