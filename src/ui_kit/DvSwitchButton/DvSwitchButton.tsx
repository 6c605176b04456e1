import style from './DvSwitchButton.module.css';

/** Shows whether something is on. The row around it takes the tap: a gloved finger needs more room. */
export const DvSwitchButton = ({ value }: { value: boolean }) => <i class={`${style.track} ${value ? style.on : ''}`} />;
