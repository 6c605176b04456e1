import { DropType } from '@/network/api/DropDownApi';

/** What differs between the spot checks of machines and those of moulds. */
export const spotCheckTwins = {
  device: {
    title: 'mac_spot_check_text',
    area: 'pointCheckDevice',
    all: 'all_devices',
    options: DropType.machines,
    idKey: 'macId',
    documentsOf: 'machineId',
    /** What the counts call the templates. */
    templateKey: 'templateId',
    documents: 'EqCheck',
    workId: '7',
  },
  mold: {
    title: 'mold_spot_check_text',
    area: 'pointCheckMold',
    all: 'all_mold',
    options: DropType.moulds,
    idKey: 'moldId',
    documentsOf: 'mouldId',
    templateKey: 'tempId',
    documents: 'MdCheck',
    workId: '17',
  },
} as const;
