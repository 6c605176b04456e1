import { S } from '@/resources/S';

const chinese = { colon: '：', narrowColon: ':', comma: '，', and: '、', question: '？' };
const others = { colon: ': ', narrowColon: ': ', comma: ', ', and: ', ', question: '?' };

/** What stands between texts that are put together, in the user's language; `and` stands between names. */
export const marks = () => (S.language === 'zh' ? chinese : others);

/** One phrase from several texts: Chinese ones stand side by side, unless the user reads another language. */
export function phrase(...texts: string[]) {
  const isChinese = S.language === 'zh' && texts.some((text) => /\p{Script=Han}/u.test(text));
  return texts.filter(Boolean).join(isChinese ? '' : ' ');
}

/** What something is called, and what it is. */
export const titled = (title: string, value?: string | null) => title + marks().colon + (value ?? '');

/** A title as it stands in a sentence: some end with a colon of their own. */
export const plain = (title: string) => title.replace(/[:：]$/, '');

/** A word stands apart from its number: 5 minutes, but 28s. */
export const withUnit = (value: string | number, unit: string | null | undefined) =>
  `${value}${/^\p{Script=Latin}{3}/u.test(unit ?? '') ? ' ' : ''}${unit ?? ''}`;

/** What is measured or counted, and how much it is. */
export const figured = (name: string | null, value: string | number | null | undefined, unit = '') =>
  (name ?? '') + marks().narrowColon + (value ?? '') + unit;

export const listed = (names: (string | null)[]) => names.filter(Boolean).join(marks().and);
