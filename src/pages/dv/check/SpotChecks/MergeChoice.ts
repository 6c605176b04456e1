import { DvToast } from '@/core_kit/DvToast';
import type { SpotCheckTaskEntity } from '@/entity/check/SpotCheckTaskEntity';
import { SpotCheckApi } from '@/network/api/SpotCheckApi';
import type { Action } from '@/page_kit/action/Action';
import { Ticks } from '@/page_kit/list/Ticks';
import { S } from '@/resources/S';
import { goSpotCheckDetailPage } from '@/router/MacSpotCheckRoute';
import type { SpotChecksController } from './SpotChecksController';

/** Several waiting checks become one: those of one day, made from the same template for the same shift. */
export class MergeChoice {
  readonly ticks: Ticks<SpotCheckTaskEntity>;
  /** The check that the user has begun with, and its day. */
  private first?: { task: SpotCheckTaskEntity; day: string };

  constructor(private readonly page: SpotChecksController) {
    this.ticks = new Ticks<SpotCheckTaskEntity>(page, ({ pointCheckId }) => pointCheckId);
  }

  get isOn() {
    return this.first !== undefined;
  }

  begin(task: SpotCheckTaskEntity) {
    if (this.first) return;
    this.first = { task, day: this.page.day.text };
    this.ticks.set([task]);
  }
  private readonly end = () => {
    this.first = undefined;
    this.ticks.set([]);
  };

  offers({ checkType, templateName }: SpotCheckTaskEntity) {
    if (!this.first) return true;
    const { task, day } = this.first;
    return day === this.page.day.text && checkType === task.checkType && templateName === task.templateName;
  }

  get actions(): Action[] {
    const { chosen_all, cancel, merge_spot_check } = S.loaded;
    return [
      { text: chosen_all, color: 'lineGrey', run: () => this.ticks.set([...this.chosen, ...this.offered.filter(this.isLeft)]) },
      { text: cancel, color: 'lineGrey', run: this.end },
      { text: merge_spot_check, run: () => this.merge() },
    ];
  }

  private get offered() {
    return this.page.waiting.filter((task) => this.offers(task));
  }
  private readonly isLeft = (task: SpotCheckTaskEntity) => !this.ticks.has(task);
  /** Other filters may have taken some of them away. */
  private get chosen() {
    const ids = new Set(this.offered.map(({ pointCheckId }) => pointCheckId));
    return this.ticks.chosen.filter(({ pointCheckId }) => ids.has(pointCheckId));
  }

  private async merge() {
    const { merge_spot_check_no_mac_selected_exception: none, merge_spot_check_one_mac_selected_exception: single } = S.loaded;
    const { page, chosen } = this;
    if (chosen.length < 2) return DvToast.showNormal(chosen.length ? single : none);
    const ids = chosen.map(({ pointCheckId }) => pointCheckId).join();
    const { code, data } = await page.send(SpotCheckApi.merge(page.target, ids));
    if (code !== '1' || !data) return undefined;
    this.end();
    page.reload();
    await goSpotCheckDetailPage(page.target, { spotCheckId: data.pointCheckId, checkStatus: 0, isScanned: page.isScanned });
    page.reload();
  }
}
