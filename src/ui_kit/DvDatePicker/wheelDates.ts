/** Year, month, day, hour, minute and second, as far as there are wheels for them. */
export type WheelDate = number[];

export const toWheels = (date: Date, wheels = 6): WheelDate =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate(), date.getHours(), date.getMinutes(), date.getSeconds()].slice(
    0,
    wheels,
  );
export const fromWheels = ([year, month = 1, day = 1, hour = 0, minute = 0, second = 0]: WheelDate) =>
  new Date(year!, month - 1, day, hour, minute, second);

/** The first and the last value of one wheel, for what the wheels before it show. Bounds are to the minute. */
export function rangeOf(wheel: number, date: WheelDate, min: WheelDate, max: WheelDate): [number, number] {
  if (wheel === 5) return [0, 59];
  const isAt = (bound: WheelDate) => bound.slice(0, wheel).every((value, i) => value === date[i]);
  const daysOfMonth = new Date(date[0]!, date[1]!, 0).getDate();
  return [isAt(min) ? min[wheel]! : [0, 1, 1, 0, 0][wheel]!, isAt(max) ? max[wheel]! : [0, 12, daysOfMonth, 23, 59][wheel]!];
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
