/*
 * Shows the parts of a merged check, ticked at first, and on confirming asks the server to take
 * out those without a tick. Parts, template name and shift come as route arguments, so nothing is
 * loaded here. The value with which the page closes tells SpotCheckController.openParts how to go
 * on.
 */
import { DvToast } from '@/core_kit/DvToast';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { CheckedObject } from '@/entity/check/SpotCheckDetailEntity';
import type { Target } from '@/entity/Target';
import { SpotCheckApi } from '@/network/api/SpotCheckApi';
import { mayBeDone } from '@/network/ApiResponse';
import type { Acting, Action } from '@/page_kit/action/Action';
import { Ticks } from '@/page_kit/list/Ticks';
import { marks } from '@/resources/punctuation';
import { S } from '@/resources/S';
import type { MergedChecksArgs } from '@/router/MacSpotCheckRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

/** The checks that one was merged from. Those that lose their tick are taken out of it. */
export class MergedChecksController extends DvPageController<MergedChecksArgs> implements Acting {
  readonly target: Target = this.route.name.startsWith('/Mold') ? 'mold' : 'device';
  readonly objects = this.getArg('objects') ?? [];
  readonly templateName = this.getArg('templateName') ?? null;
  readonly checkType = this.getArg('checkType') ?? null;
  readonly ticks = new Ticks<CheckedObject>(this, ({ pointCheckId }) => pointCheckId);
  readonly menu: Action[] = [{ text: S.loaded.confirm, run: () => this.confirm() }];

  override onInit() {
    this.ticks.set(this.objects);
  }

  async reload() {
    // The rows are route arguments, so there is nothing to fetch again.
    return true;
  }

  private async confirm() {
    const { at_least_keep_one_check, confirm_delete_spot_no_check_task_hint } = S.loaded;
    // Of A, B and C with B unticked, gone is [B]: B's name becomes the dialog's title and its id
    // goes to the server.
    const gone = this.objects.filter((object) => !this.ticks.has(object));
    if (!gone.length) return void this.route.close();
    // With no tick left the check would have no parts, so the page stays open and nothing is sent.
    if (gone.length === this.objects.length) return void DvToast.showNormal(at_least_keep_one_check);
    const title = gone.map(({ name }) => name).join(marks().comma);
    if (!(await DvDialog.showConfirmDialog(confirm_delete_spot_no_check_task_hint, { title }))) return undefined;
    const ids = gone.map(({ pointCheckId }) => pointCheckId ?? '').join();
    const response = await this.send(SpotCheckApi.takeOut(this.target, this.getArg('spotCheckId') ?? '', ids));
    if (!mayBeDone(response)) return response;
    // The id is that of the check to go on with. Where the answer has none, true makes openParts
    // close the check's page as well.
    this.route.close(response.data?.pointCheckId ?? true);
    return undefined;
  }
}
