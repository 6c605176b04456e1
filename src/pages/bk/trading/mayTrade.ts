import { UserChoices } from '@/account/UserChoices';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { TradingApi } from '@/network/api/TradingApi';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

/** Whether the user trades under his own name: he is asked once, until he signs out there. */
export async function mayTrade(page: DvPageController) {
  if (UserChoices.isRawMaterialLogin()) return true;
  if (!(await DvDialog.showConfirmDialog(S.loaded.confirm_to_use_lmt_account_to_login_raw_material_text))) return false;
  const { code } = await page.send(TradingApi.login());
  if (code === '1') UserChoices.setRawMaterialLogin(true);
  return code === '1';
}
