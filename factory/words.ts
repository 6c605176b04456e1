import { en } from '../src/resources/l10n/en';
import { ko } from '../src/resources/l10n/ko';
import { vi } from '../src/resources/l10n/vi';
import { zh } from '../src/resources/l10n/zh';
import { Answer, type Call, type Route } from './area';
import { deeds, english, patterns } from './english';
import { minute } from './store/Clock';
import type { Deed } from './store/Task';

type Key = keyof typeof zh;
const tables: Record<string, Partial<typeof zh>> = { en, vi, ko };

/** The app's texts in the language of whoever asks, for what the server words itself. */
export const wordsFor = ({ params }: Pick<Call, 'params'>): typeof zh => ({ ...zh, ...tables[params.language ?? ''] });

/** By what they say in Chinese. Where several say the same, the first counts. */
const keys = new Map<unknown, Key>(
  Object.entries(zh)
    .toReversed()
    .map(([key, text]) => [text, key as Key]),
);

/**
 * A text that stands in Chinese in the factory's own tables, or an answer full of them, in the user's language. Ids stay Chinese in every
 * language, and so does what has no translation.
 */
export function inLanguage<T>({ params: { language = 'ch' } }: Pick<Call, 'params'>, answer: T): T {
  if (language === 'ch' || answer === undefined) return answer;
  const translate = (text: string): string => {
    if (!/\p{Script=Han}/u.test(text)) return text;
    const own = tables[language]?.[keys.get(text)!];
    const known = language === 'en' ? (english[text] ?? own) : (own ?? english[text]);
    if (typeof known === 'string') return known;
    const [, missing] = /^(\S+)不存在/.exec(text) ?? [];
    if (missing) return translate(missing) === missing ? 'Not found' : `${translate(missing)} not found`;
    const [pattern, words] = patterns.find(([one]) => one.test(text)) ?? [];
    if (pattern) return text.replace(pattern, words!);
    if (text.includes('、')) return text.split('、').map(translate).join(', ');
    const [, title, content = ''] = /^([^：]+)：(.*)$/s.exec(text) ?? [];
    return title ? `${translate(title)}: ${translate(content)}` : text;
  };
  const translated = JSON.parse(JSON.stringify(answer), (key, value) =>
    typeof value === 'string' && !/id$/i.test(key) ? translate(value) : value,
  );
  return answer instanceof Answer ? (new Answer(translated) as T) : translated;
}

/** What somebody has done with a record, and why; his name comes first unless it stands beside the text. */
export function deedIn(
  { params: { language = 'ch' } }: Pick<Call, 'params'>,
  deed: Pick<Deed, 'what' | 'remark'> & { by?: string },
) {
  const { what, by, remark } = deed;
  const isChinese = language === 'ch';
  // What the app says in English is written on buttons: "Return", not "sent it back".
  const own = language === 'en' ? undefined : tables[language]?.[keys.get(what)!];
  const text = isChinese ? what : String(own ?? deeds[what] ?? what);
  const line = by ? `${by} ${text}` : text.charAt(0).toUpperCase() + text.slice(1);
  return remark ? line + (isChinese ? '：' : ': ') + remark : line;
}

/** The same for all that these operations answer: what they say is not sent back. */
export const inUsersLanguage = (routes: Route[]) =>
  routes.map((route) => ({ ...route, answer: (call: Call) => inLanguage(call, route.answer(call)) }));

/** What several things are called, one after the other. */
export const namesIn = ({ params: { language = 'ch' } }: Pick<Call, 'params'>, all: { name: string }[]) =>
  all.map(({ name }) => name).join(language === 'ch' ? '、' : ', ');

/** How long something takes. */
export function lengthIn(call: Pick<Call, 'params'>, time: number) {
  const minutes = Math.round(time / minute);
  return inLanguage(call, minutes < 60 ? `${minutes}分钟` : `${Math.floor(minutes / 60)}小时${minutes % 60}分钟`);
}
