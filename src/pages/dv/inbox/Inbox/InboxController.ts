import type { InitiatedHandleEntity as Item } from '@/entity/inbox/InitiatedHandleEntity';
import { type InboxTab, InboxApi } from '@/network/api/InboxApi';
import type { Action } from '@/page_kit/action/Action';
import type { Filter, Query } from '@/page_kit/list/Filter';
import { ListController } from '@/page_kit/list/ListController';
import { OneOf } from '@/page_kit/list/OneOf';
import { optionsOf } from '@/page_kit/list/optionsOf';
import { RecordLists, type Tab } from '@/page_kit/list/RecordLists';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import type { ProcessHandleHomeArgs } from '@/router/InboxRoute';
import { HandledDays } from './HandledDays';
import { itemActions } from './itemActions';
import { openRecord } from './openRecord';

const tabOf: Record<string, InboxTab | undefined> = { '0': 'toHandle', '2': 'initiated' };

/** What waits for the user, what he has handled, and what he has begun. */
export class InboxController extends ListController<Item, ProcessHandleHomeArgs> {
  readonly title = S.loaded.process_handle;
  readonly actions = itemActions(this);
  /** How many items wait; said once there have been some. */
  private waiting?: number;
  private readonly menus = new Map<InboxTab, Filter[]>();
  /** What the pages of a list are asked for: the days may be others already, while the user is choosing them. */
  private readonly asked = new Map<InboxTab, Query>();
  readonly lists = new RecordLists<Item>(
    this,
    (pageIndex, tab) => this.ask(pageIndex, tab as InboxTab),
    () => this.tabs,
  );
  /** What is being opened. */
  private opening?: Item;

  override onInit() {
    this.lists.show(tabOf[this.getArgOrParams('pageIndex') ?? ''] ?? 'handled');
  }

  private get tabs(): (Tab & { id: InboxTab })[] {
    const { wait_dispose, disposed, initiated_label } = S.loaded;
    return [
      { id: 'toHandle', title: phrase(wait_dispose, this.waiting === undefined ? '' : `(${this.waiting})`) },
      { id: 'handled', title: disposed },
      { id: 'initiated', title: initiated_label },
    ];
  }

  /** The menu of a tab. What is chosen there holds for its list alone. */
  menuOf(tab: InboxTab) {
    const menu = this.menus.get(tab) ?? this.newMenu(tab);
    this.menus.set(tab, menu);
    return menu;
  }
  private newMenu(tab: InboxTab): Filter[] {
    const { all_type, my, all } = S.loaded;
    const isInitiated = tab === 'initiated';
    const types = optionsOf(this, InboxApi.getDropdownProcessType(isInitiated ? '0' : undefined), all_type, '');
    const whose = () => [
      { title: my, titleId: '0' },
      { title: all, titleId: '1' },
    ];
    return [
      new OneOf('processTypeId', types),
      new HandledDays(isInitiated ? { oneDay: 1, ownBeginAnew: true } : { oneDay: 0 }),
      ...(tab === 'handled' ? [new OneOf('allSign', whose)] : []),
    ];
  }

  private async ask(pageIndex: number, tab: InboxTab) {
    if (pageIndex === 1) this.asked.set(tab, Object.assign({}, ...this.menuOf(tab).map(({ query }) => query)));
    const query = this.asked.get(tab);
    const answer = await this.send(InboxApi.getItems(tab, { ...query, pageIndex }));
    if (tab !== 'toHandle') return answer;
    const count = answer.data?.length ?? 0;
    if (answer.code === '1' && query === this.asked.get(tab) && (count || this.waiting !== undefined)) this.waiting = count;
    return { ...answer, generalPage: 1 }; // all that waits comes at once
  }

  readonly open: Action<Item> = {
    text: S.loaded.detail_label,
    open: async (item) => {
      this.opening = item;
      try {
        return await openRecord(this, item);
      } finally {
        this.opening = undefined;
      }
    },
  };

  /** Once the record of an item shows, the user knows what has changed. */
  override didPushNext() {
    const id = this.opening?.processRecordId;
    if (id) void this.forgetChanges(id);
  }
  private async forgetChanges(id: string) {
    const { code } = await InboxApi.removeProcessChangeNum(id).send();
    if (code === '1') void this.reload(['initiated']);
  }
}
