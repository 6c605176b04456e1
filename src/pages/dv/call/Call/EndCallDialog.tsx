import { AccountUtils } from '@/account/AccountUtils';
import { showOverlay } from '@/core_kit/overlay/overlay';
import { S } from '@/resources/S';
import { DvDialogCard } from '@/ui_kit/DvDialog/DvDialogCard';
import { DvDialogField } from '@/ui_kit/DvDialog/DvDialogField';
import style from './EndCallDialog.module.css';

export interface HowToEnd {
  remarks: string;
  /** Somebody has to confirm it. */
  toConfirm: boolean;
}

/** In moulding plants the server says whether a call has to be confirmed, elsewhere the user does. */
export function askHowToEnd(needConfirm: boolean, accept: (answer: HowToEnd) => Promise<boolean>) {
  let remarks = '';
  return showOverlay<HowToEnd>(
    (close) => {
      const { end_hand, cancel, confirm, end_and_confirm, end, end_call_need_confirm_hint, end_call_un_need_confirm_hint } =
        S.loaded;
      const button = (text: string, toConfirm: boolean) => ({ text, onTap: () => close({ remarks, toConfirm }) });
      const isImm = AccountUtils.isImmMode();
      return (
        <DvDialogCard
          title={end_hand}
          buttons={[
            { text: cancel, onTap: () => close() },
            ...(isImm ? [button(confirm, needConfirm)] : [button(end_and_confirm, true), button(end, false)]),
          ]}
        >
          {isImm && <p class={style.hint}>{needConfirm ? end_call_need_confirm_hint : end_call_un_need_confirm_hint}</p>}
          {/* oxlint-disable-next-line jsx-a11y/no-autofocus -- the field is all that the dialog is about */}
          <DvDialogField multiline autoFocus clearable value={remarks} onChange={(text) => (remarks = text)} />
        </DvDialogCard>
      );
    },
    { label: S.loaded.end_hand, accept },
  );
}
