/*
 * Lists what a machine was used for, page by page, along a line of time; the machine's id comes
 * from the surrounding History.
 */
import { DvPageController, type Route } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import type { MachineUseEntity } from '@/entity/equipment/MachineArchiveEntities';
import { EquipmentApi } from '@/network/api/EquipmentApi';
import type { History } from '@/page_kit/history/History';
import { listProps } from '@/page_kit/list/listProps';
import { PagedList } from '@/page_kit/list/PagedList';
import { DateLine } from '@/ui_kit/DateLine/DateLine';

class UsesController extends DvPageController {
  /**
   * The id is read inside the function, when a page is fetched. Reading outer directly in this
   * initialiser could come too early, because fields may be set up before the constructor's
   * parameters are stored.
   */
  readonly uses = new PagedList<MachineUseEntity>(
    (page) => this.send(EquipmentApi.getMachineDetailedList(this.outer.id, page)),
    () => this.update(),
  );

  constructor(
    route: Route,
    private readonly outer: History,
  ) {
    super(route);
  }
}

/** What a machine has done, along a line of time. */
export const UsesPart = page(UsesController, ({ controller: { uses } }) => <DateLine {...listProps(uses)} entries={uses.rows} />);
