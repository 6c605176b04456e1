/*
 * Prepares one auxiliary machine for display: a record of its details, handlers that open its
 * change and alarm records, and chart lines made from its temperatures. The controller is abstract
 * and gets its machine from a subclass.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { HelpMacEntity } from '@/entity/auxiliary/HelpMacEntity';
import type { ItemDetailEntity, TemperatureEntity } from '@/entity/auxiliary/ItemDetailEntity';
import { HelpMacApi } from '@/network/api/HelpMacApi';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { S } from '@/resources/S';
import { goHelpMacAlarmRecordPage, goHelpMacChangeRecordPage } from '@/router/HelpMacRoute';

/**
 * Used for the lines of the chart and for the page's legend, which must agree.
 */
export const temperatureColors = { set: '#0a84ff', actual: '#73d13d' };

/** The last one says how far back the first one lies. */
const pointsOf = (temperatures: TemperatureEntity[] | null | undefined) =>
  (temperatures ?? []).map(({ time, temperatureValue }, i, { length }) => ({
    label: (time ?? '') + (i === length - 1 ? `  ${S.loaded.last_one_hour}` : ''),
    value: temperatureValue ?? 0,
  }));

export function temperatureLines({ temperatureLineChartData }: ItemDetailEntity) {
  // Missing chart data still gives two lines, only without points. A reading without a temperature
  // counts as 0.
  const { actualTemperature, setTemperature } = temperatureLineChartData ?? {};
  return [
    { color: temperatureColors.actual, points: pointsOf(actualTemperature) },
    { color: temperatureColors.set, points: pointsOf(setTemperature) },
  ];
}

export abstract class HelpMacDetailItemController extends DvPageController<{ machineId: string }> {
  protected abstract readonly auxiliary: HelpMacEntity;
  /**
   * auxiliary may be read only inside the callback: this initialiser runs before the subclass sets
   * its own field, so here it is still undefined.
   */
  readonly detail = new OneRecord<ItemDetailEntity>(this, () =>
    HelpMacApi.getDetailsTheAuxiliaries(this.getArgOrParams('machineId') ?? null, this.auxiliary.auxiliaryId),
  );

  /**
   * Arrow functions keep their this when the page passes them on as bare onTap handlers.
   */
  readonly onTapChangeRecord = () => void goHelpMacChangeRecordPage(this.auxiliary.auxiliaryId);
  readonly onTapAlarmRecord = () => void goHelpMacAlarmRecordPage(this.auxiliary.auxiliaryId);
}
