import type { MoreInfoEntity } from '@/entity/device/ParamInfoEntity';
import { S } from '@/resources/S';

/** 0 for what is no number. */
export function numberOf(value: string | null) {
  const number = Number(value);
  return Number.isFinite(number) ? number : 0;
}

export const format = (value: string | null, digits = 0) => (value ? numberOf(value).toFixed(digits) : '');

/** What operators call the axes of the controller. */
const axes: Record<string, string> = { X: 'X1', Y: 'Y', Z: 'Z', 4: 'C', 5: 'X2' };

/** The values of the axes, X first. The server names each in the user's language: "X轴坐标" is the axis and `kind`, the coordinate. */
export function axisValues(values: MoreInfoEntity[] | null, kind: string, digits?: number) {
  const keys = new Map(Object.entries(axes).map(([mark, key]) => [mark + S.loaded.shaft + kind, key]));
  return (values ?? [])
    .filter(({ name, value }) => value && keys.has(name ?? ''))
    .map(({ name, value }) => ({ key: keys.get(name!)!, value: format(value, digits) }))
    .sort((a, b) => Number(b.key === 'X1') - Number(a.key === 'X1'));
}
