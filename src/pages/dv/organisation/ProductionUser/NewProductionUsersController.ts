/*
 * Collects several new production users in one form and sends them in a single request. Each group
 * holds a name and a number row made by newUser(), and the groups are checked together before the
 * list is built from those that have at least one value.
 */
import { OrganisationApi } from '@/network/api/OrganisationApi';
import type { Action } from '@/page_kit/action/Action';
import { FormController } from '@/page_kit/form/FormController';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { groups } from '@/ui_kit/DvForm/DvFormEntity';
import { productionUserRows } from './productionUserRows';

/** Adds production users, several at once. Who is left empty is not sent. */
export class NewProductionUsersController extends FormController {
  readonly title = S.loaded.orange_add;
  private readonly nameless = S.loaded.public_input_hint(S.loaded.name);
  /**
   * The title must be set before this field, since it is read while the form is being made.
   */
  readonly form = {
    users: groups(this.title, [this.newUser()], {
      required: true,
      make: () => this.newUser(),
      nameOf: (user): string => phrase(S.loaded.employee, String(this.form.users.value.indexOf(user) + 1)),
      // Complains only if all groups are empty; one filled group is enough.
      check: (users) => users.every(({ name, number }) => !name.value && !number.value) && this.nameless,
      send: (users) => ({
        userData: users
          .filter(({ userName, jobNum }) => userName || jobNum)
          .map(({ userName, jobNum }) => ({ id: null, userName: userName || null, jobNum: jobNum || null })),
      }),
    }),
  };

  /** Only one who has a number needs a name. */
  private newUser() {
    const { name, number } = productionUserRows();
    name.missing = '';
    // Typing number 12 makes the name required, and clearing it lifts that again.
    number.onChange = (text) => {
      name.missing = text ? this.nameless : '';
    };
    return { name, number };
  }

  readonly actions: Action[] = [
    {
      text: S.loaded.renovate_submit,
      closes: true,
      run: () => this.submit(({ userData }) => this.send(OrganisationApi.addProductionUser(userData!))),
    },
  ];
}
