import icon from 'assets/images/common/scanbtn.png';
import type { PickerController } from '@/page_kit/picker/PickerController';
import { Confirm } from '@/page_kit/picker/pickerPage';
import { S } from '@/resources/S';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';

interface Props {
  controller: PickerController<any> & { isFix: boolean; scan: () => Promise<void> };
}

/** What is to be repaired can be scanned; other choices end with a button where there are several. */
export const ScanOrConfirm = ({ controller }: Props) =>
  controller.isFix ? (
    <DvHeadButton tooltip={S.loaded.scan_code} icon={icon} onTap={() => void controller.scan()} />
  ) : (
    <Confirm controller={controller} />
  );
