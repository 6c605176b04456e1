import type { Texts } from './l10n/zh';

export type Language = 'zh' | 'en' | 'vi' | 'ko' | 'ru';
type Table = Promise<{ default: Partial<Texts> }>;

// The texts of the first screen come first, by themselves: one whole table weighs more than all the rest of that screen. The others
// follow in `laterTexts.ts`.
const tables: Record<Language, () => Table> = {
  zh: () => import('texts:start/zh'),
  en: () => import('texts:start/en'),
  vi: () => import('texts:start/vi'),
  ko: () => import('texts:start/ko'),
  ru: () => import('texts:start/ru'),
};

/** The texts of the language in use. */
export const S = {
  loaded: {} as Texts,
  language: 'zh' as Language,
  fetch: (language: Language) => tables[language](),
  async load(language: Language) {
    const table = (await S.fetch(language)).default;
    S.language = language;
    S.loaded = { ...table } as Texts;
  },
};
