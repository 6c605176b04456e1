/*
 * Wraps EvaluationController in the form page that shows it.
 */
import { formPage } from '@/page_kit/form/formPage';
import { EvaluationController } from './EvaluationController';

export const EvaluationPage = formPage(EvaluationController);
