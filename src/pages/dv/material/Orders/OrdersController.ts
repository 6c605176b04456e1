/*
 * Runs the list of orders for returns, planned requisitions and those beyond the plan, with tabs
 * by state, filters, counts and actions. What differs between these comes from `kind`, chosen once
 * from the outer page. After a save the list turns to the tab named by the kind, and a shared set
 * of marks tells the other part of the requisitions that it has to reload.
 */
import { int } from '@/core_kit/json/entity';
import type { MaterialOrder } from '@/entity/material/MaterialOrderEntities';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { ListController, type OuterPage } from '@/page_kit/list/ListController';
import { OneOf } from '@/page_kit/list/OneOf';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import { returnReasons } from '../words';
import { orderActions } from './orderActions';
import { orderKinds, type RequisitionKind } from './orderKinds';

/** The page of requisitions has a part for those that were planned, and one for those beyond that. */
export interface OrdersPlace extends OuterPage {
  kind: RequisitionKind;
  /** Kinds of which an order was written among those of the other one: they don't show it yet. */
  old: Set<RequisitionKind>;
}

/** Orders to bring material to tasks, or back from them, by how far they have come. */
export class OrdersController extends ListController<MaterialOrder, object, OrdersPlace> {
  readonly title = S.loaded.material_return_label;
  /**
   * Without an outer page the orders are returns. Several fields below read `kind` while they are
   * being set up, so it has to stay above them.
   */
  readonly kind = orderKinds[this.outer?.kind ?? 'return'];
  override readonly rights = new Rights(this, this.kind.rights);
  readonly actions = orderActions(this);
  private counts: Record<string, string | null> = {};

  private readonly whose = new OneOf(
    'applyType',
    () => [
      { title: S.loaded.all_apply_label, titleId: '0' },
      { title: S.loaded.my_apply, titleId: '1' },
    ],
    { saveKey: this.kind.saveKey },
  );
  private readonly reason = () =>
    new OneOf('returnReason', () => [
      { title: S.loaded.all_reason_label, titleId: null },
      ...returnReasons().map(({ id, name }) => ({ title: name, titleId: id })),
    ]);
  /**
   * The reason filter belongs to returns, which are the orders shown without an outer page.
   */
  override readonly filters = this.outer ? [this.whose] : [this.whose, this.reason()];
  /**
   * `state` and `pageIndex` come after the spread query, so they win over entries of the same
   * name. A state without a `count` key, such as the ended one, gets 0.
   */
  readonly lists = new RecordLists<MaterialOrder>(
    this,
    (pageIndex, state, query) => this.send(this.kind.list({ ...query, state, pageIndex })),
    () => this.kind.states().map(({ id, title, count }) => ({ id, title, count: count ? int.read(this.counts[count]) : 0 })),
  );

  override nameOf({ orderNo }: MaterialOrder) {
    return orderNo;
  }

  override readonly add: Action = { text: this.kind.addText(), right: 'add', open: () => this.edit() };
  readonly open = (state: string): Action<MaterialOrder> => ({
    text: S.loaded.detail_label,
    changes: [this.kind.ended],
    // An order opens as revoked when it carries the flag and stands in the ended tab; the kind
    // then passes on the waiting-for-check status and lets it be deleted.
    open: (order) => this.kind.open(order, state, state === this.kind.ended && Boolean(order.isRevocation)),
  });

  override onInit() {
    // Index 1 is the second state of the kind: waiting to be prepared for planned requisitions,
    // waiting for the check for the others. Each kind therefore needs at least two states.
    this.lists.show(this.lists.tabs[1]!.id);
    super.onInit();
  }

  async edit(id?: string | null) {
    const saved = await this.kind.edit(id);
    if (saved?.shown) this.lists.turnTo(saved.shown);
    // An order saved as "excess" from the "plan" part marks "excess" in the set, since it belongs
    // to the other list. Returns name no kind and mark nothing.
    if (saved?.kind && saved.kind !== this.outer?.kind) this.outer?.old.add(saved.kind);
    return saved;
  }
  override didPopNext() {
    // `delete` tells whether this kind was marked and clears the mark in one go, so one mark leads
    // to one reload.
    if (this.outer?.old.delete(this.outer.kind)) void this.reload();
  }

  override readAround() {
    return this.questions.ask('count', this.kind.count(this.query), (counts) => {
      // The tabs read their numbers from here, so the answer has to be stored before `update` is
      // called.
      this.counts = counts;
      this.update();
    });
  }
}
