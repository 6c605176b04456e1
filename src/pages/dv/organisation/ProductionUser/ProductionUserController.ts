/*
 * Shows a production user from the route's arguments, without asking the server for him first, and
 * allows him to be changed or deleted. Editing clears readOnly, which changes the title, hides the
 * menu and brings up the save button. Saving and deleting both go by the id from the arguments.
 */
import deleteIcon from 'assets/images/common/delete.svg';
import editIcon from 'assets/images/common/edit.svg';
import { OrganisationApi } from '@/network/api/OrganisationApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import type { ProductionUserArgs } from '@/router/OrganisationRoute';
import { productionUserRows } from './productionUserRows';

/** A production user, to be changed or deleted. */
export class ProductionUserController extends FormController<ProductionUserArgs> {
  private readonly id = this.getArg('userId') ?? null;
  override readonly rights = new Rights(this, 'organization');
  override readOnly = true;
  /**
   * The arguments have the fields that the rows start from, so the form exists from the beginning
   * and needs no loading state.
   */
  readonly form = productionUserRows(this.route.args as ProductionUserArgs);

  get title() {
    return this.readOnly ? S.loaded.employee_details : S.loaded.edit;
  }

  override get menu(): Action[] {
    const { edit, delete: remove, sure_want_to_delete } = S.loaded;
    if (!this.readOnly) return [];
    return [
      { text: edit, icon: editIcon, right: 'editProductionUser', does: () => this.edit() },
      {
        text: remove,
        icon: deleteIcon,
        right: 'delProductionUser',
        question: sure_want_to_delete,
        closes: true,
        run: () => this.send(OrganisationApi.delProductionUser(this.id)),
      },
    ];
  }
  private edit() {
    this.readOnly = false;
    this.update();
  }
  /** Only the list knows whether there still is such a person. */
  override async reload() {
    const { code, data } = await this.send(OrganisationApi.getProductionUserList(), { showErrorMsg: false });
    // A failed request says nothing about the person, so the page stays and false is returned.
    if (code !== '1') return false;
    // He is missing from a list that did come: the page closes with true.
    if (!data?.some(({ id }) => id === this.id)) this.route.close(true);
    return true;
  }

  get actions(): Action[] {
    // The request takes a JSON text holding a list, so the one user is wrapped in an array, with
    // his id beside the form's values.
    const save = () =>
      this.submit((values) => this.send(OrganisationApi.editProductionUser(JSON.stringify([{ id: this.id, ...values }]))));
    return this.readOnly ? [] : [{ text: S.loaded.save_label, closes: true, run: save }];
  }
}
