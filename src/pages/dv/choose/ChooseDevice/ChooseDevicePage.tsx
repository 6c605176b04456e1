/*
 * Joins the machine picker's controller with its picture and face, and gives it ScanOrConfirm as
 * head.
 */
import { pickerPage } from '@/page_kit/picker/pickerPage';
import { ScanOrConfirm } from '../ScanOrConfirm';
import { ChooseDeviceController } from './ChooseDeviceController';
import { DeviceFace, DevicePicture } from './DeviceFace';

export const ChooseDevicePage = pickerPage(ChooseDeviceController, {
  Picture: DevicePicture,
  Face: DeviceFace,
  Head: ScanOrConfirm,
});
