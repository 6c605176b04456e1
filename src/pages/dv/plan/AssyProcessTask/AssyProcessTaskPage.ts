/*
 * Makes the page of an assembly process task.
 */
import { formPage } from '@/page_kit/form/formPage';
import { AssyProcessTaskController } from './AssyProcessTaskController';

export const PlanAllotDetailAssemblyPage = formPage(AssyProcessTaskController);
