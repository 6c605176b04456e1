import scan from 'assets/images/common/scanbtn.png';
import { Confirm, pickerPage } from '@/page_kit/picker/pickerPage';
import { S } from '@/resources/S';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';
import { ChooseDeviceController } from './ChooseDeviceController';
import { DeviceFace } from './DeviceFace';

const Head = ({ controller }: { controller: ChooseDeviceController }) =>
  controller.forWho === 'fix' ? (
    <DvHeadButton tooltip={S.loaded.scan_code} icon={scan} onTap={() => void controller.scan()} />
  ) : (
    <Confirm controller={controller} />
  );

export const ChooseDevicePage = pickerPage(ChooseDeviceController, { Face: DeviceFace, Head });
