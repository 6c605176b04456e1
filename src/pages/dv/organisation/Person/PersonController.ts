import deleteIcon from 'assets/images/orgManage/ic_delete_28.png';
import editIcon from 'assets/images/orgManage/ic_editor.png';
import type { PersonEntity } from '@/entity/organisation/OrganisationEntities';
import { OrganisationApi } from '@/network/api/OrganisationApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { fill } from '@/page_kit/form/fill';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { goAppPermissionsList, goRoleOfUserManage } from '@/router/OrganisationRoute';
import { type Choice, choiceOf, edit, gap, select } from '@/ui_kit/DvForm/DvFormEntity';
import { personRows } from './personRows';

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

  override async onInit() {
    const person = await this.load(OrganisationApi.getPersonDetail(this.personId));
    if (!person) return;
    this.form = this.rowsOf(person);
    this.update();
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
      roles: select(t.role_label, this.changeRoles, {
        value: rolesOf(person.roles, '/'),
        send: (roles) => ({ role: roles?.name }),
      }),
      permit: select(t.permit, this.changeRights, { key: 'permit' }),
      birthday,
      gender,
      ...contacts,
      effect: shown(t.effect, 'effect'),
      loginNum: shown(t.login_num, 'loginNum'),
      loginTime: shown(t.login_time, 'loginTime'),
      operateTime: shown(t.operate_time, 'operateTime'),
    };
    fill(rows, person);
    systemTypes.value = choiceOf(person.systemTypeNames, person.systemTypes);
    return rows;
  }

  private readAgain() {
    return this.send(OrganisationApi.getPersonDetail(this.personId), { showLoading: true });
  }
  private readonly changeRoles = async ({ value }: { value: Choice | null }) => {
    const roles = await goRoleOfUserManage({ personId: this.personId, roleIds: value?.id ?? '' });
    if (roles !== true) return roles && rolesOf(roles, '、');
    const { data } = await this.readAgain();
    return data ? rolesOf(data.roles, '/') : undefined;
  };
  private readonly changeRights = async () => {
    if (!(await goAppPermissionsList(this.personId))) return undefined;
    const { data } = await this.readAgain();
    return data ? { id: data.permit, name: data.permit } : undefined;
  };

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
      this.readOnly = response.code === '1';
      return response;
    });
  }
}
