import { readRest } from 'texts:rest';
import type { Texts } from './l10n/zh';

export type Language = 'zh' | 'en' | 'vi' | 'ko' | 'ru';
type Table = Promise<{ default: Partial<Texts> }>;

// The texts of the first screen come first, by themselves: one whole table weighs more than all the rest of that screen.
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
  /** `loadRest` has been here. */
  isComplete: false,

  /** Loads what the first screen shows; `loadRest` must follow before any other page opens. */
  async load(language: Language) {
    const table = (await tables[language]()).default;
    S.language = language;
    S.loaded = { ...table } as Texts;
    S.isComplete = false;
  },

  async loadRest() {
    if (S.isComplete) return;
    const { loaded } = S;
    Object.assign(loaded, await readRest(S.language));
    S.isComplete = loaded === S.loaded;
  },
};
