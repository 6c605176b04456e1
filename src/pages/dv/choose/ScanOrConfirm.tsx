import icon from 'assets/images/common/scanWhite.svg';
import type { PickerController } from '@/page_kit/picker/PickerController';
import { Confirm } from '@/page_kit/picker/pickerPage';
import { S } from '@/resources/S';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';

interface Props {
  controller: PickerController<any> & { canScan: boolean; scan: () => Promise<unknown> };
}

/** Some things can be scanned, such as those to be repaired; other choices end with a button where there are several. */
export const ScanOrConfirm = ({ controller }: Props) =>
  controller.canScan ? (
    <DvHeadButton tooltip={S.loaded.scan_code} icon={icon} onTap={() => void controller.scan()} />
  ) : (
    <Confirm controller={controller} />
  );
