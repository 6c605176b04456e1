/*
 * Keeps the choice of waiting checks that are to become one, and sends the merge. The check that
 * begins the choice sets the measure, and the list hides those that offers turns down. Selecting
 * all and merging both go by what is on offer at that moment. After a merge the choice ends, the
 * list loads again and the new check opens.
 */
import { DvToast } from '@/core_kit/DvToast';
import type { SpotCheckTaskEntity } from '@/entity/check/SpotCheckTaskEntity';
import { SpotCheckApi } from '@/network/api/SpotCheckApi';
import type { Action } from '@/page_kit/action/Action';
import { HeldTicks } from '@/page_kit/list/Ticks';
import { S } from '@/resources/S';
import { goSpotCheckDetailPage } from '@/router/MacSpotCheckRoute';
import type { SpotChecksController } from './SpotChecksController';

/** Several waiting checks become one: those of one day, made from the same template for the same shift. */
export class MergeChoice extends HeldTicks<SpotCheckTaskEntity> {
  /** The check that the user has begun with, and its day. */
  private first?: { task: SpotCheckTaskEntity; day: string };

  constructor(private readonly checks: SpotChecksController) {
    super(checks, ({ pointCheckId }) => pointCheckId);
  }

  override begin(task: SpotCheckTaskEntity) {
    // While a choice is on, the first check stays the measure. It is set before super.begin,
    // because offers relies on it as soon as isOn is true.
    if (!this.isOn) this.first = { task, day: this.checks.day.text };
    super.begin(task);
  }

  offers({ checkType, templateName }: SpotCheckTaskEntity) {
    if (!this.isOn) return true;
    const { task, day } = this.first!;
    // The day is the one the list is set to, not one read from the task. After a change of day
    // nothing is on offer until the user goes back. With a first check of shift A and template T1,
    // one of shift B and T1 is hidden.
    return day === this.checks.day.text && checkType === task.checkType && templateName === task.templateName;
  }

  get actions(): Action[] {
    const { chosen_all, cancel, merge_spot_check } = S.loaded;
    // Keeps the chosen ones in front and adds the others: with 1, 2 and 3 on offer and 3 chosen,
    // the new choice is 3, 1, 2.
    const isLeft = (task: SpotCheckTaskEntity) => !this.has(task);
    return [
      { text: chosen_all, color: 'lineGrey', does: () => this.set([...this.merged, ...this.offered.filter(isLeft)]) },
      { text: cancel, color: 'lineGrey', does: () => void this.end() },
      { text: merge_spot_check, done: '', run: () => this.merge() },
    ];
  }

  private get offered() {
    return this.checks.waiting.filter((task) => this.offers(task));
  }
  /** Other filters may have taken some of the chosen ones away. */
  private get merged() {
    // Compared by id, as a reload may bring new objects for the same checks.
    const ids = new Set(this.offered.map(({ pointCheckId }) => pointCheckId));
    return this.chosen.filter(({ pointCheckId }) => ids.has(pointCheckId));
  }

  private async merge() {
    const { merge_spot_check_no_mac_selected_exception: none, merge_spot_check_one_mac_selected_exception: single } = S.loaded;
    const { checks, merged } = this;
    // A merge needs two. With one or none the user gets the fitting message and the choice stays
    // on.
    if (merged.length < 2) return void DvToast.showNormal(merged.length ? single : none);
    const ids = merged.map(({ pointCheckId }) => pointCheckId).join();
    const response = await checks.send(SpotCheckApi.merge(checks.target, ids));
    if (response.code !== '1' || !response.data) return response;
    // Ends before the reload, so that the list no longer hides the checks that didn't fit. The
    // reload is not waited for, and the new check opens meanwhile.
    this.end();
    void checks.reload();
    await goSpotCheckDetailPage(checks.target, {
      spotCheckId: response.data.pointCheckId,
      checkStatus: 0,
      isScanned: checks.isScanned,
    });
    return response;
  }
}
