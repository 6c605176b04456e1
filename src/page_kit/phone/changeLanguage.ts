import { AccountUtils } from '@/account/AccountUtils';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { redrawLayers } from '@/core_kit/pages/layers';
import { fetchTexts, loadAllTexts } from '@/resources/laterTexts';
import { languageOf, useLanguage } from './language';

/** Shows all that is open in another language, and keeps the choice. False when Back has given up the wait for its texts. */
export async function changeLanguage(code: string) {
  if (!(await untilBack(fetchTexts(languageOf(code))))) return false;
  await useLanguage(code);
  await loadAllTexts();
  AccountUtils.setLanguage(code);
  redrawLayers();
  return true;
}
