/*
 * Samples of the icon and text tag, with a short and a long text.
 */
import machine from 'assets/images/marks/machineNumber.svg';
import { DvIconTagView } from './DvIconTagView';

export default {
  short: () => <DvIconTagView icon={machine} text="注塑机 A07" />,
  // The narrow box forces the long text to run out of room.
  long: () => (
    <div style={{ width: '160px' }}>
      <DvIconTagView icon={machine} text="注塑机 A07（二号车间东侧，靠近料仓）" />
    </div>
  ),
};
