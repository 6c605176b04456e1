/*
 * Defines the sections of a moulding cycle by how many numbered parameters each has, and joins
 * them with the common cells into a sheet. DVProcessEntity and QZTRProcessEntity spread these
 * sections and VKOProcessEntity takes two of them, so a count changed here also reaches those
 * sheets wherever they do not override it.
 */
import { entity, type RecordOf } from '@/core_kit/json/entity';
import { common, section } from './SheetCells';

/**
 * Yields position1 to position6, pressure1 to pressure5 and speed1 to speed5: 16 parameters.
 */
const mould = section({ position: 6, pressure: 5, speed: 5 });
const ejector = section({ startPos: 3, speed: 2, pressure: 2 });

/** The steps of a moulding cycle, as most machines have them. */
export const normalSections = {
  combinedModel: mould,
  openMold: mould,
  smartCloseModel: section({ position: 4, pressure: 2, speed: 3 }),
  smartOpenModel: section({ position: 2, pressure: 1, speed: 2 }),
  shootOut: section({ position: 5, pressure: 6, speed: 6 }, 'injectionTime', 'pressureHoldingSwitching', 'position'),
  pressurePreserving: section({ time: 6, pressure: 6, speed: 6 }, 'coolingTime', 'pressure'),
  temperature: section({ actualTemperature: 8, setValue: 8 }, 'motorTemperature', 'oilTemperature'),
  storageMaterial: section({ position: 5, pressure: 5, speed: 5, backPressure: 5 }, 'storeBeforeColdTime'),
  ejection: section({}, 'distance', 'pressure', 'time', 'speed'),
  dieEntry: ejector,
  dieRetreat: ejector,
};

export const NormalProcessEntity = entity({ ...normalSections, ...common });
export type NormalProcessEntity = RecordOf<typeof NormalProcessEntity>;
