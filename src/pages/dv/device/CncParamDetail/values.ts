import type { MoreInfoEntity } from '@/entity/device/ParamInfoEntity';
import { S } from '@/resources/S';

/** 0 for what is no number. */
export function numberOf(value: string | null) {
  const number = Number(value);
  return Number.isFinite(number) ? number : 0;
}

export const format = (value: string | null, digits = 0) => (value ? numberOf(value).toFixed(digits) : '');

/** What operators call the axes of the controller, by their marks. */
const axes: Record<string, string> = { X: 'X1', Y: 'Y', Z: 'Z', 4: 'C', 5: 'X2' };

/**
 * The values of the axes, X first. The server names each: "X轴坐标" is the axis and `kind`, the coordinate, beside which others may stand that
 * are not meant. In another language it may word that otherwise than the app: then the mark has to do.
 */
export function axisValues(values: MoreInfoEntity[] | null, kind: string, digits?: number) {
  const all = (values ?? []).filter(({ name, value }) => value && /^[XYZ45](?!\d)/.test(name ?? ''));
  const meant = all.filter(({ name }) => name!.slice(1) === S.loaded.shaft + kind);
  return (meant.length ? meant : all)
    .map(({ name, value }) => ({ key: axes[name![0]!]!, value: format(value, digits) }))
    .sort((a, b) => Number(b.key === 'X1') - Number(a.key === 'X1'));
}
