import { Component, createRef } from 'preact';
import { S } from '@/resources/S';
import type { TextFormatter } from './TextInputFormatUtils';
import style from './DvTextFiled.module.css';

export interface TextFieldProps {
  value?: string | null;
  onChange?: (value: string) => void;
  /** The text, 500 ms after the last change. */
  onDelayedChange?: (value: string) => void;
  /** The keyboard's action key. */
  onSubmit?: (value: string) => void;
  onFocusChange?: (hasFocus: boolean) => void;
  hint?: string;
  /** What a reader announces; the hint unless given. */
  label?: string;
  name?: string;
  type?: 'text' | 'password' | 'tel' | 'decimal' | 'numeric' | 'search';
  autoFocus?: boolean;
  multiline?: boolean;
  /** It grows with its text, up to so many lines; several of them are as high as its class says unless this is given. */
  maxLines?: number;
  /** Draws a border, which shows where one types. */
  bordered?: boolean;
  maxLength?: number;
  formatter?: TextFormatter;
  /** Offers a button that empties the field, while it has the focus. */
  clearable?: boolean;
  disabled?: boolean;
  readOnly?: boolean;
  required?: boolean;
  class?: string;
}

/** A text input, with one line or several. */
export class DvTextFiled extends Component<TextFieldProps> {
  private readonly field = createRef<HTMLInputElement>();
  private composing = false;
  private timer?: ReturnType<typeof setTimeout>;

  override componentDidMount() {
    if (this.props.autoFocus) this.field.current!.focus();
  }

  override componentWillUnmount() {
    clearTimeout(this.timer);
    this.follow(false);
  }

  /** While one types, the on-screen keyboard comes and goes, and must not lie over the field. */
  private follow(hasFocus: boolean) {
    if (hasFocus) visualViewport!.addEventListener('resize', this.stayInSight);
    else visualViewport!.removeEventListener('resize', this.stayInSight);
  }
  /** Below a search stands what it finds. */
  private readonly stayInSight = () =>
    this.field.current?.scrollIntoView({ block: this.props.type === 'search' ? 'start' : 'nearest' });

  private changeFocus(hasFocus: boolean) {
    this.follow(hasFocus);
    this.props.onFocusChange?.(hasFocus);
  }

  /** Takes out what the formatter doesn't let through, and leaves the cursor where it was. */
  private readonly tidy = () => {
    const { formatter } = this.props;
    const field = this.field.current!;
    const text = formatter?.(field.value, field.selectionEnd!) ?? field.value;
    if (this.props.maxLines) field.parentElement!.dataset.text = text || field.placeholder;
    if (!formatter || text === field.value || this.composing) return text;
    const added = Math.max(0, text.length - field.value.length); // a zero before the point
    const caret = formatter(field.value.slice(0, field.selectionEnd!)).length + added;
    field.value = text;
    field.setSelectionRange(caret, caret);
    return text;
  };

  private readonly change = () => {
    this.props.onChange?.(this.tidy());
    clearTimeout(this.timer);
    if (this.props.onDelayedChange) this.timer = setTimeout(() => this.props.onDelayedChange?.(this.tidy()), 500);
  };

  private readonly clear = () => {
    this.field.current!.value = '';
    this.composing = false; // it has ended, though no event says so
    this.props.onChange?.('');
  };

  override render({ value, hint = S.loaded.please_input, type = 'text', multiline, ...props }: TextFieldProps) {
    const { maxLines, bordered } = props;
    const Tag = (multiline || maxLines ? 'textarea' : 'input') as 'input';
    const isSearch = type === 'search';
    return (
      <div
        class={`${style.field} ${maxLines ? style.growing : ''} ${bordered ? style.bordered : ''} ${props.class ?? ''}`}
        {...(maxLines && { 'data-text': value || hint, style: { '--lines': maxLines } })}
      >
        <Tag
          ref={this.field}
          // Putting another text in would end what an input method is composing.
          value={this.composing ? this.field.current!.value : value === null ? '' : value}
          {...(maxLines && { rows: 1 })}
          type={(type === 'password' ? type : 'text') as 'text'}
          inputMode={type === 'password' ? 'text' : type}
          enterKeyHint={isSearch ? 'search' : multiline ? 'enter' : 'done'}
          placeholder={hint || ' '}
          aria-label={props.label ?? hint}
          name={props.name}
          // Only the pages that sign in name it. Elsewhere it is somebody else's, and the browser would fill in the user's own.
          autoComplete={type === 'password' && !props.name ? 'new-password' : undefined}
          maxLength={props.maxLength}
          disabled={props.disabled}
          readOnly={props.readOnly}
          required={props.required}
          onInput={this.change}
          onCompositionStart={() => (this.composing = true)}
          onCompositionEnd={() => {
            this.composing = false;
            this.tidy();
          }}
          onKeyDown={(event) => {
            // The code is another one while an input method takes the key for itself.
            if (event.keyCode !== 13 || multiline) return;
            if (maxLines) event.preventDefault(); // a text that grows would get a line more
            props.onSubmit?.(event.currentTarget.value);
          }}
          onFocus={() => this.changeFocus(true)}
          onBlur={() => this.changeFocus(false)}
        />
        {props.clearable && (
          <button
            type="button"
            tabIndex={-1}
            class={style.clear}
            aria-label="×"
            onMouseDown={(event) => event.preventDefault()} // the input keeps the focus
            onClick={this.clear}
          />
        )}
      </div>
    );
  }
}
