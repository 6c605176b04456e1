import { S } from '@/resources/S';
import style from './DvSpinner.module.css';

/** Turns while something loads, in the colour of the text around it. */
export const DvSpinner = () => <i role="progressbar" aria-label={S.loaded.loading_ing} class={style.spinner} />;
