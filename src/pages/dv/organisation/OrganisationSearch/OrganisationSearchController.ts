/*
 * Searches the organisation with one request and groups the hits by kind. type only stores the
 * text and redraws; enter hands the text to the groups and refreshes the list, whose loader ask
 * then reads the stored text. ask joins the separate results into one list, with people first and
 * roles last.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { OrganisationApi } from '@/network/api/OrganisationApi';
import type { ApiResponse } from '@/network/ApiResponse';
import type { Action } from '@/page_kit/action/Action';
import { Groups } from '@/page_kit/list/Groups';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import { entriesOf, type Entry, openEntry } from '../Entry';

/**
 * A successful answer without entries. The same object is returned each time, so its data must not
 * be changed.
 */
const nothing: ApiResponse<Entry[]> = { code: '1', msg: null, data: [], generalPage: 1 };

/** Finds people, roles and departments by a text; in moulding plants production users in place of departments. */
export class OrganisationSearchController extends ListController<Entry> {
  readonly title = S.loaded.find_label;
  text = '';
  private readonly titles = {
    person: S.loaded.person_label,
    productionUser: S.loaded.product_user,
    department: S.loaded.branch_label,
    role: S.loaded.role_label,
  };
  override readonly groups = new Groups<Entry>(this, ({ kind }) => this.titles[kind]);
  readonly lists = new RecordLists<Entry>(this, () => this.ask());
  readonly detail: Action<Entry> = { text: '', open: openEntry };

  private async ask() {
    // Without a text no request is sent, and the list gets no entries.
    if (!this.text) return nothing;
    const { data, ...answer } = await this.send(OrganisationApi.searchOrgManage(this.text));
    // Takes only the result that fits the mode; entriesOf turns a missing one into an empty list.
    const others = AccountUtils.isImmMode()
      ? entriesOf('productionUser', data?.productionUsers)
      : entriesOf('department', data?.departments);
    return { ...answer, data: [...entriesOf('person', data?.persons), ...others, ...entriesOf('role', data?.roles)] };
  }

  readonly type = (text: string) => {
    this.text = text;
    this.update();
  };
  /** Typing alone does not ask. What was found stays until the answer to the next question has come. */
  readonly enter = () => {
    this.groups.searchFor(this.text);
    void this.lists.get('')?.refresh();
  };
}
