/*
 * Builds the page for entering a stop from its controller alone.
 */
import { formPage } from '@/page_kit/form/formPage';
import { AddStopStartController } from './AddStopStartController';

export const AddStopStartPage = formPage(AddStopStartController);
