/** Year, month and day, as the wheels show them. */
export type WheelDate = [number, number, number];

export const toWheels = (date: Date): WheelDate => [date.getFullYear(), date.getMonth() + 1, date.getDate()];
export const fromWheels = ([year, month, day]: WheelDate) => new Date(year, month - 1, day);

/** The first and the last value of one wheel, for what the wheels before it show. */
export function rangeOf(wheel: number, date: WheelDate, min: WheelDate, max: WheelDate): [number, number] {
  const isAt = (bound: WheelDate) => bound.slice(0, wheel).every((value, i) => value === date[i]);
  const daysOfMonth = new Date(date[0], date[1], 0).getDate();
  return [isAt(min) ? min[wheel]! : 1, isAt(max) ? max[wheel]! : wheel === 1 ? 12 : daysOfMonth];
}

/** Moves each wheel into its range, the year first. */
export function intoRange(date: WheelDate, min: WheelDate, max: WheelDate): WheelDate {
  const valid: WheelDate = [...date];
  for (const wheel of valid.keys()) {
    const [first, last] = rangeOf(wheel, valid, min, max);
    valid[wheel] = Math.max(first, Math.min(valid[wheel]!, last));
  }
  return valid;
}
