import { en } from '../src/resources/l10n/en';
import { ko } from '../src/resources/l10n/ko';
import { vi } from '../src/resources/l10n/vi';
import { zh } from '../src/resources/l10n/zh';
import type { Call } from './area';

const tables: Record<string, Partial<typeof zh>> = { en, vi, ko };

/** What the server calls things, in the language of whoever asks: the same as the app. */
export const wordsFor = ({ params }: Pick<Call, 'params'>): typeof zh => ({ ...zh, ...tables[params.language ?? ''] });

/** Where several texts are the same, the first counts. */
const keys = new Map(
  Object.entries(zh)
    .toReversed()
    .map(([key, text]) => [text, key as keyof typeof zh]),
);

/** The same for what stands in Chinese in the tables of an area; as it is, where the app has no such text. */
export function inWordsFor(call: Pick<Call, 'params'>) {
  const words = wordsFor(call);
  return (text: string) => {
    const key = keys.get(text);
    return key ? String(words[key]) : text;
  };
}
