import type { MoreInfoEntity } from '@/entity/device/ParamInfoEntity';

/** 0 for what is no number. */
export function numberOf(value: string | null) {
  const number = Number(value);
  return Number.isFinite(number) ? number : 0;
}

export const format = (value: string | null, digits = 0) => (value ? numberOf(value).toFixed(digits) : '');

/** What operators call the axes of the controller, by their marks. */
const axes: Record<string, string> = { X: 'X1', Y: 'Y', Z: 'Z', 4: 'C', 5: 'X2' };

/** The values of the axes, X first. The server names each in the user's language, "X轴坐标" for instance: only the mark is the same in all. */
export function axisValues(values: MoreInfoEntity[] | null, digits?: number) {
  return (values ?? [])
    .flatMap(({ name, value }) => {
      const [mark] = /^[XYZ45](?!\d)/.exec(name ?? '') ?? [];
      return mark && value ? { key: axes[mark]!, value: format(value, digits) } : [];
    })
    .sort((a, b) => Number(b.key === 'X1') - Number(a.key === 'X1'));
}
