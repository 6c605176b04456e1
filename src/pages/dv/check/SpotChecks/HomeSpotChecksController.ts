/*
 * Narrows the list of spot checks to the machine whose page holds the tab, or to the mould that
 * belongs to it. The subject filter switches between the two and turns the whole list to its
 * target. Since no filter here names the object, its id is looked up first and added to the query.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { SpotCheckApi } from '@/network/api/SpotCheckApi';
import type { Action } from '@/page_kit/action/Action';
import type { Query } from '@/page_kit/list/Filter';
import { MachineOrMould } from '@/page_kit/machine/MachineOrMould';
import type { AddSpotCheckArgs } from '@/router/MacSpotCheckRoute';
import { spotCheckTwins } from '../spotCheckTwins';
import { SpotChecksController } from './SpotChecksController';

/** The spot checks of one machine, a tab of its page; in moulding plants also those of its mould. */
export class HomeSpotChecksController extends SpotChecksController {
  private readonly subject = new MachineOrMould(this, this.outer!, spotCheckTwins, (target) => this.turnTo(target));

  override onInit() {
    // Must come before the base class starts, which builds the filters and rights from target.
    this.target = this.subject.value;
    super.onInit();
  }

  override get menu(): Action[] {
    return [];
  }
  /** Its page was opened for the machine, which nobody has scanned. */
  override get isScanned() {
    return false;
  }

  protected override newFilters() {
    // The id may still be unknown when the filters are built, so it is looked for when the request
    // is sent.
    const request: ReturnType<typeof SpotCheckApi.getTemplates> = {
      send: async (options) => SpotCheckApi.getTemplates(this.target, await this.findObject()).send(options),
    };
    const filters = [this.day, this.templates(request, `home_${this.target}_check_templates`)];
    return AccountUtils.isImmMode() ? [this.subject, ...filters] : filters;
  }

  protected override async asked(): Promise<Query | undefined> {
    const id = await this.findObject();
    // With no query the base class sends neither the request for the rows nor the one for the
    // counts.
    return id === undefined ? undefined : { ...this.query, [this.twin.idKey]: id };
  }
  protected override get addArgs(): AddSpotCheckArgs {
    const { machineId, machineName } = this.outer!;
    // For a mould the form gets just the machine and looks up the active mould itself. For a
    // machine the row comes filled in and locked.
    return this.target === 'mold' ? { machineId } : { chosen: { id: machineId, name: machineName }, isLocked: true };
  }

  private async findObject() {
    const known = this.target === 'mold' && this.getArgOrParams('mouldId');
    if (known) return known;
    const object = await this.subject.find();
    // Undefined and null differ: undefined holds the query back, while null becomes '1', so the
    // query is sent and finds nothing.
    return object === undefined ? undefined : (object?.id ?? '1'); // no mould has this id
  }
}
