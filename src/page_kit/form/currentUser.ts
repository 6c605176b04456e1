import { AccountUtils } from '@/account/AccountUtils';
import { choiceOf } from '@/ui_kit/DvForm/DvFormEntity';

/** Whoever fills in the form, as the value of a row. */
export const currentUser = () => choiceOf(AccountUtils.getUsername(), AccountUtils.getUserId());
