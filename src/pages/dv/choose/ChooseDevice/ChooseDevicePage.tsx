import { pickerPage } from '@/page_kit/picker/pickerPage';
import { ScanOrConfirm } from '../ScanOrConfirm';
import { ChooseDeviceController } from './ChooseDeviceController';
import { DeviceFace } from './DeviceFace';

export const ChooseDevicePage = pickerPage(ChooseDeviceController, { Face: DeviceFace, Head: ScanOrConfirm });
