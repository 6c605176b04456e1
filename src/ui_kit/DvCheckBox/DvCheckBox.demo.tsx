/*
 * Shows the check box in both shapes: unticked, ticked and partly ticked, then the first two again
 * as disabled, which have pictures of their own.
 */
import { DvCheckBox } from './DvCheckBox';

const Boxes = ({ shape }: { shape: 'round' | 'square' }) => (
  <div style={{ display: 'flex', gap: '16px', padding: '0 16px' }}>
    <DvCheckBox shape={shape} value={false} />
    <DvCheckBox shape={shape} value />
    <DvCheckBox shape={shape} value={false} indeterminate />
    <DvCheckBox shape={shape} value={false} disabled />
    <DvCheckBox shape={shape} value disabled />
  </div>
);

export default {
  round: () => <Boxes shape="round" />,
  square: () => <Boxes shape="square" />,
};
