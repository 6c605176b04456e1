/*
 * Offers the roles of the company and moves the people named in the moved argument into the chosen
 * one. finish sends all their ids in one request, with the new role and the one they leave.
 */
import type { OrganizeEntity } from '@/entity/choose/OrganizeEntity';
import { ChooseOrganizeApi } from '@/network/api/ChooseOrganizeApi';
import { OrganisationApi } from '@/network/api/OrganisationApi';
import { ChoiceList } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import type { MoveArgs } from '@/router/OrganisationRoute';

/** Moves people out of a role into the one that is tapped. */
export class MoveToRoleController extends PickerController<OrganizeEntity, MoveArgs> {
  readonly title = S.loaded.please_select_role_move;
  private readonly roles = new ChoiceList<OrganizeEntity>(this, { isShort: true });
  readonly lists = [this.roles];

  protected load() {
    // Entries of another type than section are left out; a missing company or role list gives an
    // empty choice.
    return this.ask(ChooseOrganizeApi.getOrganizeList(1), ({ company }) =>
      this.roles.offer((company?.organize?.role ?? []).filter(({ sectionType }) => sectionType === 'section')),
    );
  }

  /**
   * Needs a chosen role, and a page that was opened with moved.
   */
  protected override finish([role]: readonly OrganizeEntity[]) {
    const { ids, from } = this.getArg('moved')!;
    void this.tell(OrganisationApi.batchMobile('role', ids.join(), role!.id, from));
  }
}
