import { AccountUtils } from '@/account/AccountUtils';
import type { HomeMacDetailEntity } from '@/entity/device/HomeMacDetailEntity';

const runTypes: Record<string, string> = { 1: 'ic_quanzidong', 2: 'ic_banzidong' };

/** Which lights a machine has, and the picture of its run mode. Only moulding machines have any. */
export function machineLights(detail: HomeMacDetailEntity | null) {
  const isImm = AccountUtils.isImmMode();
  const tellsLights = isImm && detail?.isFourG === true && ['1', '3'].includes(detail.machineStatus ?? '');
  const runType = isImm && runTypes[detail?.adjustStatus ?? ''];
  return {
    showHotStatus: tellsLights && detail.electricHeatStatus !== null,
    showMotorStatus: tellsLights && detail.motorStatus !== null,
    showMoldAdjustStatus: tellsLights && detail.moldAdjustStatus !== null,
    runPicture: runType ? `assets/images/home/${runType}${AccountUtils.isChinese() ? '' : '_en'}.png` : '',
  };
}
