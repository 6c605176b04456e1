/*
 * Offers the company's roles with the person's present ones ticked, and on finishing replaces his
 * whole set by the ticked ones. Since that can remove roles, it first compares the new set with
 * the old, and asks for confirmation if users are about to take roles from themselves.
 */
import type { OrganizeEntity } from '@/entity/choose/OrganizeEntity';
import { ChooseOrganizeApi } from '@/network/api/ChooseOrganizeApi';
import { OrganisationApi } from '@/network/api/OrganisationApi';
import { ChoiceList, chosenByIds } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import type { RolesOfPersonArgs } from '@/router/OrganisationRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { ownRightsQuestion } from '../ownRights';

/** Gives a person the roles that are ticked, and takes all others from him. */
export class RolesOfPersonController extends PickerController<OrganizeEntity, RolesOfPersonArgs> {
  readonly title = S.loaded.user_role;
  override readonly isSingle = false;
  private readonly before = this.getArg('roleIds')!;
  private readonly personId = this.getArg('personId')!;
  private readonly roles = new ChoiceList<OrganizeEntity>(this, { isShort: true, chosen: chosenByIds(this.before) });
  readonly lists = [this.roles];

  protected load() {
    return this.ask(ChooseOrganizeApi.getOrganizeList(1), ({ company }) => this.roles.offer(company?.organize?.role ?? []));
  }

  protected override async finish(roles: readonly OrganizeEntity[]) {
    const ids = roles.map(({ id }) => id);
    // With "3,7" before and only 7 ticked, 3 is lost. Splitting an empty text gives one empty id,
    // which is skipped, so a person without roles loses none.
    const losesSome = this.before.split(',').some((id) => id && !ids.includes(id));
    const question = losesSome && ownRightsQuestion([this.personId]);
    // There is no question if nothing is lost or someone else is concerned.
    if (question && !(await DvDialog.showConfirmDialog(question))) return;
    void this.tell(OrganisationApi.resetRoles(this.personId, ids), roles, S.loaded.setting_success);
  }
}
