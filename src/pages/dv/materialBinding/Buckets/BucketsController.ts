/*
 * Loads the buckets into a single list and closes the page with the one the user picks. Before
 * that the server checks the bucket; a failed check leaves the page open for another choice.
 */
import type { BarrelEntity } from '@/entity/materialBinding/BindingEntities';
import { MaterialBindApi } from '@/network/api/MaterialBindApi';
import { lookUp } from '@/page_kit/lookUp';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';

/** Lets the user choose a bucket, if the server agrees. */
export class BucketsController extends PickerController<BarrelEntity> {
  readonly title = S.loaded.select_bucket;
  private readonly buckets = new ChoiceList<BarrelEntity>(this, { isShort: true });
  readonly lists = [this.buckets];

  protected load() {
    return this.ask(MaterialBindApi.findBucketList(), (buckets) => this.buckets.offer(buckets));
  }

  protected override finish([bucket]: readonly BarrelEntity[]) {
    void this.once(async () => {
      const checked = await lookUp(this, MaterialBindApi.checkBucket(bucket!.id));
      // The record from the check is handed back if there is one, otherwise the row from the list.
      if (checked) this.route.close(checked.data ?? bucket);
    });
  }
}
