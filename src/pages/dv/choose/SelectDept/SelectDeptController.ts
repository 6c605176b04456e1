/*
 * Offers the departments of the company, either to be chosen or as the target of a move. Without
 * the moved argument a tap goes the base class's way. With it, a tap sends the move to the server
 * at once and nothing is ticked.
 */
import type { OrganizeEntity } from '@/entity/choose/OrganizeEntity';
import { ChooseOrganizeApi } from '@/network/api/ChooseOrganizeApi';
import { OrganisationApi } from '@/network/api/OrganisationApi';
import { ChoiceList, chosenByIds } from '@/page_kit/picker/ChoiceList';
import { PickerController } from '@/page_kit/picker/PickerController';
import { S } from '@/resources/S';
import { goAddDepartment, type SelectDepartmentArgs } from '@/router/OrganisationRoute';

/** Lets the user choose one or several departments, or the one into which people move. */
export class SelectDeptController extends PickerController<OrganizeEntity, SelectDepartmentArgs> {
  readonly title = S.loaded.please_select_dept;
  /**
   * One choice is the default; isMultiChoose has to be set for more.
   */
  override readonly isSingle = !this.getArg('isMultiChoose');
  private readonly moved = this.getArg('moved');
  private readonly departments = new ChoiceList<OrganizeEntity>(this, {
    chosen: chosenByIds(this.getArg('chosenIds')),
    isInTapOrder: true,
  });
  readonly lists = [this.departments];

  get canAdd() {
    return this.isSingle && !this.moved && !this.departments.searchText;
  }

  protected load() {
    // A company without an organisation or branches gives an empty list.
    return this.ask(ChooseOrganizeApi.getOrganizeList(1), ({ company }) =>
      this.departments.offer(company?.organize?.branch ?? []),
    );
  }

  async add() {
    // An undefined result means that no department was added, so the list is not read again.
    if ((await goAddDepartment()) !== undefined) await this.restart();
  }

  override tap(list: ChoiceList<OrganizeEntity>, department: OrganizeEntity) {
    if (!this.moved) return super.tap(list, department);
    const { ids, from } = this.moved;
    // The ids go as one text: 4 and 9 become "4,9".
    void this.tell(OrganisationApi.batchMobile('branch', ids.join(), department.id, from));
  }
}
