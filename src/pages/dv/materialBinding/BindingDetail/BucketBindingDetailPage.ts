/*
 * Shows the labels bound to one bucket, with the bucket's name, the person who bound them and the
 * date. The key taken from the route identifies the binding for reading and for deletion, while
 * editing gets the whole record that was read.
 */
import type { MaterialBannerDetailEntity } from '@/entity/materialBinding/BindingEntities';
import { MaterialBindApi } from '@/network/api/MaterialBindApi';
import { S } from '@/resources/S';
import { type BucketBindingArgs, goAddBarrelBindingPage } from '@/router/MaterialBindRoute';
import { detail, header } from '@/ui_kit/DvForm/DvFormEntity';
import { BindingDetailController } from './BindingDetailController';
import { bindingDetailPage } from './bindingDetailPage';

class BucketBindingDetailController extends BindingDetailController<MaterialBannerDetailEntity, BucketBindingArgs> {
  /**
   * A value missing from the route becomes an empty string, and the request is sent all the same.
   */
  private readonly key = {
    bucketId: this.getArgOrParams('bucketId') ?? '',
    bucketBindingSign: this.getArgOrParams('bucketBindingSign') ?? '',
  };

  protected request() {
    return MaterialBindApi.getBarrelMaterialBindDetail(this.key);
  }
  protected editing(model: MaterialBannerDetailEntity) {
    const { bucketBindingSign } = this.key;
    return { right: 'addBucket', open: () => goAddBarrelBindingPage({ model, bucketBindingSign }) } as const;
  }
  protected readonly removal = {
    right: 'deleteBucket',
    // The request is made inside the function, so that building the object does not delete
    // anything.
    run: () => this.send(MaterialBindApi.deleteBarrelMaterialBind(this.key)),
  } as const;

  rowsOf({ bucketName, bindingUserName, bindingDate }: MaterialBannerDetailEntity) {
    const t = S.loaded;
    return [
      detail(t.bucket_name, bucketName),
      detail(t.station_operator, bindingUserName),
      detail(t.opt_time, bindingDate),
      header(t.label_information),
    ];
  }
}

export const BucketBindingDetailPage = bindingDetailPage(BucketBindingDetailController);
