/*
 * Lays out a sheet by taking over the sections of NormalProcessEntity, replacing three of them,
 * and adding the cells common to all sheets.
 */
import { entity, type RecordOf } from '@/core_kit/json/entity';
import { normalSections } from './NormalProcessEntity';
import { common, section } from './SheetCells';

/**
 * The spread has to come first, or the normal sections would win over the three below.
 */
export const dvSections = {
  ...normalSections,
  smartCloseModel: section({ position: 3, pressure: 2 }, 'speed1', 'lowSpeed1', 'lowSpeed2'),
  smartOpenModel: section({ position: 3, pressure: 1, speed: 2 }),
  pressurePreserving: section({ time: 5, pressure: 5, speed: 5 }, 'coolingTime', 'pressure'),
};

/** The sheet of a machine with the maker's own controller. */
export const DVProcessEntity = entity({ ...dvSections, ...common });
export type DVProcessEntity = RecordOf<typeof DVProcessEntity>;
