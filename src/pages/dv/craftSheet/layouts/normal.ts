/*
 * Holds the rows of the common sections, for several layouts to combine, and builds the layout for
 * machine type '0' from them. A row is plain data that ties parameter paths to columns; gridLayout
 * draws it and looks the parameters up in the sheet. The normal layout also adapts to the QZT4
 * controller, in its rows by one more holding stage and in its values through tidy.
 */
import gm from 'assets/images/cloudPan/closeMould.svg';
import tuotui from 'assets/images/cloudPan/ejectorBack.svg';
import tuojin from 'assets/images/cloudPan/ejectorForward.svg';
import cl from 'assets/images/cloudPan/feed.svg';
import by from 'assets/images/cloudPan/holdPressure.svg';
import zhushe from 'assets/images/cloudPan/injection.svg';
import shetui from 'assets/images/cloudPan/nozzleBack.svg';
import km from 'assets/images/cloudPan/openMould.svg';
import wd from 'assets/images/cloudPan/temperature.svg';
import { NormalProcessEntity, normalSections } from '@/entity/craftSheet/NormalProcessEntity';
import type { SheetEntity } from '@/entity/craftSheet/SheetCells';
import { gridLayout } from './gridLayout';
import { heading, row, stages, titled, titledLong, titles, value, values } from './rows';

// Most layouts share these sections. `unit` is what the names of a second injection unit's sections end in.

export const mouldClose = [
  heading('cur_work_he_mo', gm, stages(0.5, 1, 3), titles(3.5, 'low_pressure', 'high_pressure')),
  row('position_label', values(0, 'combinedModel.position', 1, 6)),
  row('pressure_label', values(0.5, 'combinedModel.pressure', 1, 5)),
  row('speed_label', values(0.5, 'combinedModel.speed', 1, 5)),
];
/**
 * Counts down where closing counts up, so the position fixed at zero, position1 here and position6
 * there, comes last in both rows. Pressures and speeds start half a column later, which puts them
 * between two positions.
 */
export const mouldOpen = [
  heading('cur_work_kai_mo', km, stages(0.5, 5, 1)),
  row('position_label', values(0, 'openMold.position', 6, 1)),
  row('pressure_label', values(0.5, 'openMold.pressure', 5, 1)),
  row('speed_label', values(0.5, 'openMold.speed', 5, 1)),
];

/**
 * The last position of each movement is marked as fixed here, so it cannot be edited even in a
 * layout that does not list it among its zeros.
 */
export const smartMould = [
  heading('cur_work_he_mo', gm, titles(1, 'cur_work_he_mo', 'low_pressure', 'high_pressure')),
  row(
    'position_label',
    values(0.5, 'smartCloseModel.position', 1, 3),
    value(3.5, 'smartCloseModel.position4', { isFixed: true }),
  ),
  row('pressure_label', values(2, 'smartCloseModel.pressure', 1, 2)),
  row('speed_label', values(1, 'smartCloseModel.speed', 1, 3)),
  heading('cur_work_kai_mo', km, titles(2, 'cur_work_kai_mo', 'cur_work_po_mo')),
  row('position_label', value(2.5, 'smartOpenModel.position1'), value(3.5, 'smartOpenModel.position2', { isFixed: true })),
  row('pressure_label', values(3, 'smartOpenModel.pressure', 1, 1)),
  row('speed_label', values(2, 'smartOpenModel.speed', 1, 2)),
];

/**
 * Six stages have only five positions between them, hence the half column. The shootOut.position
 * in the last row has no number and is a parameter of its own, apart from position1 to position5.
 */
export const injection = [
  heading('injection', zhushe, stages(0, 6, 1)),
  row('position_label', values(0.5, 'shootOut.position', 5, 1)),
  row('pressure_label', values(0, 'shootOut.pressure', 6, 1)),
  row('speed_label', values(0, 'shootOut.speed', 6, 1)),
  row(
    undefined,
    titled(
      0,
      ['pressure_keep_switch', 'shootOut.pressureHoldingSwitching'],
      ['position_label', 'shootOut.position'],
      ['inject_time', 'shootOut.injectionTime'],
    ),
  ),
];

/**
 * The count sets the titles and all three rows alike, and the highest stage comes first: with 6
 * the rows begin at pressure6, speed6 and time6. A unit of '_B' reads pressurePreserving_B
 * instead.
 */
export const holding = (count: number, unit = '') => [
  heading('cur_work_bao_ya', by, stages(0, count, 1)),
  row('pressure_label', values(0, `pressurePreserving${unit}.pressure`, count, 1)),
  row('speed_label', values(0, `pressurePreserving${unit}.speed`, count, 1)),
  row('time_label', values(0, `pressurePreserving${unit}.time`, count, 1)),
  row(undefined, titledLong(0, 'mold_cool_time', `pressurePreserving${unit}.coolingTime`)),
];

