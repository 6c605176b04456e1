/*
 * Holds the list of plans with its filters, search, sort order and the actions on a row. Each
 * request joins the values of filters and search with the sort mode, which is kept in storage and
 * not in a field, so a change of order has to restart the list. Where a row's actions lead depends
 * on the kind of plant and is left to `planPages`.
 */
import add from 'assets/images/partner/add.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { daysAgo } from '@/core_kit/dates';
import { DvSpUtil } from '@/core_kit/DvSpUtil';
import type { PlanListEntity } from '@/entity/plan/PlanListEntity';
import { PlanApi } from '@/network/api/PlanApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { ListController } from '@/page_kit/list/ListController';
import { OneOf } from '@/page_kit/list/OneOf';
import { Period } from '@/page_kit/list/Period';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { Search } from '@/page_kit/list/Search';
import { S } from '@/resources/S';
import { goPlanAddPage } from '@/router/PlanRoute';
import { type PlanPages, planPages } from './planPages';

/**
 * Each system type and factory remembers its own order: type IMM and factory 12 give
 * `IMMkeyOfMode12`. It is a function so that the key follows the account at the time of the call.
 * Changing the pattern would lose the orders already stored.
 */
const sortKey = () => `${AccountUtils.getSystemType()}keyOfMode${AccountUtils.getFactoryId()}`;

/** The plans of the plant: what its machines are given to make. */
export class PlanListController extends ListController<PlanListEntity> {
  readonly title = S.loaded.plan_order_label;
  override readonly rights = new Rights(this, 'planOrder');
  /**
   * Must stand above `open` and `schedule`, whose initialisers read it.
   */
  private readonly pages: PlanPages = planPages(this);

  private readonly states = [
    { title: S.loaded.all_status, titleId: '0' },
    { title: S.loaded.wait_scheduling, titleId: '1' },
    { title: S.loaded.scheduling_in, titleId: '4' },
    { title: S.loaded.scheduling_end, titleId: '2' },
    { title: S.loaded.finish_maintenance, titleId: '3' },
  ];
  private readonly state = new OneOf('state', () => this.states);
  override readonly filters = [
    this.state,
    new Period(['startDate', 'endDate'], { title: S.loaded.time_label, proposal: daysAgo(30) }),
  ];
  override readonly search = new Search('searchContent');
  /**
   * The rest in `query` is passed on unchanged, here the two dates of the period. An empty search
   * goes out as null.
   */
  readonly lists = new RecordLists<PlanListEntity>(this, (page, _, { state, searchContent, ...query }) => {
    // Looked up for each request, so a restart is enough to apply a new order. The other order is
    // sent as null, not as the '0' that is stored.
    const mode = this.isByStart ? '1' : null;
    return this.send(PlanApi.getPlanList(page, { ...query, state, searchContent: searchContent || null, mode }));
  });

  private readonly addPlan: Action = { text: S.loaded.add_plan, icon: add, right: 'add', open: () => goPlanAddPage() };
  readonly open: Action<PlanListEntity> = { text: S.loaded.plan_detail, open: this.pages.detail };
  readonly schedule: Action<PlanListEntity> = { text: S.loaded.scheduling, open: this.pages.allotment };

  override get menu() {
    return [this.addPlan];
  }

  override onInit() {
    // The list opens with the plans waiting to be scheduled, not with all of them. This goes by
    // position, so a new entry at the head of `states` would change what is chosen here.
    this.state.choose(this.states[1]!);
  }

  /** The plans stand by their start, else by the time when they were made. */
  get isByStart() {
    // Nothing stored yet counts as the order by creation time.
    return DvSpUtil.getString(sortKey()) === '1';
  }
  readonly changeOrder = () => {
    // The first tap stores '1', the next one '0'. Storing comes before the restart, since the new
    // requests read the stored value.
    DvSpUtil.setString(sortKey(), this.isByStart ? '0' : '1');
    this.restart();
  };
}
