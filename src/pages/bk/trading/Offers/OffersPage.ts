/*
 * Makes the page of offers by handing its controller to columnsPage.
 */
import { columnsPage } from '../columnsPage';
import { OffersController } from './OffersController';

export const OffersPage = columnsPage(OffersController);
