import { formPage } from '@/utils/form/formPage';
import { ImmPlanAddController } from './ImmPlanAddController';

export const ImmPlanAddPage = formPage(ImmPlanAddController);
