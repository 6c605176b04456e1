import { DvIntl } from '../DvIntl';
import style from './DvEmptyTextView.module.css';

/** Says in one line, inside a form or a panel, that there is nothing. */
export const DvEmptyTextView = () => <div class={style.text}>{DvIntl.currentResource.no_data}</div>;
