import type { ColorBand } from '@/entity/report/UseRateEntities';

/** They cut the scale from 0 to 100 percent into three. */
export interface Bounds {
  low: number;
  high: number;
}

const green = '#ff34c759';
const blue = '#ff0a84ff';
const orange = '#ffff9f0a';

const band = (min: number, max: number, color: string): ColorBand => ({ min, max, color });

/** The colours that the server gives to rates. A single one tells where both bounds stand. */
export function bandsOf({ low, high }: Bounds): ColorBand[] {
  if (low === 0 && high === 0) return [band(0, 100, green)];
  if (low === 100) return [band(0, 100, orange)];
  if (low === 0 && high === 100) return [band(0, 100, blue)];
  if (low === high) return [band(0, low, green), band(low, 100, orange)];
  return [band(0, low, green), band(low, high, blue), band(high, 100, orange)];
}

/** Where the user has set them, as the server's colours tell. */
export function boundsOf(bands: ColorBand[]): Bounds {
  const [first, second] = bands;
  const whole = (number: number | null | undefined, otherwise: number) => Math.trunc(number ?? otherwise);
  if (!first) return { low: 60, high: 80 };
  if (!second) {
    const color = first.color?.toLowerCase();
    return { low: color === orange ? 100 : 0, high: color === green ? 0 : 100 };
  }
  if (bands.length > 2) return { low: whole(second.min, 60), high: whole(second.max, 80) };
  const border = whole(first.max, 70);
  return { low: border, high: border };
}
