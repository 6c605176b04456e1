import type { Action } from '@/page_kit/action/Action';
import { FormController } from '@/page_kit/form/FormController';
import { formPage } from '@/page_kit/form/formPage';
import { S } from '@/resources/S';
import { edit } from '@/ui_kit/DvForm/DvFormEntity';

/** A message for the service, which does not take any yet: no screen leads here. */
class MessageController extends FormController {
  readonly title = S.loaded.bk_leave_label;
  readonly form = { message: edit(S.loaded.bk_leave_label, { hint: S.loaded.bk_input_leave_label, multiline: true }) };
  readonly actions: Action[] = [{ text: S.loaded.renovate_submit }];
}

export const MessagePage = formPage(MessageController);
