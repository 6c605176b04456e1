/*
 * Builds the page of one free request from its controller.
 */
import { formPage } from '@/page_kit/form/formPage';
import { FreeRequestController } from './FreeRequestController';

export const FreeRequestPage = formPage(FreeRequestController);
