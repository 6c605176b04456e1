/*
 * Shows the maintenance plans that the opening page hands over and closes with the one that is
 * picked. The plans come with the route's arguments, so `load` asks no server. A plan without
 * items is refused before it can be returned.
 */
import { DvToast } from '@/core_kit/DvToast';
import type { MaintenancePlanEntity } from '@/entity/maintenance/MaintenancePlanEntity';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import type { ChoosePlanArgs } from '@/router/DeviceMaintainRoute';

/** Lets the user say by which plan something is maintained. */
export class ChoosePlanController extends PickerController<MaintenancePlanEntity, ChoosePlanArgs> {
  readonly title = S.loaded.maintenance_plan;
  private readonly plans = new ChoiceList<MaintenancePlanEntity>(this, { texts: ({ name }) => [name] });
  readonly lists = [this.plans];

  protected async load() {
    const hint = this.getArg('openHint');
    // The hint appears only before the first offer, so loading again doesn't repeat it; the test
    // must therefore stand above `offer`.
    if (hint && !this.plans.isOffered) DvToast.showNormal(hint);
    this.plans.offer(this.getArg('data') ?? []);
  }

  protected override refusal([plan]: readonly MaintenancePlanEntity[]) {
    // With nothing picked `plan` is undefined, which is refused as well, with an empty name.
    return plan?.hasItems ? undefined : `${plan?.name ?? ''} ${S.loaded.no_add_maintain_items_please_add}`;
  }

  protected override finish([plan]: readonly MaintenancePlanEntity[]) {
    this.route.close(plan);
  }
}
