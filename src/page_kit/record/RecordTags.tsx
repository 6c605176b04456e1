/*
 * Draws up to two tags for a production record, its shift and its state, and leaves out whichever
 * is not known.
 */
import type { ProductionRecordEntity } from '@/entity/choose/ProductionRecordEntity';
import { S } from '@/resources/S';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import { hexToColor } from './hexToColor';

/**
 * For a shift whose colour is missing or not valid hex.
 */
const usual = '#0a84ff';

/**
 * A function, so that the texts are read from `S.loaded` at each drawing and not once on import.
 */
const states = (): Record<string, [text: string, color: string] | undefined> => ({
  '0': [S.loaded.wait_product, '#faad14'],
  '1': [S.loaded.in_product, '#73d13d'],
  '2': [S.loaded.finish_maintenance, '#8c8c8c'],
});

/** In which shift something was made, and whether it is done. */
export function RecordTags({ record: { shift, shiftColor, productionStatus } }: { record: ProductionRecordEntity }) {
  const state = states()[productionStatus ?? ''];
  return (
    <>
      {shift && <DvTagView text={shift} color={hexToColor(shiftColor) ?? usual} />}
      {state && <DvTagView text={state[0]} color={state[1]} />}
    </>
  );
}
