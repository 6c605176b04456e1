import { formPage } from '@/page_kit/form/formPage';
import { PlanStepController } from './PlanStepController';

export const PlanAllotDetailAssemblyPage = formPage(PlanStepController);
