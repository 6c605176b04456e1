import { AccountUtils } from '@/account/AccountUtils';
import { Loading } from '@/core_kit/overlay/Loading';
import { redrawLayers } from '@/core_kit/pages/layers';
import { loadAllTexts } from '@/resources/laterTexts';
import { useLanguage } from './language';

async function useAllTexts(code?: string) {
  await useLanguage(code);
  await loadAllTexts();
}

/** Shows all that is open in another language, and keeps the choice. */
export async function changeLanguage(code: string) {
  if (code === AccountUtils.getLanguage()) return;
  const release = Loading.hold();
  try {
    await useAllTexts(code);
    AccountUtils.setLanguage(code);
  } catch (error) {
    await useAllTexts(); // the network kept the new texts away
    throw error;
  } finally {
    release();
  }
  redrawLayers();
}
