// Dates as people here read them and as the server takes them, in the phone's own time.

/** The moment that a text names, if it names one: of a day its first, which the browser would else take from Greenwich. */
export function dateOf(text: string | null | undefined) {
  const date = new Date((text ?? '').replace(/^\d{4}-\d\d-\d\d$/, '$&T00:00'));
  return Number.isNaN(date.getTime()) ? undefined : date;
}

/** 2024-03-05 */
export const toDay = (date: Date) => toSecond(date).slice(0, 10);
/** The same time of the day, so many days before. */
export const daysAgo = (count: number) => new Date(new Date().setDate(new Date().getDate() - count));
/** 2024-03-05 08:30 */
export const toMinute = (date: Date) => toSecond(date).slice(0, 16);
/** 2024-03-05 08:30:00 */
export const toSecond = (date: Date) => date.toLocaleString('sv');
