import { formPage } from '../form/formPage';
import { CheckItemDetailController } from './CheckItemDetailController';

/** One item of a spot check or of maintenance. */
export const CheckItemDetailPage = formPage(CheckItemDetailController);
