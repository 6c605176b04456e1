/*
 * Chooses the picture that takes the place of a missing photo, by the type of plant. Where the
 * type matters, assembly is asked for first, then CNC, and whatever is neither gets the moulding
 * picture. Without an argument the type is that of the current account.
 */
import assembledPart from 'assets/images/common/assembledPartPhoto.svg';
import assemblyLine from 'assets/images/common/assemblyLine.svg';
import assemblyPhoto from 'assets/images/common/assemblyLinePhoto.svg';
import cncMachine from 'assets/images/common/cncMachine.svg';
import cncPhoto from 'assets/images/common/cncMachinePhoto.svg';
import mouldingMachine from 'assets/images/common/injectionMachine.svg';
import mouldingPhoto from 'assets/images/common/injectionMachinePhoto.svg';
import metalPart from 'assets/images/common/metalPartPhoto.svg';
import mould from 'assets/images/common/mouldPhoto.svg';
import plasticPart from 'assets/images/common/plasticPartPhoto.svg';
import { AccountUtils } from '@/account/AccountUtils';

/** What shows in place of a photo. */
export const DefaultPicUtil = {
  // The default steps in for undefined only; null goes on to the checks as it is. MaintenanceCard
  // therefore turns a null type into undefined before it calls this.
  getDefaultMacPic(systemType: string | null = AccountUtils.getSystemType()) {
    if (AccountUtils.isAssembleMode(systemType)) return assemblyPhoto;
    return AccountUtils.isCncMode(systemType) ? cncPhoto : mouldingPhoto;
  },
  /** The same without a frame, for a page about one machine. */
  getDefaultDetailMacPic(systemType: string | null = AccountUtils.getSystemType()) {
    if (AccountUtils.isAssembleMode(systemType)) return assemblyLine;
    return AccountUtils.isCncMode(systemType) ? cncMachine : mouldingMachine;
  },
  // A mould looks the same whatever the plant.
  getDefaultMoldPic: () => mould,
  getDefaultProductPic(systemType: string | null = AccountUtils.getSystemType()) {
    if (AccountUtils.isAssembleMode(systemType)) return assembledPart;
    return AccountUtils.isCncMode(systemType) ? metalPart : plasticPart;
  },
};
