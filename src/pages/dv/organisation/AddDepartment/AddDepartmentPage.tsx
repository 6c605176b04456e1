/*
 * Joins the form of the controller with a paragraph that shows the name of the company the
 * controller holds.
 */
import { formPage } from '@/page_kit/form/formPage';
import { AddDepartmentController } from './AddDepartmentController';
import style from './AddDepartmentPage.module.css';

const Company = ({ controller }: { controller: AddDepartmentController }) => (
  <p class={style.company}>{controller.company.name}</p>
);

export const AddDepartmentPage = formPage(AddDepartmentController, Company);
