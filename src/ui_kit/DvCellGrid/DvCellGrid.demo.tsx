/*
 * Shows a grid of four rows that mixes the cell kinds, for a look at how they line up. The rows
 * are built when the demo renders, so the texts are read from S.loaded at that moment and not
 * while the module loads.
 */
import clamp from 'assets/images/cloudPan/closeMould.svg';
import { S } from '@/resources/S';
import { DvDialog } from '../DvDialog/DvDialog';
import { DvCellGrid, type GridCell, type GridRow } from './DvCellGrid';

/**
 * Each text takes the next cell to the right: side(3.5, 'disabled', '', '') gives cells at 3.5 and
 * 4.5. Cells of the kind 'value' open the input dialog when tapped.
 */
const side = (at: number, kind: GridCell['kind'], ...texts: string[]) =>
  texts.map((text, i): GridCell => ({ at: at + i, kind, text, ...(kind === 'value' && { onTap: ask }) }));
const ask = () => void DvDialog.showInputDialog(S.loaded.please_input_param, { type: 'decimal' });

function rows(): GridRow[] {
  const t = S.loaded;
  return [
    {
      title: { text: t.cur_work_he_mo, icon: clamp, isHeading: true },
      cells: side(0.5, 'title', t.one_position, t.two_position, t.three_position, t.low_pressure, t.high_pressure),
    },
    {
      title: { text: t.position_label },
      cells: [...side(0, 'value', '320.0', '180.0', '90.0', '24.0', '1.2'), ...side(5, 'fixed', '0.0')],
    },
    { title: { text: t.speed_label }, cells: [...side(0.5, 'value', '35', '60', '45'), ...side(3.5, 'disabled', '', '')] },
    { cells: [{ at: 0, width: 1.5, kind: 'title', text: t.mold_cool_time }, ...side(1.5, 'value', '12.5')] },
  ];
}

export default {
  'values, some of them fixed or missing': () => <DvCellGrid rows={rows()} />,
};
