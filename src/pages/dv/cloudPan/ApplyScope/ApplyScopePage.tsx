/*
 * Builds the page on which the user says what a document is for, with a hint shown only under the
 * rule 'unqualified'.
 */
import { formPage } from '@/page_kit/form/formPage';
import { S } from '@/resources/S';
import { Hint } from '../Hint';
import { ApplyScopeController } from './ApplyScopeController';

const Rule = ({ controller }: { controller: ApplyScopeController }) =>
  controller.rule === 'unqualified' ? <Hint text={S.loaded.choose_apply_scope_hint} /> : null;

export const ApplyScopePage = formPage(ApplyScopeController, Rule);
