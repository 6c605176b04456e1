/*
 * Offers the process routes for one or several choices, with an optional entry for having none.
 * Arguments set the mode, the routes ticked at first and the filter sent to the server. Both an
 * ordinary choice and the entry for none end in the base class's finish.
 */
import { RouteEntity } from '@/entity/choose/RouteEntity';
import { ChooseProductApi } from '@/network/api/ChooseProductApi';
import { ChoiceList, chosenByIds } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import type { ProcessRouteArgs } from '@/router/ProductRoute';

/** Lets the user choose one or several process routes. */
export class SelectProcessRouteController extends PickerController<RouteEntity, ProcessRouteArgs> {
  readonly title = S.loaded.select_process_route;
  override readonly isSingle = this.getArg('isOnly') ?? false;
  /**
   * Without isShowWu this is undefined.
   */
  override readonly none = this.getArg('isShowWu') ? S.loaded.wu_work_router_label : undefined;
  private readonly routes = new ChoiceList<RouteEntity>(this, {
    hasIndex: true,
    findsAsOffered: true,
    // A search can match the name, the procedures or the number.
    texts: ({ name, procedureNames, no }) => [name, procedureNames, no],
    // Just the number 1 counts as related.
    isRelated: ({ productRelSign }) => productRelSign === 1,
    chosen: chosenByIds(this.getArg('routeIds')),
  });
  readonly lists = [this.routes];

  protected load() {
    // The filter is on unless the caller cancels it.
    const examFilter = this.getArg('isCancelExamFilter') ? undefined : '1';
    // An empty product id is sent as undefined.
    const request = ChooseProductApi.getTddocRouteListAll({ productId: this.getArg('productId') || undefined, examFilter });
    return this.ask(request, (routes) => this.routes.offer(routes));
  }

  /** The answer is a route that is called so, and has no id. */
  override chooseNone() {
    // This is the raw form that read expects, so the key differs from the entity's name.
    const none = { tdDocRouteName: S.loaded.wu_label };
    this.finish([RouteEntity.read(none)]);
  }
}
