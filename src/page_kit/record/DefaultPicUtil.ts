import assemblyPhoto from 'assets/images/common/assembly_shebei_pic_yuanjiao_v1.png';
import cncMachine from 'assets/images/common/cnc_shebei_pic_touming_v1.png';
import cncPhoto from 'assets/images/common/cnc_shebei_pic_yuanjiao_v1.png';
import metalPart from 'assets/images/common/ic_jinshu_yuanjiao_44.png';
import plasticPart from 'assets/images/common/ic_suliao_yuanjiao_44.png';
import assemblyLine from 'assets/images/common/ic_zhuangpei_mac_100.png';
import assembledPart from 'assets/images/common/ic_zhuangpei_yuanjiao_44.png';
import mould from 'assets/images/common/moju_pic_yuanjiao_v1.png';
import mouldingMachine from 'assets/images/common/shebei_pic_touming_v1.png';
import mouldingPhoto from 'assets/images/common/shebei_pic_yuanjiao_v1.png';
import { AccountUtils } from '@/account/AccountUtils';

/** What shows in place of a photo. */
export const DefaultPicUtil = {
  getDefaultMacPic(systemType: string | null = AccountUtils.getSystemType()) {
    if (AccountUtils.isAssembleMode(systemType)) return assemblyPhoto;
    return AccountUtils.isCncMode(systemType) ? cncPhoto : mouldingPhoto;
  },
  /** The same without a frame, for a page about one machine. */
  getDefaultDetailMacPic(systemType: string | null = AccountUtils.getSystemType()) {
    if (AccountUtils.isAssembleMode(systemType)) return assemblyLine;
    return AccountUtils.isCncMode(systemType) ? cncMachine : mouldingMachine;
  },
  getDefaultMoldPic: () => mould,
  getDefaultProductPic(systemType: string | null = AccountUtils.getSystemType()) {
    if (AccountUtils.isAssembleMode(systemType)) return assembledPart;
    return AccountUtils.isCncMode(systemType) ? metalPart : plasticPart;
  },
};
