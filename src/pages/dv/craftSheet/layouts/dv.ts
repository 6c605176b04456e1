/*
 * Builds the layout for machine type '2', mostly from the section rows that normal exports. Its
 * own smartMould rows take the place of both the closing and the opening rows when the sheet has
 * smartMode set; the rest stays the same. gridLayout makes the view, the tidying and the backup
 * from this table.
 */
import gm from 'assets/images/cloudPan/closeMould.svg';
import km from 'assets/images/cloudPan/openMould.svg';
import { DVProcessEntity, dvSections } from '@/entity/craftSheet/DVProcessEntity';
import { gridLayout } from './gridLayout';
import { charging, ejector, ejectorFollows, holding, injection, mouldClose, mouldOpen, temperature } from './normal';
import { heading, row, titles, value, values } from './rows';

const smartMould = [
  heading('cur_work_he_mo', gm, titles(3.5, 'mo_bao_low_pressure', 'so_mo_high_pressure')),
  row('position_label', values(3, 'smartCloseModel.position', 1, 3)),
  row('pressure_label', values(3.5, 'smartCloseModel.pressure', 1, 2)),
  row('speed_label', values(3.5, 'smartCloseModel.lowSpeed', 1, 2)),
  row('he_mo_speed', value(3.5, 'smartCloseModel.speed1')),
  heading('cur_work_kai_mo', km, titles(3.5, 'cur_work_kai_mo', 'cur_work_po_mo')),
  row('position_label', values(3, 'smartOpenModel.position', 1, 3)),
  row('pressure_label', value(4.5, 'smartOpenModel.pressure1')),
  row('speed_label', values(3.5, 'smartOpenModel.speed', 1, 2)),
];

/**
 * The zeros name plain and smart sections together, since a path whose parameter the sheet lacks
 * is passed over when the values are set.
 */
export const dv = gridLayout({
  machineType: '2',
  operation: 'getCurrentProcessDV',
  itemKey: 'dv',
  record: DVProcessEntity,
  sections: dvSections,
  zeros: ['combinedModel.position6', 'openMold.position1', 'smartCloseModel.position3', 'smartOpenModel.position3'],
  follows: { 'openMold.position6': 'combinedModel.position1', ...ejectorFollows() },
  rows: ({ smartMode }) => [
    ...(smartMode ? smartMould : [...mouldClose, ...mouldOpen]),
    ...injection,
    ...holding(5),
    ...temperature(),
    ...charging,
    ...ejector(),
  ],
});
