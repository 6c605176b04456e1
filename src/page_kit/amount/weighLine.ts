import type { Line } from '@/ui_kit/DvForm/DvFormEntity';
import { piecesIn, weightOf } from './weighing';

/** A line that knows what it said before the last change. */
export type WeighedLine = Line & { before?: Pick<Line, 'weight' | 'quantity'> };

/** Weight and pieces of a line follow one another, whichever the user has typed. One that he has emptied stays so. */
export function weighLine(line: WeighedLine, grams: string | null) {
  const { weight = '', quantity, before } = line;
  if (weight !== (before?.weight ?? '')) line.quantity = (weight && piecesIn(weight, grams)) || quantity;
  else if (quantity && quantity !== before?.quantity) line.weight = weightOf(quantity, grams) ?? weight;
  line.before = { weight: line.weight, quantity: line.quantity };
}

/** The same after each piece has been found to weigh more or less: weights stay, and pieces follow. */
export function weighAnew(line: WeighedLine, grams: string | null) {
  line.before = undefined;
  weighLine(line, grams);
}
