/*
 * Makes the page for adding production users.
 */
import { formPage } from '@/page_kit/form/formPage';
import { NewProductionUsersController } from './NewProductionUsersController';

export const NewProductionUsersPage = formPage(NewProductionUsersController);
