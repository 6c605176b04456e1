/*
 * Shows the events of a repair order along a line of time, fetched anew at each refresh for the
 * order that the surrounding page hands over.
 */
import { DvPageController, type Route } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import type { DateLineEntity } from '@/entity/DateLineEntity';
import { FixFormApi } from '@/network/api/FixFormApi';
import { DateLine } from '@/ui_kit/DateLine/DateLine';
import type { ShownRepair } from './FixDetailController';

class FixTimeLineController extends DvPageController {
  events: DateLineEntity[] = [];

  constructor(
    route: Route,
    private readonly repair: ShownRepair,
  ) {
    super(route);
  }

  /**
   * An arrow function, because the view takes it out of the controller and passes it on alone.
   */
  readonly refresh = async () => {
    const { of, fixRecordId, processType, readOnly } = this.repair;
    const { code, data } = await this.send(FixFormApi.getFixRecordTimeLine(of, { fixRecordId, processType }, readOnly));
    // After a failure the earlier events stay on the screen; a success without data empties the
    // line.
    if (code === '1') this.events = data ?? [];
    this.update();
  };
}

/** What was done with a repair order, and when. */
export const FixTimeLinePage = page(FixTimeLineController, ({ controller: { events, refresh } }) => (
  <DateLine entries={events} onRefresh={refresh} />
));
