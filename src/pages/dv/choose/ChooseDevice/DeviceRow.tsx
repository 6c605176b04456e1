/*
 * Draws one machine as a tappable list row with its picture, name, serial number and marks. The
 * row keeps no state: what is chosen comes with the device, the mode comes from the controller,
 * and a tap goes to the caller.
 */
import associated from 'assets/images/common/ic_guanlian.png';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvImage } from '@/core_kit/DvImage';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { FilePreviewUtil } from '@/core_kit/FilePreviewUtil';
import type { DeviceEntity } from '@/entity/choose/DeviceListEntity';
import { DefaultPicUtil } from '@/page_kit/record/DefaultPicUtil';
import { S } from '@/resources/S';
import { DvCheckBox } from '@/ui_kit/DvCheckBox/DvCheckBox';
import { deviceTypeOf, isAssociated, type ChooseDeviceController } from './ChooseDeviceController';
import style from './DeviceRow.module.css';

interface Props {
  device: DeviceEntity;
  controller: ChooseDeviceController;
  disabled: boolean;
  onTap: () => void;
}

/**
 * The picture opens a preview when the machine has one of its own; the default picture gets no tap
 * handler. Dot and repair classes are set independently, so a machine under repair has the second
 * even when isShowUnderRepair is off.
 */
export function DeviceRow({ device, controller, disabled, onTap }: Props) {
  const { isSingleChoose, isShowUnderRepair, systemType, forWho } = controller;
  const { machineName, machineSN, picUrl, underRepair, isChosen } = device;
  // With several to choose, the row is announced as a checkbox along with its state; with a single
  // choice it has no such role and passes guarded instead.
  const choice = isSingleChoose ? { guarded: true } : ({ role: 'checkbox', 'aria-checked': isChosen } as const);
  return (
    <div role="listitem" class={style.item}>
      <DvInkWell {...choice} disabled={disabled} class={style.row} onTap={onTap}>
        {!isSingleChoose && <DvCheckBox value={isChosen} disabled={disabled} />}
        <DvImage
          imgKey={picUrl}
          placeholder={DefaultPicUtil.getDefaultMacPic(systemType)}
          class={style.picture}
          onTap={picUrl ? () => void FilePreviewUtil.previewImg([{ type: 'oss', imgKey: picUrl }]) : undefined}
        />
        <span class={style.texts}>
          <span class={`${style.name} ${isShowUnderRepair ? style.dotted : ''} ${underRepair ? style.underRepair : ''}`}>
            {machineName}
          </span>
          <span class={style.number}>{machineSN}</span>
        </span>
        {isAssociated(device) && <DvIcon of={associated} />}
        {forWho === 'submitCurrentWork' && deviceTypeOf(device) && <span class={style.label}>{S.loaded.vko_label}</span>}
      </DvInkWell>
    </div>
  );
}
