/*
 * Lays out the process sheet of machine type '1' as rows of titles and parameter places for
 * gridLayout. The mould rows and those of the middle of the cycle are constants, since this
 * machine has no second injection unit to choose between. The ejector rows depend on the type of
 * the sheet, and smartMode replaces the mould rows by the shared smart ones. Paths point into a
 * VKOProcessEntity, so a renamed field there must be renamed here too.
 */
import gm from 'assets/images/cloudPan/closeMould.svg';
import tuotui from 'assets/images/cloudPan/ejectorBack.svg';
import tuojin from 'assets/images/cloudPan/ejectorForward.svg';
import cl from 'assets/images/cloudPan/feed.svg';
import by from 'assets/images/cloudPan/holdPressure.svg';
import zhushe from 'assets/images/cloudPan/injection.svg';
import km from 'assets/images/cloudPan/openMould.svg';
import wd from 'assets/images/cloudPan/temperature.svg';
import { VKOProcessEntity, vkoSections } from '@/entity/craftSheet/VKOProcessEntity';
import { gridLayout } from './gridLayout';
import { smartMould } from './normal';
import { heading, row, type SheetRow, stages, titled, titledLong, titles, value, values } from './rows';

/**
 * Closing has seven positions in columns 0 to 6, the first borrowed from the end of opening. Its
 * six speeds start at 0.5, so each lies between two positions: speed1 at 0.5 between columns 0 and
 * 1. Opening counts down from 6 to 1 instead, with speeds right below the positions.
 */
const mould = [
  heading('cur_work_he_mo', gm, stages(1, 1, 5), titles(6, 'end_position')),
  row(
    'position_label',
    value(0, 'openMold.position6', { isFixed: true }), // where the mould has opened to
    values(1, 'combinedModel.position', 1, 6),
  ),
  row('speed_label', values(0.5, 'combinedModel.speed', 1, 6)),
  heading('cur_work_kai_mo', km, titles(0, 'end_position'), stages(1, 5, 1)),
  row('position_label', values(0, 'openMold.position', 6, 1)),
  row('speed_label', values(0, 'openMold.speed', 6, 1)),
];

/**
 * The columns are reckoned by hand, so a wider cell moves what follows. In the switching row the
 * first pair takes columns 0 and 1, the next title runs from 2 to 3.5 with its value at 3.5, and
 * the last title starts at 4.5 with its value at 6.
 */
const cycle = [
  heading('injection', zhushe, stages(0.5, 6, 1)),
  row('position_label', values(0.5, 'shootOut.position', 6, 1)),
  row('speed_label', values(1, 'shootOut.speed', 6, 1)),
  row('pressure_label', value(5.5, 'shootOut.pressure')),
  row(
    undefined,
    titled(0, ['switch_mode', 'pressurePreserving.changeStyle']),
    titledLong(2, 'vp_switch_position', 'pressurePreserving.changePosition'),
    titledLong(4.5, 'vp_switch_time', 'pressurePreserving.changeTime'),
  ),
  heading('cur_work_bao_ya', by, stages(0, 4, 1)),
  row('pressure_keep', values(0, 'pressurePreserving.pressure', 4, 1)),
  row('pressure_keep_time', values(0, 'pressurePreserving.time', 4, 1)),
  row(undefined, titledLong(0, 'mold_cool_time', 'pressurePreserving.productColdTime')),
  heading('temperature', wd, stages(0, 1, 8)),
  row('set_value', values(0, 'temperature.setTemp', 1, 8)),
  heading('cur_work_chu_liao', cl, stages(0, 1, 3)),
  row('position_label', values(0.5, 'storageMaterial.position', 1, 3)),
  row('speed_label', values(0, 'storageMaterial.speed', 1, 3)),
  row('pressure_label', values(0, 'storageMaterial.pressure', 1, 3)),
  row('back_pressure', values(0, 'storageMaterial.backPressure', 1, 3)),
  row(
    'shoot_back',
    titled(0, ['position_label', 'storageMaterial.retreatPosition'], ['time_label', 'storageMaterial.retreatTime']),
    titled(5, ['speed_label', 'storageMaterial.retreatSpeed']),
  ),
  row(undefined, titledLong(0, 'cooling_time_before_storage', 'storageMaterial.storeBeforeColdTime')),
];

/**
 * Without pressures the two rows are left out altogether, not shown empty. Forward counts up and
 * back counts down, so the end position is on the right in one and on the left in the other.
 */
const ejector = (hasPressure: boolean): SheetRow[] => [
  heading('tuo_jin', tuojin, stages(0, 1, 2), titles(2, 'end_position')),
  row('position_label', values(0.5, 'dieEntry.position', 1, 3)),
  row('speed_label', values(0, 'dieEntry.speed', 1, 3)),
  ...(hasPressure ? [row('pressure_label', values(0, 'dieEntry.pressure', 1, 3))] : []),
  heading('tuo_tui', tuotui, titles(0, 'end_position'), stages(1, 2, 1)),
  row('position_label', values(0, 'dieRetreat.position', 3, 1)),
  row('speed_label', values(0.5, 'dieRetreat.speed', 3, 1)),
  ...(hasPressure ? [row('pressure_label', values(0, 'dieRetreat.pressure', 3, 1))] : []),
];

export const vko = gridLayout({
  machineType: '1',
  operation: 'getCurrentProcessVKO',
  itemKey: 'vko',
  record: VKOProcessEntity,
  sections: vkoSections,
  hasLocked: true,
  // `type` is compared as text; any other value, or none, gives an ejector without pressures.
  rows: ({ smartMode, type }) => [...(smartMode ? smartMould : mould), ...cycle, ...ejector(type === '1')],
});
