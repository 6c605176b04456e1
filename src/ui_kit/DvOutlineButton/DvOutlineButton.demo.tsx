/*
 * Shows the button with nothing but a text, in its default colours.
 */
import { DvOutlineButton } from './DvOutlineButton';

export default { usual: () => <DvOutlineButton>开始处理</DvOutlineButton> };
