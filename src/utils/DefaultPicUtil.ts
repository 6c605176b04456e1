/*
 * Chooses a machine picture by system type, with the moulding machine for whatever is neither
 * assembly nor CNC.
 */
import cncMachine from 'assets/images/common/cnc_shebei_pic_touming_v1.png';
import assemblyLine from 'assets/images/common/ic_zhuangpei_mac_100.png';
import mouldingMachine from 'assets/images/common/shebei_pic_touming_v1.png';
import { AccountUtils } from '@/account/AccountUtils';

/** What shows in place of a photo. */
export const DefaultPicUtil = {
  // Left out, the type is the account's own; null is passed on.
  getDefaultDetailMacPic(systemType: string | null = AccountUtils.getSystemType()) {
    if (AccountUtils.isAssembleMode(systemType)) return assemblyLine;
    return AccountUtils.isCncMode(systemType) ? cncMachine : mouldingMachine;
  },
};
