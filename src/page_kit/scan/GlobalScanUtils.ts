import { AccountUtils } from '@/account/AccountUtils';
import { DvToast } from '@/core_kit/DvToast';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { ScanApi } from '@/network/api/ScanApi';
import { loadNextTexts } from '@/resources/laterTexts';
import { S } from '@/resources/S';
import {
  goDeviceOperationPage,
  goMoldOperationPage,
  goShowScanResultPage,
  goTaskOperationPage,
  goWebLoginPage,
} from '@/router/ScanRoute';
import { ScanCodeUtils } from './ScanCodeUtils';
import { ScanParseUtil } from './ScanParseUtil';

/** Where to go with what belongs to another plant type. */
function switchHint(systemType: string | null) {
  switch (systemType) {
    case 'IMM':
      return S.loaded.switch_imm_mode_op_hint;
    case 'CNC':
      return S.loaded.switch_cnc_mode_op_hint;
    case 'ASSEMBLY':
      return S.loaded.switch_assembly_mode_op_hint;
    default:
      return S.loaded.qrcode_can_not_identify_hint;
  }
}

async function loginTerminal(code: string, page: DvPageController) {
  const { code: outcome, msg } = await page.send(ScanApi.loginTerminal(code), { showLoading: true });
  if (outcome === '1') DvToast.showSuccess(msg || S.loaded.login_ok);
}

/** Opens what the code stands for, or says why not. The first kind that fits decides; `doubt` says why nobody knows whether the plant uses it. */
function open(code: string, page: DvPageController, doubt?: string | null) {
  if (ScanParseUtil.isDAvu(code)) return DvToast.showNormal(S.loaded.go_main_station_manager_add_hint);
  if (ScanParseUtil.isZAve(code)) return DvToast.showNormal(S.loaded.go_device_manager_add_hint);

  const uuid = ScanParseUtil.getWebLoginUUID(code);
  if (uuid) return goWebLoginPage(uuid);
  if (ScanParseUtil.isTerminalLogin(code)) return loginTerminal(code, page);

  const mouldId = ScanParseUtil.parseMold(code);
  if (mouldId) return AccountUtils.isImmMode() ? goMoldOperationPage(mouldId) : DvToast.showNormal(switchHint('IMM'));

  const machine = ScanParseUtil.parseDevice(code);
  if (machine) {
    const { machineId, machineType, systemType } = machine;
    if (systemType !== AccountUtils.getSystemType()) return DvToast.showNormal(switchHint(systemType));
    return goDeviceOperationPage(machineId, machineType, systemType);
  }

  const order = ScanParseUtil.getTaskTransferOrder(code);
  if (order) {
    if (order.companyId !== AccountUtils.getFactoryId()) return DvToast.showError(S.loaded.qrcode_can_not_identify_hint);
    return AccountUtils.isImmMode() ? goTaskOperationPage(order) : DvToast.showNormal(switchHint('IMM'));
  }

  const label = ScanParseUtil.parseMaterialLabel(code);
  if (label?.id) return DvToast.showNormal(S.loaded.please_go_web_to_see_material_label_detail);
  if (label) return DvToast.showError(S.loaded.qrcode_can_not_identify_hint);

  return doubt ? DvToast.showError(doubt) : goShowScanResultPage(code);
}

/** The scan button of the home shell. */
export const GlobalScanUtils = {
  /** Reads a code and opens what it stands for. The login of a terminal ends with the page that asked for it. */
  async scan(page: DvPageController) {
    await loadNextTexts();
    const { data: code, isCancel, isUnanswered, doubt } = await ScanCodeUtils.scan({ useAlbum: true });
    if (code === null && !isCancel) DvToast.showError(S.loaded.scan_failed);
    // Looking the code up may have shown that the login has expired: the login page is then on its way.
    if (code !== null && AccountUtils.isLogin()) void open(code, page, isUnanswered ? doubt : null);
  },
};
