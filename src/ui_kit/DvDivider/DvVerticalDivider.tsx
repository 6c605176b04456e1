import style from './DvDivider.module.css';

/** A hairline between neighbours in a row; a class gives it its height. */
export const DvVerticalDivider = ({ class: own = '' }: { class?: string }) => <i class={`${style.vertical} ${own}`} />;
