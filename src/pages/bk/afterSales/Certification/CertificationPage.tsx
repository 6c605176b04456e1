/*
 * Shows CertificationController as a form page, with a heading and a line of explanation passed
 * along as its introduction.
 */
import { formPage } from '@/page_kit/form/formPage';
import { S } from '@/resources/S';
import { CertificationController } from './CertificationController';
import style from './CertificationPage.module.css';

const Intro = () => (
  <div class={style.intro}>
    <strong>{S.loaded.bk_system}</strong>
    <span>{S.loaded.bk_cer_apply}</span>
  </div>
);

export const CertificationPage = formPage(CertificationController, Intro);
