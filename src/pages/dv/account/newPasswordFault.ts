import { Tools } from '@/page_kit/Tools';
import { S } from '@/resources/S';

/** What is wrong with a new password, if anything. */
export function newPasswordFault(password: string) {
  if (!password) return S.loaded.input_new_pass_hint;
  return Tools.isValidPwd(password) ? undefined : S.loaded.password_format_error;
}
