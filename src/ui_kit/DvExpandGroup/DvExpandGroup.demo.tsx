/*
 * Shows a group that folds in three states, all around the same two rows: closed, open, and open
 * with its arrow on the left.
 */
import { DvDetailsItemView } from '../DvDetailsItemView/DvDetailsItemView';
import { DvExpandGroup } from './DvExpandGroup';

const rows = (
  <>
    <DvDetailsItemView title="设定温度" value="210 ℃" />
    <DvDetailsItemView title="实际温度" value="208 ℃" />
  </>
);

export default {
  closed: () => <DvExpandGroup header="料筒一段">{rows}</DvExpandGroup>,
  open: () => (
    <DvExpandGroup expanded header="料筒一段">
      {rows}
    </DvExpandGroup>
  ),
  caption: () => (
    <DvExpandGroup expanded arrow="left" header="干燥机参数">
      {rows}
    </DvExpandGroup>
  ),
};
