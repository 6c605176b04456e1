/*
 * Shows the tag as a plain state with an icon and as an outlined button.
 */
import uncertain from 'assets/images/partner/awaitsCertification.svg';
import { DvCircleView } from './DvCircleView';

export default {
  'a state': () => (
    <DvCircleView color="#faad14" icon={uncertain}>
      待认证
    </DvCircleView>
  ),
  'a button': () => (
    <DvCircleView color="#0a84ff" outlined onTap={() => {}}>
      138 0013 8000
    </DvCircleView>
  ),
  // With neither icon nor children, only the colour is left.
  dots: () => (
    <>
      <DvCircleView color="#34c759" /> <DvCircleView color="#bfbfbf" />
    </>
  ),
};
