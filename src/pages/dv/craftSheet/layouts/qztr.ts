/*
 * Lays out the process sheet of machine type '3' as rows of titles and parameter places, and hands
 * them to gridLayout. A cell holds no value, only a path such as 'smartOpenModel.speed1' into a
 * QZTRProcessEntity. The mould rows are the same for both units, while the other sections are
 * built by functions of the unit. Injection and holding also look at the sheet itself to see which
 * stages it has. Cells are placed by column number, and halves set a value between two columns of
 * another row.
 */
import gm from 'assets/images/cloudPan/closeMould.svg';
import cl from 'assets/images/cloudPan/feed.svg';
import zhushe from 'assets/images/cloudPan/injection.svg';
import shetui from 'assets/images/cloudPan/nozzleBack.svg';
import km from 'assets/images/cloudPan/openMould.svg';
import { QZTRProcessEntity, qztrSections } from '@/entity/craftSheet/QZTRProcessEntity';
import { gridLayout, type Unit } from './gridLayout';
import { ejector, ejectorFollows, holding, mouldClose, mouldOpen, temperature } from './normal';
import { heading, row, stages, type TextKey, titled, titledLong, titles, value, values } from './rows';

/**
 * Positions stand at 0, 1.5, 2.5 and 3.5, pressures and speeds at 1, 2 and 3, so each of these
 * sits between the two positions it leads from and to.
 */
const smartMould = [
  heading('cur_work_he_mo', gm, titles(0, 'kai_mo_trip', 'cur_work_he_mo_duan', 'low_pressure', 'high_pressure')),
  row(
    'position_label',
    value(0, 'smartCloseModel.position1'),
    values(1.5, 'smartCloseModel.position', 2, 3),
    value(3.5, 'smartCloseModel.position4', { isFixed: true }),
  ),
  row('pressure_label', values(1, 'smartCloseModel.pressure', 1, 3)),
  row('speed_label', values(1, 'smartCloseModel.speed', 1, 3)),
  heading('cur_work_kai_mo', km, titles(0, 'kai_mo_trip', 'cur_work_kai_mo_duan', 'one_position')),
  row('position_label', value(0, 'smartOpenModel.position1'), values(2, 'smartOpenModel.position', 2, 3)),
  row('pressure_label', values(1.5, 'smartOpenModel.pressure', 1, 2)),
  row('speed_label', values(1.5, 'smartOpenModel.speed', 1, 2)),
];

function injection(sheet: QZTRProcessEntity, unit: Unit) {
  const path = `shootOut${unit}`;
  const section = sheet[`shootOut${unit}`];
  // True only if stage 1 is usable and stages 2 to 6 are all marked disabled. A stage that is
  // absent does not count as disabled, so a sheet without this section gets the full row of six.
  // The single pressure goes to column 5, where pressure1 also stands when six are counted down
  // from column 0.
  const hasOnePressure =
    section && !section.pressure1?.disabled && [2, 3, 4, 5, 6].every((stage) => section[`pressure${stage}`]?.disabled);
  // Shown only if the section has the parameter. Those left move up: with 'position' alone, its
  // title takes column 2 and its value column 3, right behind the switching pair.
  const more: [title: TextKey, name: string][] = [
    ['pressure_label', 'pressure'],
    ['position_label', 'position'],
    ['inject_time', 'injectionTime'],
  ];
  return [
    heading('injection', zhushe, stages(0, 6, 1)),
    row('position_label', values(0.5, `${path}.position`, 5, 1)),
    row('pressure_label', hasOnePressure ? value(5, `${path}.pressure1`) : values(0, `${path}.pressure`, 6, 1)),
    row('speed_label', values(0, `${path}.speed`, 6, 1)),
    row(
      'switch_pressure_keep',
      titled(
        0,
        ['pressure_keep_switch', `${path}.pressureHoldingSwitching`],
        ...more.filter(([, name]) => section?.[name]).map(([title, name]): (typeof more)[number] => [title, `${path}.${name}`]),
      ),
    ),
  ];
}

/**
 * Charging fills the columns up to 5, and the `ejection` parameters share its rows from column 6:
 * title at 6, value at 7.
 */
const charging = (unit: Unit) => [
  heading('cur_work_chu_liao', cl, stages(0.5, 1, 5), [{ at: 6.5, title: 'shoot_back', icon: shetui }]),
  row(
    'position_label',
    values(0.5, `storageMaterial${unit}.position`, 1, 5),
    titled(6, ['distance_label', `ejection${unit}.distance`]),
  ),
  row(
    'pressure_label',
    values(0, `storageMaterial${unit}.pressure`, 1, 5),
    titled(6, ['pressure_label', `ejection${unit}.pressure`]),
  ),
  row('speed_label', values(0, `storageMaterial${unit}.speed`, 1, 5), titled(6, ['speed_label', `ejection${unit}.speed`])),
  row('back_pressure', values(0, `storageMaterial${unit}.backPressure`, 1, 5), titled(6, ['time_label', `ejection${unit}.time`])),
  row(undefined, titledLong(0, 'cooling_time_before_storage', `storageMaterial${unit}.storeBeforeColdTime`)),
];

/**
 * One sixth parameter is enough for six stages; a missing section gives five.
 */
function stagesOfHolding(sheet: QZTRProcessEntity, unit: Unit) {
  const section = sheet[`pressurePreserving${unit}`];
  return section?.pressure6 || section?.speed6 || section?.time6 ? 6 : 5;
}

export const qztr = gridLayout({
  machineType: '3',
  operation: 'getCurrentProcessSSJ',
  itemKey: 'qztr',
  record: QZTRProcessEntity,
  sections: qztrSections,
  zeros: ['combinedModel.position6', 'openMold.position1', 'smartOpenModel.position3'],
  follows: {
    'combinedModel.position1': 'openMold.position6',
    'smartCloseModel.position1': 'smartOpenModel.position1',
    ...ejectorFollows(),
    ...ejectorFollows('_B'),
  },
  hasLocked: true,
  hasUnits: true,
  // The order here is the order on the sheet. Only one set of mould rows appears, as smartMode
  // decides.
  rows: (sheet, unit) => [
    ...(sheet.smartMode ? smartMould : [...mouldClose, ...mouldOpen]),
    ...injection(sheet, unit),
    ...holding(stagesOfHolding(sheet, unit), unit),
    ...temperature(unit),
    ...charging(unit),
    ...ejector(unit),
  ],
});
