import { showOverlay } from '@/core_kit/overlay/overlay';
import type { MoldMovement } from '@/network/api/MoldApi';
import { S } from '@/resources/S';
import { DvDialogCard } from '@/ui_kit/DvDialog/DvDialogCard';
import { DvDialogField } from '@/ui_kit/DvDialog/DvDialogField';

type Entered = Pick<MoldMovement, 'position' | 'remark'>;

/** Asks where in the store the mould goes, until `accept` takes it. What was not touched is missing; nothing when the dialog was left. */
export function showInLibDialog(accept: (entered: Entered) => Promise<boolean>) {
  const { in_lib_text, ku_wei, remarks, confirm2 } = S.loaded;
  const entered: Entered = {};
  return showOverlay<Entered>(
    (close) => (
      <DvDialogCard title={in_lib_text} buttons={[{ text: confirm2, onTap: () => close(entered) }]}>
        <DvDialogField label={ku_wei} maxLength={50} onChange={(position) => (entered.position = position)} />
        <DvDialogField label={remarks} maxLength={200} multiline onChange={(remark) => (entered.remark = remark)} />
      </DvDialogCard>
    ),
    { label: in_lib_text, accept },
  );
}
