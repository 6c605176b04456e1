import style from './DvSpinner.module.css';

/** Turns while something loads, in the colour of the text around it. */
export const DvSpinner = () => <i role="progressbar" class={style.spinner} />;
