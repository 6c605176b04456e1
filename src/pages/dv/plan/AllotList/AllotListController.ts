import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ImmAllotPlanTaskEntity, PlanWorkTaskEntity } from '@/entity/plan/ImmAllotPlanTaskEntity';
import type { ApiRequest } from '@/network/Api';
import type { Acting, Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { differenceOf } from '@/page_kit/amount/decimals';
import { Questions } from '@/page_kit/Questions';
import { S } from '@/resources/S';
import { goTaskDetailPage } from '@/router/TaskRoute';
import { unlessDeleted } from '../unlessDeleted';

/** What plans of all plant types say of it. */
type Allotment = Omit<ImmAllotPlanTaskEntity, 'planNo' | 'distributableQuantity'>;

const openQuantity = ({ plannedQuantity, assignedAmount }: Allotment) => differenceOf(plannedQuantity, assignedAmount);

/** How much of a plan machines have been given. Of a plan in several parts, one shows at a time. */
export abstract class AllotListController<Args extends object, Allotted extends Allotment>
  extends DvPageController<Args>
  implements Acting
{
  readonly title = S.loaded.plan_allot;
  readonly rights = new Rights(this, 'planOrder');
  /** What shows; null until it has come. */
  allotted: Allotted | null = null;
  /** The server has said what there is. */
  isRead = false;
  /** How many parts there are, and the place of the one that shows. */
  count = 0;
  shown = 0;
  /** Says so, if there are several. */
  readonly bar: (position: number, total: number) => string = S.loaded.current_position_of_total_child_product;
  /** Each part is a plan of its own: the others remain when one is deleted. */
  protected readonly hasPartPlans: boolean = false;
  private readonly questions = new Questions(this);

  readonly schedule: Action<Allotted> = {
    text: S.loaded.scheduling,
    right: 'assign',
    refusal: (allotted) => Number(openQuantity(allotted)) <= 0 && S.loaded.plan_allot_msg,
    open: (allotted) => this.goAllot(allotted, openQuantity(allotted)),
  };
  readonly openPlan: Action<Allotted> = {
    text: S.loaded.plan_detail,
    open: (allotted) => unlessDeleted(this, this.goDetail(allotted)),
  };
  readonly openTask: Action<PlanWorkTaskEntity> = {
    text: S.loaded.task_detail_label,
    open: ({ taskNo }) => {
      const opened = goTaskDetailPage(taskNo, false);
      return this.hasPartPlans ? opened : unlessDeleted(this, opened);
    },
  };

  /** Reads all anew; holds false when that fails. The user stays at his part, if there still is one at its place. */
  abstract readonly refresh: () => Promise<boolean>;
  abstract leaf(place: number): void;
  protected abstract goDetail(allotted: Allotted): Promise<unknown>;
  /** Gives some of what is still open to a machine. */
  protected abstract goAllot(allotted: Allotted, open: string): Promise<unknown>;

  /** Holds true when the server has answered. Where there is nothing, some servers leave out the list: then what shows stays. */
  protected async read<T>(question: string, request: ApiRequest<T>, take: (data: T) => unknown) {
    return (await this.questions.askOnce(question, request, take)).code === '1';
  }
  reload() {
    return this.refresh();
  }
}
