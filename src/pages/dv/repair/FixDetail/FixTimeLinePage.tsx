/*
 * Draws the events of a repair order along a time line. The controller keeps them in a PagedList,
 * whose second callback updates the page. The page overrides onLoad with undefined, so no loader
 * for further entries is passed on.
 */
import { DvPageController, type Route } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import type { DateLineEntity } from '@/entity/DateLineEntity';
import { RepairFormApi } from '@/network/api/RepairFormApi';
import { listProps } from '@/page_kit/list/listProps';
import { PagedList } from '@/page_kit/list/PagedList';
import { DateLine } from '@/ui_kit/DateLine/DateLine';
import type { ShownRepair } from './FixDetailController';

class FixTimeLineController extends DvPageController {
  readonly events = new PagedList<DateLineEntity>(
    () => {
      // Read at each request, so a process type written into repair after this controller was
      // built is sent too.
      const { target, fixRecordId, processType, readOnly } = this.repair;
      return this.send(RepairFormApi.getFixRecordTimeLine(target, { fixRecordId, processType }, readOnly));
    },
    () => this.update(),
  );

  constructor(
    route: Route,
    private readonly repair: ShownRepair,
  ) {
    super(route);
  }
}

/** What was done with a repair order, and when. */
export const FixTimeLinePage = page(FixTimeLineController, ({ controller: { events } }) => (
  <DateLine {...listProps(events)} onLoad={undefined} entries={events.rows} />
));
