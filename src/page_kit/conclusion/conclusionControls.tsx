/*
 * Draws the control through which a conclusion is chosen, typed or merely read, picked from a
 * table by the kind of the item. The controls hold no conclusion themselves: they show what stands
 * in the row and hand a new value to `Conclusions` by `choose`, `type` or `set`. Those that open a
 * dialog, a picker or the keyboard share one tappable field, which waits for `unlock` before it
 * asks. The craft control changes nothing and just calls `onOpen`.
 */
import down from 'assets/images/common/down.svg';
import next from 'assets/images/common/right.svg';
import { useState } from 'preact/hooks';
import { dateOf, toDay, toMinute } from '@/core_kit/dates';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import { DvBottomSheetManager } from '@/ui_kit/DvBottomSheet/DvBottomSheetManager';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { DvTextFiled } from '@/ui_kit/DvTextFiled/DvTextFiled';
import { decimal } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';
import { type CheckItem, isErrorValue, kindOf } from './conclusionRules';
import type { Conclusions } from './Conclusions';
import style from './conclusionControls.module.css';

/**
 * `row` and `conclusions` share one item type, so that a row can't be handed to conclusions that
 * deal with another kind of item.
 */
export interface ConclusionProps<Item extends CheckItem = CheckItem> {
  row: Item;
  conclusions: Conclusions<Item>;
  readOnly?: boolean;
  /** The options show, and can't be chosen yet. */
  disabled?: boolean;
  /** In place of what is to be checked, where the page has said that already. */
  title?: string;
  /** Opens the item, or the items of a group. */
  onOpen?: (item: Item) => void;
}

interface ChosenProps extends ConclusionProps {
  text?: string | null;
  color?: string | null;
  hint?: string;
  ask: () => unknown;
}

/**
 * Without a colour the inline style is empty, and the style sheet decides.
 */
const Value = ({ color, children }: { color?: string | null; children?: string | null }) => (
  <span class={style.value} style={{ color: color ?? '' }}>
    {children}
  </span>
);

/** A tap says what the value is to be, and nothing when the user changes his mind. */
function Chosen({ row, conclusions, readOnly, color, hint = S.loaded.please_choose, ask, ...rest }: ChosenProps) {
  // The name in the row stands in only where `text` is undefined. Null or an empty string is kept,
  // and brings up the hint below.
  const { text = row.conclusionName } = rest;
  if (readOnly) return <Value color={color}>{text}</Value>;
  return (
    <DvInkWell class={style.chosen} onTap={async () => (await conclusions.unlock(row)) && ask()}>
      {text ? <Value color={color}>{text}</Value> : <span class={style.hint}>{hint}</span>}
      <DvIcon src={down} class={style.icon} />
    </DvInkWell>
  );
}

function Choice(props: ConclusionProps) {
  const { row, conclusions } = props;
  const options = row.options ?? [];
  // Undefined when the options no longer hold what was chosen. The name from the row still shows
  // then, but without a colour.
  const current = options.find(({ conclusionId }) => conclusionId === row.conclusionId);
  const ask = async () => {
    const chosen = await DvDialog.showListDialog(options, { nameConvert: ({ conclusionName }) => conclusionName ?? '' });
    if (chosen) void conclusions.choose(row, chosen.item);
  };
  return <Chosen {...props} color={current && conclusions.colorOf(row, current)} ask={ask} />;
}

function Buttons(props: ConclusionProps) {
  const { row, conclusions, readOnly, disabled } = props;
  const options = row.options ?? [];
  const isCurrent = ({ conclusionId }: (typeof options)[number]) => conclusionId === row.conclusionId;
  if (readOnly) {
    const current = options.find(isCurrent);
    // The plant may offer other conclusions by now.
    const text = current?.conclusionName ?? row.conclusionName;
    return <Value color={current && conclusions.colorOf(row, current)}>{text}</Value>;
  }
  // While disabled, the options and the current choice stay visible. No `unlock` is awaited here,
  // unlike in the tappable field: a tap goes straight to `choose`.
  return (
    <div role="radiogroup" aria-label={titleOf(props)} aria-disabled={disabled} class={style.buttons}>
      {options.map((option) => (
        <DvInkWell
          key={option.conclusionId}
          role="radio"
          aria-checked={isCurrent(option)}
          disabled={disabled}
          class={style.button}
          style={{ '--chosen': conclusions.colorOf(row, option) }}
          onTap={() => void conclusions.choose(row, option)}
        >
          <span>{option.conclusionName}</span>
        </DvInkWell>
      ))}
    </div>
  );
}

