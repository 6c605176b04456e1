/*
 * Turns AddSpotCheckController into a page by way of formPage.
 */
import { formPage } from '@/page_kit/form/formPage';
import { AddSpotCheckController } from './AddSpotCheckController';

export const AddSpotCheckPage = formPage(AddSpotCheckController);
