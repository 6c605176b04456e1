import { AccountUtils } from '@/account/AccountUtils';
import { Loading } from '@/core_kit/overlay/Loading';
import { S, type Language } from '@/resources/S';

/** The tables of the languages that the user can choose; any other choice shows Chinese. */
const tables: Record<string, Language> = { en: 'en', vi: 'vi', ko: 'ko' };
export const languageOf = (code: string) => tables[code] ?? 'zh';

/** Takes the texts of the user's language into use, in the app and in its kits. */
export async function useLanguage(code = AccountUtils.getLanguage()) {
  await S.load(languageOf(code));
  document.documentElement.lang = S.language;
  Loading.text = S.loaded.please_wait;
}
