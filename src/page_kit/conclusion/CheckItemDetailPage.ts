import { formPage } from '../form/formPage';
import { CheckItemDetailController } from './CheckItemDetailController';

/** One item of a check, whatever its kind. */
export const CheckItemDetailPage = formPage(CheckItemDetailController);
