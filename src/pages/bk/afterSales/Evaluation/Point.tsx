/*
 * Makes the two form rows that rate one side of a service: the stars with a verdict, and a remark
 * that is hidden unless the rating is low. Both read the same stars field whenever they are drawn
 * or asked, so a new rating needs only a page update to show.
 */
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { S } from '@/resources/S';
import { type DvFormEntity, edit, own } from '@/ui_kit/DvForm/DvFormEntity';
import { DvRating } from '@/ui_kit/DvRating/DvRating';
import style from './EvaluationPage.module.css';

function verdictOf(stars: number) {
  const { bk_very_dissatisfied, bk_dissatisfied, bk_same, bk_satisfy, bk_very_satisfy } = S.loaded;
  // Stars count from 1 and the list from 0, so 4 stars take index 3, bk_satisfy.
  return [bk_very_dissatisfied, bk_dissatisfied, bk_same, bk_satisfy, bk_very_satisfy][stars - 1];
}

/** One side of the service: how good it was, and why it was not better. */
export class Point {
  /**
   * Four is just above the limit for a low rating, so the remark stays hidden until the user goes
   * down to 3 or less.
   */
  private stars = 4;
  readonly isLow = () => this.stars < 4;
  readonly rows: DvFormEntity[];

  constructor(page: DvPageController, title: string, key: string) {
    // The stars are kept here and not as the value of a row, so the page is told of the edit by
    // hand.
    const rate = (stars: number) => {
      this.stars = stars;
      page.hasEdits = true;
      page.update();
    };
    // With the key responseSpeed, the first row sends responseSpeedStar as text, such as '4', and
    // the second has the key responseSpeedEvaluation.
    this.rows = [
      own(
        () => (
          <div class={style.point}>
            <span class={style.title}>{title}</span>
            <DvRating label={title} value={this.stars} onChange={rate} />
            <output class={style.verdict}>{verdictOf(this.stars)}</output>
          </div>
        ),
        { title, send: () => ({ [`${key}Star`]: String(this.stars) }) },
      ),
      edit(S.loaded.bk_provide_additional, { key: `${key}Evaluation`, multiline: true, hidden: () => !this.isLow() }),
    ];
  }
}