const numbers = decimal(9, 4, { signed: true });

/** Where something has to be asked first, a button stands in place of the field: a tap on it asks, and then opens the keyboard. */
function Typed(props: ConclusionProps & { isNumber?: boolean }) {
  const { row, conclusions, readOnly, isNumber } = props;
  // Becomes true once a tap has been let through. It is also the key of the field: unlocking may
  // already have drawn the field without focus, and the changed key mounts it anew, since
  // `autoFocus` works only on mounting.
  const [wasOpened, setOpened] = useState(false);
  // True only for numbers beyond a limit: with an upper limit of '10', '10.5' turns red and '10'
  // does not.
  const isWrong = isErrorValue(row);
  if (readOnly || !conclusions.isOpen(row)) {
    // '5' with the unit 'mm' reads '5 mm'; without a unit no space is left behind. An empty value
    // stays empty even if there is a unit, so that the hint can show.
    const text = row.conclusionName && [row.conclusionName, row.conclusionUnit].filter(Boolean).join(' ');
    const color = isWrong ? '#ec403b' : null;
    return <Chosen {...props} text={text} color={color} hint={S.loaded.please_input} ask={() => setOpened(true)} />;
  }
  return (
    <div class={style.typed}>
      <DvTextFiled
        key={wasOpened}
        value={row.conclusionName}
        label={titleOf(props)}
        type={isNumber ? 'decimal' : 'text'}
        formatter={isNumber ? numbers : undefined}
        // oxlint-disable-next-line jsx-a11y/no-autofocus -- the user has tapped the button in its place
        autoFocus={wasOpened}
        onChange={(text) => conclusions.type(row, text)}
        class={`${style.field} ${isWrong ? style.wrong : ''}`}
      />
      {row.conclusionUnit && <span class={style.unit}>{row.conclusionUnit}</span>}
    </div>
  );
}

function Day(props: ConclusionProps) {
  const { row, conclusions } = props;
  const withTime = kindOf(row) === 'time';
  const ask = async () => {
    const { public_choose_hint, date, time_label } = S.loaded;
    // The picker starts from `conclusionId`, not from the name that is shown.
    const value = dateOf(row.conclusionId);
    const chosen = withTime
      ? await DvBottomSheetManager.showDateTimePicker({ title: public_choose_hint(time_label), value })
      : await DvBottomSheetManager.showDatePicker({ title: public_choose_hint(date), value });
    // Leaving the picker without a choice keeps the old value. The kind decides whether the time
    // of day is written too.
    if (chosen) conclusions.set(row, (withTime ? toMinute : toDay)(chosen));
  };
  return <Chosen {...props} ask={ask} />;
}

/** The process parameters of a machine stand on a page of their own. */
const Craft = ({ row, readOnly, onOpen }: ConclusionProps) => (
  <DvInkWell class={style.chosen} onTap={onOpen && (() => onOpen(row))}>
    <span class={row.conclusionId ? '' : style.hint}>{row.conclusionId && !readOnly ? S.loaded.edit : S.loaded.see}</span>
    <DvIcon src={next} class={style.icon} />
  </DvInkWell>
);

/**
 * An empty `customName` gives way to `checkContent`, but an empty `title` is kept, since `??`
 * passes over only null and undefined.
 */
export const titleOf = ({ title, row }: ConclusionProps) =>
  title ?? (('customName' in row && row.customName) || row.checkContent || '');

/** Where a conclusion is chosen or typed, by its kind. */
export const conclusionControls = {
  choice: Choice,
  buttons: Buttons,
  number: (props: ConclusionProps) => <Typed {...props} isNumber />,
  text: Typed,
  // It can be typed in as plain text unless the page's rules set `hasFixed`; then it is read-only
  // whatever the page passes.
  fixed: (props: ConclusionProps) => <Typed {...props} readOnly={props.readOnly || props.conclusions.rules.hasFixed} />,
  day: Day,
  time: Day,
  craft: Craft,
};
