import { DvToast } from '@/core_kit/DvToast';
import { Loading } from '@/core_kit/overlay/Loading';
import { showOverlay } from '@/core_kit/overlay/overlay';
import { DvIntl } from '../DvIntl';
import { DvSearchListView, type SearchListProps } from '../DvSearchListView/DvSearchListView';
import type { TextFieldProps } from '../DvTextFiled/DvTextFiled';
import { DvDialogCard } from './DvDialogCard';
import { DvDialogField } from './DvDialogField';
import style from './DvDialog.module.css';

interface ConfirmOptions {
  title?: string;
  leftBtnText?: string;
  rightBtnText?: string;
  /** False: only the buttons close the dialog. */
  barrierDismissible?: boolean;
}

interface MsgOptions {
  title?: string;
  btnText?: string;
  /** Unless given, the message stands in the middle as a block, its lines starting at the left. */
  msgTextAlign?: 'left' | 'center' | 'right' | 'justify';
}

interface InputOptions extends Pick<TextFieldProps, 'hint' | 'maxLength' | 'multiline'> {
  /** What the field begins with. */
  value?: string | null;
  /** Said of an empty text, which then is no answer; unless given, a text may be empty. */
  emptyHint?: string;
}

/** Asks or tells the user something. A tap beside a dialog and the back key leave it without an answer. */
export const DvDialog = {
  /** True for the right button, false for the left one, nothing when the dialog was left. */
  showConfirmDialog: (msg: string, { title, leftBtnText, rightBtnText, barrierDismissible }: ConfirmOptions = {}) =>
    showOverlay<boolean>(
      (close) => (
        <DvDialogCard
          title={title}
          buttons={[
            { text: leftBtnText ?? DvIntl.currentResource.cancel, onTap: () => close(false) },
            { text: rightBtnText ?? DvIntl.currentResource.confirm2, onTap: () => close(true) },
          ]}
        >
          <p class={style.message}>{msg}</p>
        </DvDialogCard>
      ),
      { label: title ?? msg, dismissible: barrierDismissible },
    ),

  /** True when the button closed it, nothing when the dialog was left. */
  showMsgDialog: (msg: string, { title, btnText = DvIntl.currentResource.me_is_know, msgTextAlign }: MsgOptions = {}) =>
    showOverlay<true>(
      (close) => (
        <DvDialogCard title={title} buttons={[{ text: btnText, onTap: () => close(true) }]}>
          <p class={style.message} style={msgTextAlign && { textAlign: msgTextAlign, width: '100%' }}>
            {msg}
          </p>
        </DvDialogCard>
      ),
      { label: title ?? msg },
    ),

  /** The text as it was typed; nothing when the dialog was left. */
  showInputDialog: (title: string, { value, emptyHint, ...field }: InputOptions = {}) => {
    let text = value ?? '';
    return showOverlay<string>(
      (close) => (
        <DvDialogCard
          title={title}
          buttons={[
            { text: DvIntl.currentResource.cancel, onTap: () => close() },
            {
              text: DvIntl.currentResource.confirm2,
              onTap: () => (text || !emptyHint ? close(text) : DvToast.showNormal(emptyHint)),
            },
          ]}
        >
          {/* oxlint-disable-next-line jsx-a11y/no-autofocus -- the field is all that the dialog is about */}
          <DvDialogField {...field} value={text} autoFocus clearable onChange={(typed) => (text = typed)} />
        </DvDialogCard>
      ),
      { label: title },
    );
  },

  /** Gives the chosen entry and its place among the rows shown at that time; nothing when the list is empty or was left. */
  showListDialog: async <T,>(list: T[], options: Omit<SearchListProps<T>, 'list'> = {}) =>
    list.length
      ? showOverlay<{ index: number; item: T }>((close) => (
          <div class={style.list}>
            <DvSearchListView list={list} {...options} onTap={(item, index) => close({ index, item })} />
          </div>
        ))
      : undefined,

  /** Blocks touches until the returned function is called. */
  showLoading: (msg = DvIntl.currentResource.loading_ing) => Loading.hold(0, msg),
};
