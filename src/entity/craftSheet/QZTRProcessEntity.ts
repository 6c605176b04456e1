/*
 * Extends the normal sections for a second injection unit by entering seven of them again under
 * another key. Both keys of a pair share one field, so changing the parameters of one unit changes
 * the other's too.
 */
import { entity, type RecordOf } from '@/core_kit/json/entity';
import { normalSections } from './NormalProcessEntity';
import { common, section } from './SheetCells';

const { pressurePreserving, temperature, storageMaterial, ejection, dieEntry, dieRetreat } = normalSections;
/**
 * Differs from the normal section by the last name: a single pressure beside pressure1 to
 * pressure6.
 */
const shootOut = section(
  { position: 5, pressure: 6, speed: 6 },
  'injectionTime',
  'pressureHoldingSwitching',
  'position',
  'pressure',
);

/**
 * Against the normal sheet, smartCloseModel gains pressure3, and smartOpenModel gains position3
 * and pressure2.
 */
export const qztrSections = {
  ...normalSections,
  smartCloseModel: section({ position: 4, pressure: 3, speed: 3 }),
  smartOpenModel: section({ position: 3, pressure: 2, speed: 2 }),
  shootOut,
  shootOut_B: shootOut,
  pressurePreserving_B: pressurePreserving,
  temperature_B: temperature,
  storageMaterial_B: storageMaterial,
  ejection_B: ejection,
  dieEntry_B: dieEntry,
  dieRetreat_B: dieRetreat,
};

/** The sheet of a machine with two injection units; the sections of the second one end in _B. */
export const QZTRProcessEntity = entity({ ...qztrSections, ...common });
export type QZTRProcessEntity = RecordOf<typeof QZTRProcessEntity>;
