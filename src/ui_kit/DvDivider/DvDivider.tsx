import style from './DvDivider.module.css';

/** A hairline as wide as the room it gets; a class can give it margins, another colour or thickness. */
export const DvDivider = ({ class: own = '' }: { class?: string }) => <hr class={`${style.divider} ${own}`} />;
