import { untilBack } from '@/core_kit/overlay/untilBack';
import type { CheckItemEntity } from '@/entity/check/CheckItemEntity';
import type { ApiResponse } from '@/network/ApiResponse';
import { goCheckItemDetailPage, goCheckItemListPage } from '@/router/CheckItemRoute';
import type { SavingPage } from '../form/AutoSave';
import { PagedList } from '../list/PagedList';
import type { Check, CheckItemDetailArgs, CheckItemListArgs } from './Check';
import { isFixed, kindOf } from './conclusionRules';
import { Conclusions } from './Conclusions';

export const openGroup = (check: Check, group: CheckItemEntity) =>
  goCheckItemListPage(check.kind, { check, group } satisfies CheckItemListArgs);

/** The items on a page of a check. They are concluded there, or on a page of their own; `CheckItemsView` shows them. */
export class CheckItems {
  readonly list: PagedList<CheckItemEntity>;
  readonly conclusions: Conclusions<CheckItemEntity>;
  private readonly presets = new Set<CheckItemEntity>();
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
    const { lock, plain, hasFixed, sample, moduleName } = check;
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
      hasFixed,
      moduleName,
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
      const outcome = await this.show(item);
      if (outcome === undefined) return;
      this.page.route.outcome ||= outcome;
      void this.refresh();
    });

  /** Opens what there is to know of an item. Holds something when it may have changed there, and false when the server has refused. */
  private async show(item: CheckItemEntity) {
    const { check, conclusions, list } = this;
    const hasSheet = (one: CheckItemEntity) => Boolean(check.openParameters) && kindOf(one) === 'craft';
    if (hasSheet(item)) {
      const mayEdit = !check.readOnly && !isFixed(item) && (await untilBack(conclusions.unlock(item)));
      if (mayEdit === undefined) return undefined;
      await check.openParameters!(item, mayEdit);
      return mayEdit || undefined;
    }
    if (item.hasChild) return openGroup(check, item);
    const siblings = list.rows.filter((one) => !hasSheet(one) && !(check.skipsGroups && one.hasChild));
    const args: CheckItemDetailArgs = { check, item, siblings, autoSave: this.page.autoSave };
    return goCheckItemDetailPage(check.kind, args);
  }

  /** Only once: the server may not want it. */
  private takeDefaults(items: CheckItemEntity[]) {
    for (const item of items) {
      const usual = item.options?.find(({ conclusionName }) => conclusionName && conclusionName === item.defaultValue);
      if (!usual || item.conclusionId || this.presets.has(item)) continue;
      this.presets.add(item);
      void this.conclusions.choose(item, usual);
    }
  }

  private async read(): Promise<ApiResponse<CheckItemEntity[]>> {
    const { changes } = this;
    const read = ++this.reads;
    const response = await this.ask();
    if (read !== this.reads) return response; // of two, the later one counts
    if (changes !== this.changes) return this.read(); // the answer may not know of it
    if (response.code !== '1') return response;
    const items = this.conclusions.renew(response.data ?? []);
    if (this.check.takesDefaults && !this.check.readOnly) this.takeDefaults(items);
    return { ...response, data: items };
  }
}
