/*
 * Holds what lists of machine records share: the filter by machine, those by time, and the loading
 * of pages. A subclass adds its title and `ask`, which turns the query and the page number into a
 * request.
 */
import type { ApiRequest } from '@/network/Api';
import { DropDownApi, DropType } from '@/network/api/DropDownApi';
import type { Query } from '@/page_kit/list/Filter';
import { ListController } from '@/page_kit/list/ListController';
import { Moments } from '@/page_kit/list/Moments';
import { OneOf } from '@/page_kit/list/OneOf';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';

/** What the machines have recorded, or those of one group, from one moment to another. */
export abstract class MachineRecordsController<Row extends object> extends ListController<Row> {
  /**
   * Has to stay above `filters`, which reads its ends while the fields are being set.
   */
  private readonly period = new Moments({ start: 'startTime', end: 'endTime' }, 7);
  override readonly filters = [
    new OneOf('machineId', optionsOf(this, DropDownApi.getNumberedOptions(DropType.machinesByGroup), S.loaded.all_devices)),
    ...this.period.ends,
  ];
  /**
   * `ask` may be read only when a page loads: subclasses set it as a field, and that happens after
   * the fields here.
   */
  readonly lists = new RecordLists<Row>(this, (page, _, query) => this.send(this.ask({ ...query, page: String(page) })));

  protected abstract ask(query: Query): ApiRequest<Row[]>;
}
