/*
 * Collects ratings of a service order and sends them with the id of the record. The kind of the
 * order, given by the type argument, decides which points there are to rate. Each Point brings its
 * own rows, which are set between the fixed rows of the form. A low rating on one of them also
 * brings up the question whether somebody should come again.
 */
import { AfterSalesApi } from '@/network/api/AfterSalesApi';
import type { Action } from '@/page_kit/action/Action';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import type { EvaluateArgs } from '@/router/AfterSalesRoute';
import { type DvFormEntity, edit, gap, header, switcher } from '@/ui_kit/DvForm/DvFormEntity';
import { Point } from './Point';

/** Says how good the service was. */
export class EvaluationController extends FormController<EvaluateArgs> {
  readonly title = S.loaded.bk_service_eva;
  private readonly points = this.pointsOf(this.getArg('type'));
  readonly form = {
    problem: edit(S.loaded.process_problem_label, { key: 'faultDescription', multiline: true }),
    gap: gap(),
    prompt: header(S.loaded.bk_provide_eva),
    again: switcher(S.loaded.bk_twice_label, {
      hidden: () => !this.isBad,
      // A wish that was switched on and then hidden by better ratings counts as no. Switched on
      // with one point at 3 stars it sends '1'; once that point is back at 4, it sends '0'.
      send: (isWanted) => ({ isDispatchTwice: isWanted && this.isBad ? '1' : '0' }),
    }),
  };
  readonly actions: Action[] = [
    {
      text: S.loaded.confirm,
      closes: true,
      // The id comes after the values, so no row can replace it.
      run: () =>
        this.submit((values) => this.send(AfterSalesApi.servicePoReviewInfo({ ...values, id: this.getArg('recordId') }))),
    },
  ];

  /**
   * The rows of the points are not part of form, so the order is spelled out here.
   */
  override get rows(): DvFormEntity[] {
    const { problem, gap: space, prompt, again } = this.form;
    return [problem, space, prompt, ...this.points.flatMap(({ rows }) => rows), again];
  }
  /** Somebody should perhaps come again. */
  private get isBad() {
    return this.points.some(({ isLow }) => isLow());
  }

  /** What there is to rate, by the kind of the order. */
  private pointsOf(kind?: string | null) {
    const t = S.loaded;
    const attitude = new Point(this, t.bk_service, 'serviceAttitude');
    if (kind === '1' || kind === '2') return [attitude, new Point(this, t.bk_overall_quality, 'completeMachineQuality')];
    if (kind === '4') return [new Point(this, t.bk_results, 'processingResults')];
    // Any other kind, a missing one too, is rated on attitude, speed and quality.
    return [attitude, new Point(this, t.bk_speed, 'responseSpeed'), new Point(this, t.bk_quality, 'maintenanceQuality')];
  }
}
