/*
 * Makes the page that gives part of a plan to a machine.
 */
import { formPage } from '@/page_kit/form/formPage';
import { AllotTaskController } from './AllotTaskController';

export const AllotTaskPage = formPage(AllotTaskController);
