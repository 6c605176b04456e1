/*
 * Runs one list for any of four kinds of entries. The surrounding page passes the kind, and the
 * rest follows from it: which request fills the list, whether it has letters, and what the add
 * button does. ask turns the answers into entries of one shape and, for roles and departments,
 * also keeps the company id. addRole needs that id, so it calls ask itself when the id is still
 * missing.
 */
import addIcon from 'assets/images/partner/add.svg';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { ApiRequest } from '@/network/Api';
import { ChooseOrganizeApi } from '@/network/api/ChooseOrganizeApi';
import { OrganisationApi } from '@/network/api/OrganisationApi';
import type { ApiResponse } from '@/network/ApiResponse';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { sendText } from '@/page_kit/action/sendAnswer';
import { Letters } from '@/page_kit/list/Letters';
import { ListController, type OuterPage } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import { goAddDepartment, goOrgProductAddMorePage, goUserAddManagePage } from '@/router/OrganisationRoute';
import { type Entry, entriesOf, type Kind, type Member, openEntry } from '../Entry';

/** The page around the list, and what the list is of. */
export interface EntriesTab extends OuterPage {
  kind: Kind;
}

/** All people, production users, roles or departments of the firm. */
export class EntriesController extends ListController<Entry, object, EntriesTab> {
  readonly title = '';
  /**
   * The list needs an outer page: without one, this line throws. It must also stay above
   * isOfPeople, which reads it, as that must stay above letters.
   */
  private readonly kind = this.outer!.kind;
  private readonly isOfPeople = this.kind === 'person' || this.kind === 'productionUser';
  /** What new roles belong to, once a list has come. */
  private companyId: string | null = null;
  override readonly rights = new Rights(this, 'organization');
  override readonly letters = this.isOfPeople ? new Letters<Entry>('id', ({ name }) => name) : undefined;
  readonly lists = new RecordLists<Entry>(this, () => this.ask());

  private async ask(): Promise<ApiResponse<Entry[]>> {
    const { kind } = this;
    if (kind === 'role' || kind === 'department') {
      // One request brings both roles and departments, and the kind picks which to keep. Code and
      // message pass through unchanged, so a failure without data gives no entries but is still
      // seen as a failure. An answer without a company leaves the earlier companyId in place.
      const { data, ...answer } = await this.send(ChooseOrganizeApi.getOrganizeList(1));
      this.companyId = data?.company?.id ?? this.companyId;
      return { ...answer, data: entriesOf(kind, data?.company?.organize?.[kind === 'role' ? 'role' : 'branch']) };
    }
    const people: ApiRequest<Member[]> =
      kind === 'person' ? OrganisationApi.getAllPeoples() : OrganisationApi.getProductionUserList();
    const { data, ...answer } = await this.send(people);
    return { ...answer, data: entriesOf(kind, data) };
  }

  readonly detail: Action<Entry> = { text: '', open: openEntry };
  readonly remove: Action<Entry> = {
    text: S.loaded.delete,
    right: 'deleteOrganizeMember',
    // Whatever is not a role is removed as a branch. That fits, because the rows offer this action
    // for roles and departments and not for people.
    run: ({ id }) => this.send(OrganisationApi.deleteOrganizeMember(this.kind === 'role' ? 'role' : 'branch', id)),
    done: '',
  };

  override get menu(): Action[] {
    const { orange_add, add_role, add_department } = S.loaded;
    const add: Record<Kind, Action> = {
      person: { text: orange_add, right: 'addPerson', open: goUserAddManagePage },
      productionUser: { text: orange_add, right: 'addProductionUser', open: goOrgProductAddMorePage },
      role: { text: add_role, right: 'addRole', run: () => this.addRole(), done: '' },
      department: { text: add_department, right: 'addDepartment', open: goAddDepartment },
    };
    // Takes the one action of this kind: in a role list it asks for a name through addRole, in the
    // others it opens a page.
    return [{ ...add[this.kind], icon: addIcon }];
  }
  private addRole() {
    const hint = S.loaded.please_input_role_name;
    return sendText(S.loaded.add_role, { hint, emptyHint: hint }, async (name) => {
      if (!this.companyId) await untilBack(this.ask()); // the list has not come yet
      // If asking again brought no company id either, nothing is sent and the result is undefined.
      return this.companyId ? this.send(OrganisationApi.addSubSection('role', this.companyId, name)) : undefined;
    });
  }
}
