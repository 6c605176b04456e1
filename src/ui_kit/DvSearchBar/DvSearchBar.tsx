import type { ComponentChildren } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import { DvTextFiled, type TextFieldProps } from '../DvTextFiled/DvTextFiled';
import style from './DvSearchBar.module.css';

interface Props extends Pick<TextFieldProps, 'value' | 'onChange' | 'onDelayedChange' | 'hint' | 'autoFocus' | 'class'> {
  /** The keyboard's search key; and an empty text as soon as the field is emptied, so that nothing is searched for that no longer shows. */
  onSubmit?: (value: string) => void;
  /** After the cancel button has emptied the bar. `onChange` is told first; a delayed change is not reported. */
  onCancel?: () => void;
  /** Makes the bar one button, which opens a search page for instance. */
  onTap?: () => void;
  /** When the cancel button shows. */
  cancel?: 'focused' | 'always' | 'never';
  /** At the right end. */
  children?: ComponentChildren;
}

export const DvSearchBar = ({
  hint = S.loaded.search,
  cancel = 'focused',
  children,
  onTap,
  onCancel,
  class: own = '',
  ...field
}: Props) => {
  const type = (text: string) => {
    field.onChange?.(text);
    if (!text) field.onSubmit?.('');
  };
  const cancelSearch = (button: HTMLElement) => {
    const input = button.parentElement!.querySelector('input')!;
    input.blur();
    input.value = ''; // not every page is drawn when nothing was searched for
    field.onChange?.('');
    onCancel?.();
  };
  return (
    <div role="search" class={`${style.bar} ${own}`}>
      {onTap ? (
        <DvInkWell class={`${style.box} ${field.value ? '' : style.hint}`} onTap={onTap}>
          <span class={style.text}>{field.value || hint}</span>
        </DvInkWell>
      ) : (
        <div class={style.typed}>
          {/* oxlint-disable-next-line jsx-a11y/label-has-associated-control -- it holds the field: a tap on the magnifier begins to type */}
          <label class={style.box}>
            <DvTextFiled {...field} type="search" clearable hint={hint} class={style.field} onChange={type} />
          </label>
          {cancel !== 'never' && (
            <DvInkWell
              class={`${style.cancel} ${cancel === 'always' ? style.always : ''}`}
              onTap={({ currentTarget }) => cancelSearch(currentTarget)}
            >
              {S.loaded.cancel}
            </DvInkWell>
          )}
        </div>
      )}
      {children}
    </div>
  );
};
