/*
 * The common part of the pages that show an order for material. A subclass supplies the requests
 * and the wording; the order and its events are then read through those requests, both by the same
 * id. The menu follows from the order that was read.
 */
import { flagOrFalse } from '@/core_kit/json/entity';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { DateLineEntity } from '@/entity/DateLineEntity';
import type { ApiRequest } from '@/network/Api';
import type { Acting, Action } from '@/page_kit/action/Action';
import { PagedList } from '@/page_kit/list/PagedList';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { S } from '@/resources/S';

type Id = string | null;
export interface OrderRequests<Order> {
  order: (id: Id) => ApiRequest<Order>;
  events: (id: Id) => ApiRequest<DateLineEntity[]>;
  remove: (id: Id) => ApiRequest<unknown>;
}

/** An order for material: what it is about, and what has happened to it. */
export abstract class OrderDetailController<Order extends { isDelete: boolean | null }, Args extends { id: Id }>
  extends DvPageController<Args & { id: Id; isShowDelete?: boolean }>
  implements Acting
{
  /** What the first tab is called. */
  abstract readonly infoTitle: string;
  protected abstract readonly deleteQuestion: string;
  protected abstract readonly requests: OrderRequests<Order>;

  /**
   * What was passed on opening goes before the route's parameters.
   */
  readonly id = this.getArg('id') ?? this.getParams('id') ?? null;
  private readonly isShowDelete = this.getArg('isShowDelete') ?? flagOrFalse.read(this.getParams('isShowDelete'));
  /**
   * `requests` is looked up only when the function runs. The fields of this class are set before
   * those of a subclass, so at this point it does not exist yet.
   */
  readonly order = new OneRecord(this, () => this.requests.order(this.id));
  readonly events = new PagedList<DateLineEntity>(
    () => this.send(this.requests.events(this.id)),
    () => this.update(),
  );

  get menu(): Action[] {
    // Deleting is offered only if the page was opened with it allowed and the order itself permits
    // it. Until the order has been read, the menu is empty.
    if (!this.isShowDelete || !this.order.data?.isDelete) return [];
    return [
      {
        text: S.loaded.delete,
        question: this.deleteQuestion,
        done: S.loaded.delete_success,
        closes: true,
        run: () => this.send(this.requests.remove(this.id)),
      },
    ];
  }

  reload() {
    // Only the order is refreshed here, not the events.
    return this.order.refresh();
  }
}
