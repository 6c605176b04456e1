/*
 * Loads, changes and saves the bounds that colour rates in reports. The route's name picks one of
 * two Settings, which hide how the server stores them: as colour bands for machines, as four texts
 * for tasks. onInit reads them into a record, change replaces one pair there, and save sends the
 * whole record back.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { TaskRateBounds } from '@/entity/report/TaskReportEntities';
import type { ApiRequest } from '@/network/Api';
import { ProductionReportsApi } from '@/network/api/ProductionReportsApi';
import { UseRateApi } from '@/network/api/UseRateApi';
import { convert } from '@/network/convert';
import type { Acting, Action } from '@/page_kit/action/Action';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { S } from '@/resources/S';
import type { UseRateArgs } from '@/router/ReportsRoute';
import { bandsOf, type Bounds, boundsOf } from './bounds';
import type { BoundsProps } from './BoundsView';

/**
 * Sections and bounds belong together by their places: the first pair that read gives, and that
 * save takes, is that of the first section.
 */
interface Settings {
  title: string;
  hint?: string;
  /** The bounds that the user can move, from the top down. */
  sections: Pick<BoundsProps, 'title' | 'colors'>[];
  read: () => ApiRequest<Bounds[]>;
  save: (bounds: Bounds[]) => ApiRequest<unknown>;
}

/** Of the reports on use: their colours. The lowest rates are green. */
const useRates = (selectType: string): Settings => ({
  title: S.loaded.rule_settings,
  sections: [{ title: S.loaded.graph_ratio_settings, colors: ['#34c759', '#0a84ff', '#ff9f0a'] }],
  // The rest of the answer passes unchanged, so a failure stays visible. Missing data count as no
  // bands, for which boundsOf gives 60 and 80.
  read: () =>
    convert(UseRateApi.getMacUseRateSetting(selectType), ({ data, ...rest }) => ({
      ...rest,
      data: [boundsOf(data?.valueColors ?? [])],
    })),
  save: ([bounds]) => UseRateApi.machineUseRateSetting(selectType, bandsOf(bounds!)),
});

/**
 * Only null falls back to 40 or 80. Fractions are cut, '45.7' to 45, and text that is no number
 * becomes 0.
 */
const taskBounds = (min: string | null, max: string | null): Bounds => ({
  low: Math.trunc(Number(min ?? 40)) || 0,
  high: Math.trunc(Number(max ?? 80)) || 0,
});
const punctuality = (): Settings => {
  const colors: BoundsProps['colors'] = ['#ec403b', '#8c8c8c', '#73d13d'];
  const { report_settings, report_settings_tip, complete_rate_setting_label, start_rate_setting_label } = S.loaded;
  return {
    title: report_settings,
    hint: report_settings_tip,
    sections: [complete_rate_setting_label, start_rate_setting_label].map((title) => ({ title, colors })),
    read: () =>
      convert(ProductionReportsApi.getCompletionRateRuleSettings(), ({ data, ...rest }) => {
        // Without data there is still an object to take apart, and both pairs get their usual
        // bounds.
        const { completionMin, completionMax, operatingMin, operatingMax } = data ?? ({} as Partial<TaskRateBounds>);
        return {
          ...rest,
          data: [
            taskBounds(completionMin ?? null, completionMax ?? null),
            taskBounds(operatingMin ?? null, operatingMax ?? null),
          ],
        };
      }),
    save: ([completion, operating]) =>
      ProductionReportsApi.taskSheetCompletionRateSetting({
        completionMin: String(completion!.low),
        completionMax: String(completion!.high),
        operatingMin: String(operating!.low),
        operatingMax: String(operating!.high),
      }),
  };
};

/** Which rates are good, and which are bad: of machines, or of tasks. */
export class ReportSettingsController extends DvPageController<UseRateArgs> implements Acting {
  /**
   * Must stand before bounds and save: the record takes settings.read while the fields are being
   * set.
   */
  readonly settings = this.route.name.startsWith('/task') ? punctuality() : useRates(this.getArgOrParams('selectType') ?? '0');
  readonly bounds = new OneRecord(this, this.settings.read);

  readonly save: Action = {
    text: S.loaded.save_label,
    // Needs loaded bounds. The page offers the button only once there are some.
    run: () => this.settings.save(this.bounds.data!).send({ errorMsg: S.loaded.save_failed }),
    done: S.loaded.save_success,
    closes: true,
  };

  override onInit() {
    void this.bounds.read();
  }

  /** Nothing else here shows what is saved. */
  async reload() {
    return true;
  }

  change(section: number, bounds: Bounds) {
    // The array stays the same and only its entry changes, so update has to tell the page.
    this.bounds.data![section] = bounds;
    this.update();
  }
}
