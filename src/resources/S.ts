import type { Texts } from './l10n/zh';

export type Language = 'zh' | 'en' | 'vi' | 'ko' | 'ru';
type Table = Promise<{ default: Partial<Texts> }>;

// The texts of the first screen come first, by themselves: one whole table weighs more than all the rest of that screen.
const tables: Record<Language, { start(): Table; rest(): Table }> = {
  zh: { start: () => import('texts:start/zh'), rest: () => import('texts:rest/zh') },
  en: { start: () => import('texts:start/en'), rest: () => import('texts:rest/en') },
  vi: { start: () => import('texts:start/vi'), rest: () => import('texts:rest/vi') },
  ko: { start: () => import('texts:start/ko'), rest: () => import('texts:rest/ko') },
  ru: { start: () => import('texts:start/ru'), rest: () => import('texts:rest/ru') },
};

/** The texts of the language in use. */
export const S = {
  loaded: {} as Texts,
  language: 'zh' as Language,
  /** `loadRest` has been here. */
  isComplete: false,

  /** Loads what the first screen shows; `loadRest` must follow before any other page opens. */
  async load(language: Language) {
    const table = (await tables[language].start()).default;
    S.language = language;
    S.loaded = { ...table } as Texts;
    S.isComplete = false;
  },

  async loadRest() {
    const { loaded } = S;
    Object.assign(loaded, (await tables[S.language].rest()).default);
    S.isComplete = loaded === S.loaded;
  },
};
