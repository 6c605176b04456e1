import { AccountUtils } from '@/account/AccountUtils';
import { LoadingMask, Loading } from '@/core_kit/overlay/Loading';
import { Stage } from '@/core_kit/pages/layers';
import { S, type Language } from '@/resources/S';
import { DvIntl } from '@/ui_kit/DvIntl';

const languages: Record<string, Language> = { en: 'en', vi: 'vi', ko: 'ko' };

/** Takes the texts of the user's language into use, in the app and in its kits. */
export async function useLanguage() {
  await S.load(languages[AccountUtils.getLanguage()] ?? 'zh');
  document.documentElement.lang = S.language;
  DvIntl.currentResource = S.loaded;
  Loading.text = S.loaded.please_wait;
}

const leave = async () => (await import('@/core_kit/host/NavigateNativeUtil')).NavigateNativeUtil.closeNativePage();

export const App = () => (
  <>
    <Stage onExit={leave} />
    <LoadingMask />
  </>
);
