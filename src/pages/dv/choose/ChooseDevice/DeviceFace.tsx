/*
 * Draws what a machine shows in the picker: its picture, its texts and its marks. The purpose in
 * forWho changes the content: for program distribution the free room replaces the serial number,
 * which moves up beside the name.
 */
import type { DeviceEntity } from '@/entity/choose/DeviceListEntity';
import { ChoiceFace } from '@/page_kit/picker/ChoiceFace';
import { ChoicePicture } from '@/page_kit/picker/ChoicePicture';
import { DefaultPicUtil } from '@/page_kit/record/DefaultPicUtil';
import { S } from '@/resources/S';
import { deviceTypeOf, isAssociated, type ChooseDeviceController } from './ChooseDeviceController';
import style from './DeviceFace.module.css';

interface Props {
  row: DeviceEntity;
  controller: ChooseDeviceController;
}

/**
 * The string '0' marks the room as full. A null value prints the bare label and is not marked,
 * since unknown is not the same as none left.
 */
const Room = ({ label, value }: { label: string; value: string | null }) => (
  <span class={value === '0' ? style.full : ''}>{`${label}${value ?? ''} `}</span>
);

export const DevicePicture = ({ row, controller }: Props) => (
  <ChoicePicture imgKey={row.picUrl} noPicture={DefaultPicUtil.getDefaultMacPic(controller.systemType)} />
);
/**
 * The dot has three cases: undefined when repair state is not to be shown, '' for a machine not
 * under repair, and a colour for one that is. For a program, a name M with serial 7 reads "M | 7".
 */
export function DeviceFace({ row: device, controller: { isShowUnderRepair, forWho } }: Props) {
  const { name, machineSN, underRepair, unusedCapacity, unusedCatalogue } = device;
  const { unused_capacity_label, unused_catalogue_label, vko_label } = S.loaded;
  const isProgram = forWho === 'programDistribute';
  const room = (
    <>
      <Room label={unused_capacity_label} value={unusedCapacity} />
      <Room label={unused_catalogue_label} value={unusedCatalogue} />
    </>
  );
  return (
    <ChoiceFace
      name={isProgram && machineSN ? `${name ?? ''} | ${machineSN}` : name}
      text={isProgram ? room : machineSN}
      dot={isShowUnderRepair ? (underRepair ? '#ec403b' : '') : undefined}
      isRelated={isAssociated(device)}
    >
      {forWho === 'submitCurrentWork' && deviceTypeOf(device) && <span class={style.label}>{vko_label}</span>}
    </ChoiceFace>
  );
}