/**
 * Shows the set values only; the actual temperatures of the section have no cell.
 */
export const temperature = (unit = '') => [
  heading('temperature', wd, stages(0, 1, 8)),
  row('set_value', values(0, `temperature${unit}.setValue`, 1, 8)),
];

/**
 * Two movements share these rows, the second from column 6.5 on. The leading 0.0 has no path, so
 * it is mere text that nobody can edit, and position1 follows in column 1.
 */
export const charging = [
  heading('cur_work_chu_liao', cl, stages(0.5, 1, 5), [{ at: 6.5, title: 'shoot_back', icon: shetui }]),
  row(
    'position_label',
    [{ at: 0, text: '0.0', isFixed: true }],
    values(1, 'storageMaterial.position', 1, 5),
    titled(6.5, ['distance_label', 'ejection.distance']),
  ),
  row('pressure_label', values(0.5, 'storageMaterial.pressure', 1, 5), titled(6.5, ['pressure_label', 'ejection.pressure'])),
  row('speed_label', values(0.5, 'storageMaterial.speed', 1, 5), titled(6.5, ['speed_label', 'ejection.speed'])),
  row('back_pressure', values(0.5, 'storageMaterial.backPressure', 1, 5), titled(6.5, ['time_label', 'ejection.time'])),
  row(undefined, titledLong(0, 'cooling_time_before_storage', 'storageMaterial.storeBeforeColdTime')),
];

/**
 * The row's own title names the left half only, so the titles at 3.5 repeat it for the right half.
 * The left counts up and the right counts down.
 */
export const ejector = (unit = '') => [
  heading('tuo_jin', tuojin, stages(0.5, 1, 2), [{ at: 3.5, title: 'tuo_tui', icon: tuotui }], stages(5, 2, 1)),
  row(
    'start_position',
    values(0, `dieEntry${unit}.startPos`, 1, 3),
    titles(3.5, 'start_position'),
    values(4.5, `dieRetreat${unit}.startPos`, 3, 1),
  ),
  row(
    'pressure_label',
    values(0.5, `dieEntry${unit}.pressure`, 1, 2),
    titles(3.5, 'pressure_label'),
    values(5, `dieRetreat${unit}.pressure`, 2, 1),
  ),
  row(
    'speed_label',
    values(0.5, `dieEntry${unit}.speed`, 1, 2),
    titles(3.5, 'speed_label'),
    values(5, `dieRetreat${unit}.speed`, 2, 1),
  ),
];
/** Where one movement ends the other begins. */
export const ejectorFollows = (unit = '') => ({
  [`dieEntry${unit}.startPos1`]: `dieRetreat${unit}.startPos3`,
  [`dieRetreat${unit}.startPos1`]: `dieEntry${unit}.startPos3`,
});

/** This controller has a sixth stage of holding; of closing the mould, it reports neither the first position nor the third stage. */
const isQZT4 = ({ otherInfo }: SheetEntity) => otherInfo?.submitCtrlType === 'QZT4';

/**
 * A parameter in zeros or on the left of follows cannot be edited by itself. Where
 * combinedModel.position1 is 320, openMold.position6 becomes 320 too.
 */
export const normal = gridLayout({
  machineType: '0',
  operation: 'getCurrentProcess',
  itemKey: 'normal',
  record: NormalProcessEntity,
  sections: normalSections,
  zeros: ['combinedModel.position6', 'openMold.position1', 'smartCloseModel.position4', 'smartOpenModel.position2'],
  follows: { 'openMold.position6': 'combinedModel.position1', ...ejectorFollows() },
  // gridLayout calls this before it applies zeros and follows, so a first closing position set
  // here still reaches openMold.position6: from a position5 of 180, both become 180.
  tidy(sheet, source) {
    const { combinedModel: close, openMold: open } = sheet;
    if (!isQZT4(sheet) || !close) return;
    // A backup keeps the first position it holds. Otherwise it is replaced, and becomes null where
    // the opening has no fifth position.
    if (source !== 'backup' && close.position1) close.position1.value = open?.position5?.value ?? null;
    // Clears the third stage in backups too. An inspection item that is already tidy never gets
    // here, as gridLayout returns first, and so keeps what was typed.
    for (const cell of [close.position3, close.pressure3, close.speed3]) if (cell) cell.value = '';
  },
  rows: (sheet) => [
    ...(sheet.smartMode ? smartMould : [...mouldClose, ...mouldOpen]),
    ...injection,
    ...holding(isQZT4(sheet) ? 6 : 5),
    ...temperature(),
    ...charging,
    ...ejector(),
  ],
});
