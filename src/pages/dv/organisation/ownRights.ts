import { AccountUtils } from '@/account/AccountUtils';
import { S } from '@/resources/S';

/** Asked of whoever is about to take rights from himself: he may not be able to give them back. */
export const ownRightsQuestion = (personIds: (string | null)[]) =>
  personIds.includes(AccountUtils.getUserId()) ? S.loaded.take_own_rights_question : undefined;
