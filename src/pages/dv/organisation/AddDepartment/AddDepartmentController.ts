/*
 * A form with a single field that first asks for the company and, on saving, puts the typed name
 * below that company. The first answer is kept in company, which the page draws and add reads when
 * the user saves.
 */
import { DvToast } from '@/core_kit/DvToast';
import { ChooseOrganizeApi } from '@/network/api/ChooseOrganizeApi';
import { OrganisationApi } from '@/network/api/OrganisationApi';
import type { Action } from '@/page_kit/action/Action';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';
import { edit } from '@/ui_kit/DvForm/DvFormEntity';

/** Makes a department, directly below the company. */
export class AddDepartmentController extends FormController {
  readonly title = S.loaded.add_department;
  company: { id: string | null; name: string | null } = { id: '', name: '' };
  readonly form = {
    name: edit(S.loaded.department_name, {
      key: 'name',
      clearable: true,
      check: (name) => !name && S.loaded.department_name_is_empty_exception,
    }),
  };

  override onInit() {
    // An answer without a company keeps the earlier value, so company is never null and the page
    // can read its name.
    void this.questions.ask('company', ChooseOrganizeApi.getOrganizeList(1), ({ company }) => {
      this.company = company ?? this.company;
      this.update();
    });
  }

  readonly actions: Action[] = [
    {
      text: S.loaded.save_label,
      done: S.loaded.add_success,
      closes: true,
      run: () => this.submit(({ name }) => this.add(name!)),
    },
  ];

  private async add(name: string) {
    // Without an id there is no parent to add to, so nothing is sent.
    const { id } = this.company;
    if (id) return this.send(OrganisationApi.addSubSection('branch', id, name));
    return void DvToast.showError(S.loaded.response_error_hint);
  }
}
