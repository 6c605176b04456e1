import type { ComponentChild } from 'preact';
import { DvToast } from '@/core_kit/DvToast';
import { Loading } from '@/core_kit/overlay/Loading';
import { showOverlay } from '@/core_kit/overlay/overlay';
import { S } from '@/resources/S';
import { DvSearchListView, type SearchListProps } from '../DvSearchListView/DvSearchListView';
import type { TextFieldProps } from '../DvTextFiled/DvTextFiled';
import { openLater } from '../openLater';
import type { ChooseOptions, ReasonOptions } from './DvChooseDialog';
import { DvDialogCard } from './DvDialogCard';
import { DvDialogField } from './DvDialogField';
import style from './DvDialog.module.css';

/** What a dialog without a title goes by. */
const labelOf = (msg: ComponentChild) => (typeof msg === 'string' ? msg : undefined);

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

interface InputOptions<Answer = string> extends Pick<
  TextFieldProps,
  'label' | 'hint' | 'maxLength' | 'multiline' | 'type' | 'formatter'
> {
  /** What the field begins with. */
  value?: string | null;
  /** Said of an empty text, which then is no answer; unless given, a text may be empty. */
  emptyHint?: string;
  /** The keyboard's action key does what the last button does. */
  submits?: boolean;
  /** Takes the answer. The dialog stays, with what was typed, until this holds true. */
  accept?: (answer: Answer) => Promise<boolean>;
}

interface Decision {
  /** The place of the button that was tapped. */
  button: number;
  text: string;
}
interface DecisionOptions extends InputOptions<Decision> {
  /** Adds a first button that leaves the dialog. */
  leaveText?: string;
}

/** Asks or tells the user something. A tap beside a dialog and the back key leave it without an answer. */
export const DvDialog = {
  /** True for the right button, false for the left one, nothing when the dialog was left. */
  showConfirmDialog: (
    msg: ComponentChild,
    { leftBtnText = S.loaded.cancel, ...options }: ConfirmOptions = {},
  ): Promise<boolean | undefined> =>
    DvDialog.showCustomDialog(<p class={style.message}>{msg}</p>, { ...options, leftBtnText, label: labelOf(msg) }),

  /** The same where "Cancel" would mislead: something is done after a "no", too, or the question is whether to cancel something. */
  showWhetherDialog: (msg: ComponentChild, options?: ConfirmOptions) =>
    DvDialog.showConfirmDialog(msg, { leftBtnText: S.loaded.no, rightBtnText: S.loaded.yes, ...options }),

  /** True when the button closed it, nothing when the dialog was left. */
  showMsgDialog: (
    msg: ComponentChild,
    { title, btnText = S.loaded.me_is_know, msgTextAlign }: MsgOptions = {},
  ): Promise<boolean | undefined> =>
    DvDialog.showCustomDialog(
      <p class={style.message} style={msgTextAlign && { textAlign: msgTextAlign, width: '100%' }}>
        {msg}
      </p>,
      { title, label: labelOf(msg), rightBtnText: btnText },
    ),

  /** The same with any content. The left button shows where it has a text; `label` names a dialog without a title. */
  showCustomDialog: (content: ComponentChild, options: ConfirmOptions & { label?: string } = {}) => {
    const { title, label, leftBtnText, rightBtnText = S.loaded.confirm2, barrierDismissible } = options;
    return showOverlay<boolean>(
      (close) => (
        <DvDialogCard
          title={title}
          buttons={[
            ...(leftBtnText ? [{ text: leftBtnText, onTap: () => close(false) }] : []),
            { text: rightBtnText, onTap: () => close(true) },
          ]}
        >
          {content}
        </DvDialogCard>
      ),
      { label: title ?? label, dismissible: barrierDismissible },
    );
  },

  /** The text as it was typed; nothing when the dialog was left. */
  async showInputDialog(title: string, { accept, ...options }: InputOptions = {}) {
    const { cancel, confirm2 } = S.loaded;
    const decision = await DvDialog.showDecisionDialog(title, [confirm2], {
      leaveText: cancel,
      submits: true,
      ...options,
      accept: accept && (({ text }) => accept(text)),
    });
    return decision?.text;
  },

  /** Several ways to go on, and a text to each; nothing when the dialog was left. Only the last button insists on a text. */
  showDecisionDialog: (
    title: string,
    buttons: string[],
    { value, emptyHint, submits, leaveText, accept, ...field }: DecisionOptions = {},
  ) => {
    let text = value ?? '';
    const last = buttons.length - 1;
    return showOverlay<Decision>(
      (close) => {
        const decide = (button: number) => {
          const isMissing = !text && emptyHint !== undefined && button === last;
          if (isMissing) DvToast.showNormal(emptyHint);
          else close({ button, text });
        };
        return (
          <DvDialogCard
            title={title}
            buttons={[
              ...(leaveText ? [{ text: leaveText, onTap: () => close() }] : []),
              ...buttons.map((name, button) => ({ text: name, onTap: () => decide(button) })),
            ]}
          >
            <DvDialogField
              {...field}
              value={text}
              // oxlint-disable-next-line jsx-a11y/no-autofocus -- the field is all that the dialog is about
              autoFocus
              clearable
              onChange={(typed) => (text = typed)}
              onSubmit={submits ? () => decide(last) : undefined}
            />
          </DvDialogCard>
        );
      },
      { label: title, accept },
    );
  },

  /** A whole number from 1 to 9999; nothing when the dialog was left. It stays until `accept`, if given, has taken the number. */
  showStepNumberDialog: (title: string, value: number, accept?: (number: number) => Promise<boolean>) =>
    openLater(
      () => import('./DvStepNumberDialog'),
      (dialog) => dialog.showStepNumberDialog(title, value, accept),
    ),

  /** Gives the chosen entry and its place among the rows shown at that time; nothing when the list is empty or was left. */
  showListDialog: async <T,>(list: T[], options: Omit<SearchListProps<T>, 'list'> = {}) =>
    list.length
      ? showOverlay<{ index: number; item: T }>((close) => (
          <div class={style.list}>
            <DvSearchListView list={list} {...options} onTap={(item, index) => close({ index, item })} />
          </div>
        ))
      : undefined,

  /** One of some short texts, which stand as tiles; nothing when the dialog was left. */
  showReasonDialog: <T,>(title: string, list: T[], options?: ReasonOptions<T>) =>
    openLater(
      () => import('./DvChooseDialog'),
      (dialog) => dialog.showReasonDialog(title, list, options),
    ),

  /** Any number of them, in the order of the list; nothing when the dialog was left. */
  showChooseDialog: <T,>(title: string, list: T[], options?: ChooseOptions<T>) =>
    openLater(
      () => import('./DvChooseDialog'),
      (dialog) => dialog.showChooseDialog(title, list, options),
    ),

  /** Blocks touches until the returned function is called. */
  showLoading: (msg = S.loaded.loading_ing) => Loading.hold(0, msg),
};
