/*
 * Builds the form for a new person and sends its values. Some rows come from personRows, the
 * others are made here. The phone row depends on the area row, as the chosen area says how long a
 * number may be. The password row changes its own input type and button when the eye is tapped.
 * save passes on the server's answer, except for a success without data, which it reports as an
 * error.
 */
import eye from 'assets/images/common/eye.svg';
import closedEye from 'assets/images/common/eyeClosed.svg';
import man from 'assets/images/common/man.svg';
import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import { OrganisationApi } from '@/network/api/OrganisationApi';
import type { Action } from '@/page_kit/action/Action';
import { choose } from '@/page_kit/form/choose';
import { FormController } from '@/page_kit/form/FormController';
import { Tools } from '@/page_kit/Tools';
import { S } from '@/resources/S';
import { type Choice, edit, gap, pictures, select } from '@/ui_kit/DvForm/DvFormEntity';
import { personRows } from './personRows';

/** What is wrong with a login phone. `lengths` names the one that its country has, or the shortest and the longest. */
function phoneFault(phone: string, lengths: string) {
  const { user_input_msg, user_addPhone_hint, phone: title } = S.loaded;
  // The text 7,11 gives 7 and 11 as bounds; a single 11 gives one bound, which is then both the
  // least and the most.
  const bounds = lengths.split(',').map(Number);
  const [least, most] = [bounds[0]!, bounds.at(-1)!];
  // This looks at the start only: a digit, or a minus and a digit. The length below is that of the
  // whole text, a minus included.
  if (!/^-?\d/.test(phone)) return user_input_msg + title;
  if (phone.length >= least && phone.length <= most) return undefined;
  // With the bounds 7 and 11 the hint gets both and a ~ between them; with a single 11 it gets
  // just that.
  return bounds.length > 1 ? user_addPhone_hint(least, '~', most) : user_addPhone_hint(least, '', '');
}

/** Adds a person, who can then sign in. */
export class NewPersonController extends FormController {
  readonly title = S.loaded.orange_add;
  /**
   * form is not set yet while rowsOf runs, so the rows reach each other through local variables
   * such as area.
   */
  readonly form = this.rowsOf();

  private rowsOf() {
    const t = S.loaded;
    const { name, workNum, systemTypes, gender, birthday, contacts } = personRows();
    const ownCode = AccountUtils.getAreaCode();
    // The account's own area code is chosen beforehand, along with its phone lengths; without a
    // code the row starts with no choice.
    const area = select<Choice & { phonePlace?: string | null }>(t.orange_international_telephone, choose.diallingCode(), {
      key: 'areaCode',
      required: true,
      value: ownCode ? { id: ownCode, name: ownCode, phonePlace: AccountUtils.getPhonePlace() } : null,
    });
    return {
      picture: pictures(t.upload_pic, 'UseManage', { key: 'images', headPicture: man, isPerson: true, maxCount: 1 }),
      name,
      workNum,
      area,
      phone: edit(t.phone, {
        key: 'phone',
        required: true,
        clearable: true,
        input: 'tel',
        // The area is read when the check runs, so another choice of area changes the allowed
        // length. An area without phonePlace asks for 11 characters.
        check: (phone) => phoneFault(phone!, area.value?.phonePlace || '11'),
      }),
      password: this.passwordRow(),
      department: select(t.branch, choose.department(), {
        key: 'pid',
        required: true,
        missing: t.public_choose_hint(t.branch_label),
      }),
      systemTypes,
      gap: gap(),
      gender,
      birthday,
      ...contacts,
    };
  }

  private passwordRow() {
    const { password, use_password, user_pwd_msg, public_input_hint } = S.loaded;
    const row = edit(password, {
      key: 'password',
      required: true,
      maxLength: 16,
      hint: use_password,
      check: (text) => !Tools.isValidPwd(text!) && public_input_hint(user_pwd_msg),
    });
    // Input type and button must change together, so each call sets both; the new button calls
    // show with the opposite value.
    const show = (isShown: boolean) => {
      row.input = isShown ? 'text' : 'password';
      row.buttons = [{ text: '👁', icon: isShown ? eye : closedEye, onTap: () => show(!isShown) }];
      this.update();
    };
    // Starts with the password hidden and gives the row its button, which edit was not passed.
    show(false);
    return row;
  }

  readonly actions: Action[] = [{ text: S.loaded.save_label, closes: true, run: () => this.save() }];

  private save() {
    return this.submit(async (values) => {
      const response = await this.send(OrganisationApi.addPerson(values));
      // A code of 1 with null data goes on to the toast; any other answer, failures included, is
      // returned as it is.
      if (response.code !== '1' || response.data !== null) return response;
      DvToast.showError(response.msg || S.loaded.response_error_hint); // an answer without the new person is a refusal
      return undefined;
    });
  }
}
