import type { CheckItemEntity } from '@/entity/check/CheckItemEntity';
import type { ApiResponse } from '@/network/ApiResponse';
import { goCheckItemDetailPage, goCheckItemListPage } from '@/router/CheckItemRoute';
import type { SavingPage } from '../form/AutoSave';
import { PagedList } from '../list/PagedList';
import type { Check, CheckItemDetailArgs, CheckItemListArgs } from './Check';
import { kindOf } from './conclusionRules';
import { Conclusions } from './Conclusions';

export const openGroup = (check: Check, group: CheckItemEntity) =>
  goCheckItemListPage(check.kind, { check, group } satisfies CheckItemListArgs);

/** The items on a page of a check. They are concluded there, or on a page of their own; `CheckItemsView` shows them. */
export class CheckItems {
  readonly list: PagedList<CheckItemEntity>;
  readonly conclusions: Conclusions<CheckItemEntity>;
  private changes = 0;
  private reads = 0;
  private renewal?: Promise<boolean>;

  constructor(
    private readonly page: SavingPage,
    readonly check: Check,
    private readonly ask: () => Promise<ApiResponse<CheckItemEntity[]>>,
    /** After the server has taken a conclusion. */
    onSaved?: () => unknown,
  ) {
    const { lock, plain, signed, hasFixed, sample } = check;
    this.list = new PagedList(
      () => this.read(),
      () => page.update(),
    );
    this.conclusions = new Conclusions<CheckItemEntity>(page, {
      save: ({ itemId }, conclusionId) => check.saveConclusion(itemId, conclusionId),
      onSaved: () => {
        page.route.outcome = true;
        this.changes++;
        onSaved?.();
      },
      onTakenBack: this.refresh,
      sample,
      mayEdit: (item) => lock.open(item),
      isOpen: () => lock.isOpen,
      plain,
      signed,
      hasFixed,
    });
  }

  /**
   * Reads the items anew: once after the last of several changes, for who works faster than the network. Holds false when they could not be
   * read.
   */
  readonly refresh = () => {
    this.changes++;
    this.renewal ??= this.list.refresh().finally(() => (this.renewal = undefined));
    return this.renewal;
  };

  readonly open = (item: CheckItemEntity) =>
    void this.page.once(async () => {
      const { check, conclusions, list } = this;
      const args: CheckItemDetailArgs = { check, item, siblings: list.rows, autoSave: this.page.autoSave };
      const isParameters = check.openParameters && kindOf(item) === 'craft';
      if (isParameters) await check.openParameters!(item, !check.readOnly && (await conclusions.unlock(item)));
      const changed = isParameters || (await (item.hasChild ? openGroup(check, item) : goCheckItemDetailPage(check.kind, args)));
      if (!changed) return;
      this.page.route.outcome = true;
      void this.refresh();
    });

  private async read(): Promise<ApiResponse<CheckItemEntity[]>> {
    const { changes } = this;
    const read = ++this.reads;
    const response = await this.ask();
    if (read !== this.reads) return response; // of two, the later one counts
    if (changes !== this.changes) return this.read(); // the answer may not know of it
    return response.code === '1' ? { ...response, data: this.conclusions.renew(response.data ?? []) } : response;
  }
}
