/*
 * Draws the input rows of a form: typed text, a range of two bounds, a stepped number and a choice
 * among visible options. Each control reads its value from the row and hands the new one to
 * onChange; nothing here writes to the row, so the caller has to store the value. They share one
 * frame, which puts the caption before the control and marks a required row.
 */
import type { ComponentChildren } from 'preact';
import { S } from '@/resources/S';
import { DvCaption } from '../DvItemRow/DvCaption';
import { DvSelectableGridView } from '../DvSelectableGridView/DvSelectableGridView';
import { DvSelectTag } from '../DvSelectTag/DvSelectTag';
import { DvStepNumberBar } from '../DvStepNumberBar/DvStepNumberBar';
import { DvTagView } from '../DvTagView/DvTagView';
import { DvTextFiled } from '../DvTextFiled/DvTextFiled';
import { TextInputFormatUtils } from '../DvTextFiled/TextInputFormatUtils';
import { holds, type DvFormEntity, type EditRow, type NumberRow, type RadioRow, type RangeRow } from './DvFormEntity';
import style from './DvForm.module.css';

interface Props<Row extends DvFormEntity> {
  row: Row;
  onChange: (value: Row['value']) => void;
}

interface FieldProps {
  row: DvFormEntity;
  tall?: boolean;
  /** A tap anywhere on it begins to type. */
  isText?: boolean;
  children: ComponentChildren;
}
function Field({ row, tall, isText, children }: FieldProps) {
  // A label passes a tap on its caption or empty space to the input inside it. Rows with several
  // controls stay a div, since a label would send such a tap to the first of them.
  const Tag = isText ? 'label' : 'div';
  return (
    <Tag class={`${style.field} ${tall ? style.tall : ''}`}>
      <DvCaption title={row.title} required={holds(row.required)} />
      {children}
    </Tag>
  );
}

/** What an edit row says of its text, if anything. */
export const TextTag = ({ row }: { row: EditRow }) => {
  const text = row.tag?.();
  return text ? <DvTagView text={text} color="var(--active)" /> : null;
};

const Unit = ({ text }: { text: string | null | undefined }) => (text ? <span class={style.unit}>{text}</span> : null);

/** A text to type. Plants give names of forty letters, which differ at their ends: all of it shows. */
export const Edit = ({ row, onChange }: Props<EditRow>) => {
  const { title, value, input, unit, multiline, maxLines = Infinity, clearable, maxLength, hint, red, onLeave } = row;
  // A row's own formatter wins. Without one, only text that isn't multiline goes through oneLine.
  const formatter = row.formatter ?? (multiline ? undefined : TextInputFormatUtils.oneLine);
  const field = { value, clearable, maxLength, formatter, hint, type: input, label: title, multiline };
  // The hasFocus test cuts the expression short on entering, so onLeave runs on the way out and
  // not on the way in.
  return (
    <Field isText row={row} tall={multiline}>
      <TextTag row={row} />
      <DvTextFiled
        {...field}
        maxLines={input ? undefined : maxLines} // a number or a password stays on its line
        onChange={onChange}
        onDelayedChange={row.onDelayedChange}
        onFocusChange={(hasFocus) => void (hasFocus || onLeave?.())}
        onSubmit={() => (document.activeElement as HTMLElement | null)?.blur()} // the keyboard would go, and the focus stay
        class={`${style.input} ${red ? style.red : ''}`}
      />
      <Unit text={unit} />
    </Field>
  );
};

export const Range = ({ row, onChange }: Props<RangeRow>) => {
  const { title, value, formatter, unit } = row;
  // The value is a pair of texts. Each field replaces its own end and passes the other on: with
  // ['5', ''], typing 9 above gives ['5', '9']. The order isn't checked while typing, because 10
  // begins as 1, which would be refused above a lower bound of 5; faultOf compares the two later.
  const [lower, upper] = value;
  // Without as const the type would widen from 'decimal' to any string.
  const field = { type: 'decimal', formatter, class: style.bound } as const;
  return (
    <Field row={row}>
      <div class={style.end}>
        <DvTextFiled {...field} label={`${title} ≥`} value={lower} onChange={(typed) => onChange([typed, upper])} />
        {S.loaded.to}
        <DvTextFiled {...field} label={`${title} ≤`} value={upper} onChange={(typed) => onChange([lower, typed])} />
      </div>
      <Unit text={unit} />
    </Field>
  );
};

export const Count = ({ row, onChange }: Props<NumberRow>) => {
  // The limits go to the bar as they are; this component doesn't clamp the value itself.
  const { title, value, min, max, step, unit } = row;
  return (
    <Field row={row}>
      <div class={`${style.end} ${style.flat}`}>
        <DvStepNumberBar label={title} {...{ value, min, max, step }} onChange={onChange} />
      </div>
      <Unit text={unit} />
    </Field>
  );
};

/** Options, all of which show. */
export const Radio = ({ row, onChange }: Props<RadioRow>) => {
  const { title, options, value, tiles, hint, red } = row;
  // The grid of tiles works with names while the row keeps ids, so the chosen name is turned back
  // into an id here. The first option of that name wins, so names in tiles have to differ. A name
  // that matches nothing gives null.
  const idOf = (name: string | null) => options.find((option) => option.name === name)?.id ?? null;
  // The hint stands in for the control only when there is nothing to choose from. Without a hint,
  // an empty control is drawn.
  if (!options.length && hint) {
    return (
      <Field row={row}>
        <span class={style.hint}>{hint}</span>
      </Field>
    );
  }
  // Tags work by place instead of by name: findIndex gives -1 while no option matches the value,
  // and the tapped place leads straight to the id, so equal names do no harm there.
  return (
    <Field row={row}>
      {tiles ? (
        <div class={style.tiles}>
          <DvSelectableGridView
            label={title}
            options={options.map(({ name, disabled }) => ({ title: name ?? '', disabled }))}
            value={options.find(({ id }) => id === value)?.name ?? null}
            onChange={(name) => onChange(idOf(name))}
          />
        </div>
      ) : (
        <DvSelectTag
          tags={options.map(({ name }) => name ?? '')}
          value={options.findIndex(({ id }) => id === value)}
          onChange={(place) => onChange(options[place]!.id)}
          class={`${style.tags} ${red ? style.bad : ''}`}
        />
      )}
    </Field>
  );
};
