import addIcon from 'assets/images/common/addHelpers.svg';
import moveIcon from 'assets/images/records/movePerson.svg';
import removeIcon from 'assets/images/records/removePerson.svg';
import type { OrganizeEntity } from '@/entity/choose/OrganizeEntity';
import { OrganisationApi } from '@/network/api/OrganisationApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { Ticks } from '@/page_kit/list/Ticks';
import { S } from '@/resources/S';
import { goMoveToDepartment, goRoleAddPage, goRoleMobileRolePage, type MembersArgs } from '@/router/OrganisationRoute';
import { ownRightsQuestion } from '../ownRights';

/** The people of a department or a role: some can be moved into another one, and a role can be given and taken. */
export class MembersController extends ListController<OrganizeEntity, MembersArgs> {
  private readonly isRole = this.route.name.startsWith('/RoleManageDetail');
  private readonly unitId = this.getArg('pid') ?? null;
  readonly title = this.getArg('name') ?? '';
  override readonly rights = new Rights(this, 'organization');
  override readonly ticks = new Ticks<OrganizeEntity>(this, ({ id }) => id);
  readonly lists = new RecordLists<OrganizeEntity>(this, () =>
    this.send(OrganisationApi.getSubBranchData(this.isRole ? 'role' : 'branch', this.unitId)),
  );
  /** What people are being ticked for. */
  purpose?: 'move' | 'remove';

  override get menu(): Action[] {
    const { group_move, group_delete, add_person } = S.loaded;
    if (this.purpose) return [];
    const move: Action = { text: group_move, icon: moveIcon, right: 'batchMove', does: () => this.tickFor('move') };
    if (!this.isRole) return [move];
    return [
      move,
      { text: group_delete, icon: removeIcon, right: 'deleteRole', does: () => this.tickFor('remove') },
      { text: add_person, icon: addIcon, open: () => goRoleAddPage(this.unitId) },
    ];
  }
  /** Without a purpose, it ends. */
  private tickFor(purpose?: MembersController['purpose']) {
    this.purpose = purpose;
    this.ticks.set([]); // draws all rows anew
  }

  override get foot(): Action[] {
    if (!this.purpose) return [];
    // Of those that were ticked, some may have gone since.
    const ids = (this.lists.get('')?.rows ?? []).filter(this.ticks.has).map(({ id }) => id ?? '');
    const common = {
      refusal: () => !ids.length && S.loaded.please_choose_person_first,
      question: this.isRole ? ownRightsQuestion(ids) : undefined,
    };
    if (this.purpose === 'remove') {
      const run = () => this.send(OrganisationApi.leaveRole(this.unitId, ids.join()));
      return [{ ...common, text: S.loaded.delete, run }];
    }
    const goMove = this.isRole ? goRoleMobileRolePage : goMoveToDepartment;
    return [{ ...common, text: S.loaded.confirm_remove_label, open: () => goMove(ids, this.unitId) }];
  }

  override reload() {
    this.tickFor();
    return super.reload();
  }
  /** Whom the user has ticked he can try to move again. */
  lookAgain() {
    return super.reload();
  }
}
