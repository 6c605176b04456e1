/*
 * A script address, which yields the empty view instead of a frame.
 */
import { DvWebView } from './DvWebView';

export default {
  'no web address': () => <DvWebView title="" url="javascript:alert(1)" />,
};
