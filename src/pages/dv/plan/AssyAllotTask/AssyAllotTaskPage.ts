/*
 * Makes the page for allotting work in assembly plants.
 */
import { formPage } from '@/page_kit/form/formPage';
import { AssyAllotTaskController } from './AssyAllotTaskController';

export const PlanAddAllotAssemblyPage = formPage(AssyAllotTaskController);
