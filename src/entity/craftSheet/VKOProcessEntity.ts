/*
 * Spells out its own layout instead of spreading the normal sections, of which it takes just the
 * two smart ones. It has no ejection section, and its temperatures are curTemp and setTemp, so
 * code that handles several layouts cannot count on the same names.
 */
import { entity, text, type RecordOf } from '@/core_kit/json/entity';
import { normalSections } from './NormalProcessEntity';
import { common, section } from './SheetCells';

/**
 * Unlike the normal mould section, this has no pressures.
 */
const mould = section({ position: 6, speed: 6 });
const ejector = section({ position: 3, speed: 3, pressure: 3 });

/**
 * Numbered parameters precede the named ones: storageMaterial runs from position1 to
 * backPressure3, twelve in all, and then from retreatPosition to storeBeforeColdTime.
 */
export const vkoSections = {
  combinedModel: mould,
  openMold: mould,
  smartCloseModel: normalSections.smartCloseModel,
  smartOpenModel: normalSections.smartOpenModel,
  shootOut: section({ position: 6, speed: 6 }, 'pressure'),
  pressurePreserving: section({ time: 4, pressure: 4 }, 'changeStyle', 'changeTime', 'changePosition', 'productColdTime'),
  temperature: section({ curTemp: 8, setTemp: 8 }),
  storageMaterial: section(
    { position: 3, pressure: 3, speed: 3, backPressure: 3 },
    'retreatPosition',
    'retreatTime',
    'retreatSpeed',
    'storeBeforeColdTime',
  ),
  dieEntry: ejector,
  dieRetreat: ejector,
  /** No page shows it; backups have it all the same. */
  segment: section({ segment: 7 }),
};

/** The sheet of one brand of machines. */
export const VKOProcessEntity = entity({
  /** "1": the ejector has pressures. */
  type: text,
  ...vkoSections,
  ...common,
});
export type VKOProcessEntity = RecordOf<typeof VKOProcessEntity>;
