/*
 * Makes the page that shows the address form.
 */
import { formPage } from '@/page_kit/form/formPage';
import { AddressController } from './AddressController';

export const AddressPage = formPage(AddressController);
