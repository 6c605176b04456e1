import { Loading } from '@/core_kit/overlay/Loading';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { CheckItemEntity } from '@/entity/check/CheckItemEntity';
import type { ApiResponse } from '@/network/ApiResponse';
import { goCheckItemDetailPage, goCheckItemListPage } from '@/router/CheckItemRoute';
import { PagedList } from '../list/PagedList';
import type { Check, CheckItemDetailArgs, CheckItemListArgs } from './Check';
import { Conclusions } from './Conclusions';

export const openGroup = (check: Check, group: CheckItemEntity) =>
  goCheckItemListPage(check.kind, { check, group } satisfies CheckItemListArgs);

/** The items on a page of a check. They are concluded there, or on a page of their own; `CheckItemsView` shows them. */
export class CheckItems {
  readonly list: PagedList<CheckItemEntity>;
  readonly conclusions: Conclusions<CheckItemEntity>;

  constructor(
    private readonly page: DvPageController,
    readonly check: Check,
    /** Asks for the items, whenever they may have changed. */
    ask: () => Promise<ApiResponse<CheckItemEntity[]>>,
    /** After the server has taken a conclusion. */
    onSaved: () => unknown,
  ) {
    const { lock, plain } = check;
    this.conclusions = new Conclusions<CheckItemEntity>(page, {
      save: ({ itemId }, conclusionId) => check.saveConclusion(itemId, conclusionId),
      onSaved: () => {
        page.route.outcome = true;
        onSaved();
      },
      mayEdit: () => lock.open(),
      isOpen: () => lock.isOpen,
      plain,
    });
    this.list = new PagedList(
      async () => {
        const response = await ask();
        return { ...response, data: response.data && this.conclusions.renew(response.data) };
      },
      () => page.update(),
    );
  }

  readonly open = (item: CheckItemEntity) =>
    void this.page.once(async () => {
      const { check, conclusions, list } = this;
      await conclusions.settle().finally(Loading.hold()); // its page is to know what was typed a moment ago
      const args: CheckItemDetailArgs = { check, item, siblings: list.rows };
      const changed = await (item.hasChild ? openGroup(check, item) : goCheckItemDetailPage(check.kind, args));
      if (!changed) return;
      this.page.route.outcome = true;
      void list.refresh();
    });
}
