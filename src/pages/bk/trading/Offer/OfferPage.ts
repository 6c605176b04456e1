/*
 * Makes the page of one offer by handing its controller to formPage.
 */
import { formPage } from '@/page_kit/form/formPage';
import { OfferController } from './OfferController';

export const OfferPage = formPage(OfferController);
