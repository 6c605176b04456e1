/*
 * Shows one person read-only and lets the same form be edited. On opening, the person is read by
 * id and turned into rows; the edit entry of the menu clears readOnly, which swaps the menu for a
 * save button, and a successful save sets it again. The role and permit rows are fields of the
 * controller rather than of one form, so they can be refreshed on their own after their pages
 * return. The flag isAccessOld ties this together: while it is set, neither value is sent with the
 * form.
 */
import deleteIcon from 'assets/images/common/delete.svg';
import editIcon from 'assets/images/common/edit.svg';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { PersonEntity } from '@/entity/organisation/OrganisationEntities';
import { OrganisationApi } from '@/network/api/OrganisationApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { fill } from '@/page_kit/form/fill';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { goAppPermissionsList, goRoleOfUserManage } from '@/router/OrganisationRoute';
import { type Choice, choiceOf, edit, gap, select, storedChoice } from '@/ui_kit/DvForm/DvFormEntity';
import { personRows } from './personRows';

/**
 * Joins the ids with commas and the names with the given separator: roles 3 and 7 named A and B
 * give id "3,7" and, with "/", name "A/B". Null or no roles give two empty strings.
 */
const rolesOf = (roles: Choice[] | null, between: string): Choice => ({
  id: (roles ?? []).map(({ id }) => id).join(),
  name: (roles ?? []).map(({ name }) => name).join(between),
});

/** A person: all that the firm knows of him, which "Edit" turns into a form. His roles and rights are saved on pages of their own. */
export class PersonController extends FormController<{ recordId: string | null }> {
  private readonly personId = this.getArgOrParams('recordId') ?? null;
  readonly title = S.loaded.person_edit;
  override readonly rights = new Rights(this, 'organization');
  override readOnly = true;
  form?: ReturnType<PersonController['rowsOf']>;
  /** His roles and rights may have changed since they were read. */
  private isAccessOld = false;
  /**
   * The row sends the joined names, not the ids. While the access is old it sends nothing, so that
   * a save can't write back roles that have since been changed.
   */
  private readonly roles = select(S.loaded.role_label, () => this.changeRoles(), {
    send: (roles) => (this.isAccessOld ? {} : { role: roles?.name }),
  });
  private readonly permit = select(S.loaded.permit, () => this.changeRights(), {
    send: (permit) => (this.isAccessOld ? {} : { permit: permit?.name }),
  });

  override onInit() {
    void this.read();
  }
  private async read() {
    const person = await this.load(OrganisationApi.getPersonDetail(this.personId));
    this.form = person ? this.rowsOf(person) : undefined;
    this.update();
    // Tells the caller whether the person came; a failed read also clears the form, which empties
    // the menu.
    return person !== null;
  }
  override lookAgain() {
    // Reading builds new rows, so it is done only while nothing is being edited: typed values
    // would be lost otherwise.
    return this.readOnly ? this.read() : super.lookAgain();
  }

  private rowsOf(person: PersonEntity) {
    const t = S.loaded;
    const { name, workNum, systemTypes, gender, birthday, contacts } = personRows();
    const shown = (title: string, key: string) => edit(title, { key, readOnly: true });
    const rows = {
      name,
      workNum,
      phone: shown(t.phone, 'phone'),
      department: shown(t.branch, 'branch'),
      systemTypes,
      gap: gap(),
      roles: this.roles,
      permit: this.permit,
      birthday,
      gender,
      ...contacts,
      effect: shown(t.effect, 'effect'),
      loginNum: shown(t.login_num, 'loginNum'),
      loginTime: shown(t.login_time, 'loginTime'),
      operateTime: shown(t.operate_time, 'operateTime'),
    };
    // The general values go in first; the type of work and the access need a name and an id put
    // together, so they are set afterwards.
    fill(rows, person);
    systemTypes.value = storedChoice(person.systemTypeNames, person.systemTypes);
    this.showAccess(person);
    return rows;
  }

  private showAccess({ roles, permit }: PersonEntity) {
    this.isAccessOld = false;
    this.roles.value = rolesOf(roles, '/');
    this.permit.value = choiceOf(permit);
  }
  private readAccess() {
    // Set before the request goes out and cleared only by showAccess(), so a failed read leaves
    // the old values marked as old.
    this.isAccessOld = true;
    return this.questions.propose('access', OrganisationApi.getPersonDetail(this.personId), (person) => {
      this.showAccess(person);
      this.update();
    });
  }

  private async changeRoles() {
    // The roles that are not ticked are taken from him: none may be missing.
    if (this.isAccessOld) await untilBack(this.readAccess());
    // Still old means that the read did not succeed. The role page is then not opened, since it
    // would start from an outdated list of ids.
    if (this.isAccessOld) return undefined;
    const roles = await goRoleOfUserManage({ personId: this.personId, roleIds: this.roles.value?.id ?? '' });
    // An answer of true carries no roles, so they are read again; a list is turned into the row's
    // new choice directly.
    if (roles === true) void this.readAccess();
    return roles && roles !== true ? rolesOf(roles, '、') : undefined;
  }
  private async changeRights() {
    if (await goAppPermissionsList(this.personId)) void this.readAccess();
    return undefined;
  }

  override get menu(): Action[] {
    const { edit: change, delete: remove, user_delete_msg } = S.loaded;
    if (!this.readOnly || !this.form) return [];
    return [
      { text: change, icon: editIcon, right: 'editPerson', does: () => this.edit() },
      {
        text: remove,
        icon: deleteIcon,
        right: 'deletePerson',
        question: user_delete_msg,
        closes: true,
        run: () => this.send(OrganisationApi.deletePerson(this.personId)),
      },
    ];
  }
  private edit() {
    this.readOnly = false;
    this.update();
  }

  get actions(): Action[] {
    return this.readOnly ? [] : [{ text: S.loaded.save_label, run: () => this.save() }];
  }
  private save() {
    return this.submit(async (values) => {
      const response = await this.send(OrganisationApi.updatePersonInfo(this.personId, values));
      // Any other code keeps the form open for editing, with what was typed.
      this.readOnly = response.code === '1';
      return response;
    });
  }
}
