/*
 * Narrows the maintenance lists to the machine or mould that the surrounding page is about. The
 * subject decides the target, its id goes into every query, and the add form begins with it. When
 * the subject changes, turnTo() builds rights and filters anew for the other target.
 */
import { AccountUtils } from '@/account/AccountUtils';
import type { Action } from '@/page_kit/action/Action';
import { MachineOrMould } from '@/page_kit/machine/MachineOrMould';
import { maintenanceTwins } from '../maintenanceTwins';
import { MaintenancesController } from './MaintenancesController';

/** The maintenance of one machine, a tab of its page; in moulding plants also that of its mould. */
export class HomeMaintenancesController extends MaintenancesController {
  private readonly subject = new MachineOrMould(this, this.outer!, maintenanceTwins, (target) => this.turnTo(target));

  override onInit() {
    // Has to be set before super.onInit(), which calls turnTo() with it.
    this.target = this.subject.value;
    super.onInit();
  }

  override get menu(): Action[] {
    return [];
  }
  protected override newFilters() {
    // With a single target there is nothing to switch between, so no filter is shown.
    return this.subject.targets.length > 1 ? [this.subject] : [];
  }
  protected override async asked() {
    const object = await this.subject.find();
    // When find() gives null or undefined, that is passed on as it is, since read() treats the two
    // differently.
    return object && { ...(await super.asked()), [this.twin.idKey]: object.id };
  }
  protected override async addArgs() {
    return { workshopId: AccountUtils.getSystemType(), chosen: (await this.subject.find()) ?? undefined };
  }
}
