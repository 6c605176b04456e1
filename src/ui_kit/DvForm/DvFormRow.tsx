/*
 * Draws one form row according to its type and takes in the changes its control reports. A new
 * value is written into the row object itself, then the row's own onChange runs, then either the
 * page or this row alone is drawn. As rows are changed in place, comparing old and new props would
 * show nothing, so the component keeps a snapshot of what it last drew and compares against that.
 * Sections and groups draw their inner rows through the form component that is passed down.
 */
import tipIcon from 'assets/images/common/info.svg';
import { Component, type ComponentType } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvImage } from '@/core_kit/DvImage';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { FilePreviewUtil } from '@/core_kit/FilePreviewUtil';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { withUnit } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { DvCheckBox } from '../DvCheckBox/DvCheckBox';
import { DvDetailsItemView } from '../DvDetailsItemView/DvDetailsItemView';
import { DvDialog } from '../DvDialog/DvDialog';
import { DvCaption } from '../DvItemRow/DvCaption';
import { DvItemRow } from '../DvItemRow/DvItemRow';
import { DvSelectItemView } from '../DvSelectItemView/DvSelectItemView';
import { DvSwitcherItemView } from '../DvSwitcherItemView/DvSwitcherItemView';
import type { FormProps } from './DvForm';
import { holds, type Choice, type DvFormEntity, type SelectRow } from './DvFormEntity';
import { Count, Edit, Radio, Range, TextTag } from './DvFormFields';
import { DvFormGroups } from './DvFormGroups';
import { DvFormLines } from './DvFormLines';
import { Pictures } from './DvFormPictures';
import { DvFormSection } from './DvFormSection';
import { faultOf } from './DvFormUtil';
import style from './DvForm.module.css';

/**
 * Counted in characters of the name: 150 still show in full, 151 are cut to 150 and an ellipsis.
 * Only the display is cut; the row keeps the whole name.
 */
const longest = 150;

/** Where hundreds of machines are chosen, the rows below them stay within reach. */
const inShort = (names: string | null | undefined) => (names && names.length > longest ? `${names.slice(0, longest)}…` : names);

/** Where nothing can be changed, most rows are but a name and a text; undefined for those that are more. */
function textOf(row: DvFormEntity): string | null | undefined {
  // The two empty answers differ: null is a plain row with nothing to show, undefined a row that
  // needs its own control. The callers test for undefined, so a missing value has to be null.
  const { yes, no, to } = S.loaded;
  switch (row.type) {
    case 'edit':
      return row.value ? withUnit(row.value, row.unit) : null;
    case 'number':
      // The number isn't tested for being truthy, unlike the text above, so 0 still shows.
      return withUnit(row.value, row.unit);
    case 'range':
      // A range with either end open shows as nothing, not as half a range.
      return row.value.includes('') ? null : withUnit(row.value.join(` ${to} `), row.unit);
    case 'select':
      return row.value?.name ? withUnit(row.value.name, row.unit) : null;
    case 'radio':
      return row.options.find(({ id }) => id === row.value)?.name ?? null;
    case 'switcher':
      return row.value ? yes : no;
    default:
      return undefined;
  }
}

/** All that a row shows; undefined for those that hold others, or that the page draws. */
function lookOf(row: DvFormEntity, readOnly: boolean) {
  // What these rows show lies in nested objects or outside the row, where a shallow comparison
  // would miss a change. Without a look they are drawn each time.
  if (['section', 'groups', 'lines', 'imageBox', 'own'].includes(row.type)) return undefined;
  // As text, options that were changed inside the same array are noticed too; their reference
  // alone would look the same.
  const options = row.type === 'radio' ? JSON.stringify(row.options) : '';
  // The element is blanked because drawing itself sets it, which would make the row seem changed.
  const own = Object.values({ ...row, element: null });
  // What the conditions come to is compared besides the fields themselves, so a row is drawn again
  // when an answer changes though the field does not. The fault matters only once the row has been
  // refused, as only then is it marked.
  const state = [readOnly, holds(row.readOnly), holds(row.required), row.refused && faultOf(row)];
  return [...own, ...state, textOf(row), options];
}

/** Whether this is what the row says already. The record of a choice may know more by now, and still stands for the same thing. */
function isSame(row: DvFormEntity, value: unknown) {
  // Only radio and select rows can report the same value again; for all other types each report
  // counts as a change.
  if (row.type === 'radio') return value === row.value;
  if (row.type !== 'select' || !row.value) return false;
  const { id, name } = value as Choice;
  // Other fields of the record are ignored here, but change still stores the new record.
  return id === row.value.id && name === row.value.name;
}

interface Props {
  page: DvPageController;
  row: DvFormEntity;
  /**
   * Whether the form as a whole is read-only. A row's own readOnly is added in render.
   */
  readOnly: boolean;
  /** Draws the rows that this one holds. */
  form: ComponentType<FormProps>;
}

/** One row of any kind. */
export class DvFormRow extends Component<Props> {
  private look = lookOf(this.props.row, this.props.readOnly);

  /** A choice draws the whole form, which may be long: rows that look the same are left as they are. */
  override shouldComponentUpdate({ row, readOnly }: Props) {
    const { look } = this;
    this.look = lookOf(row, readOnly);
    // The lengths are compared too, because a field first set later, such as touched, adds a part
    // to the look.
    return !look || !this.look || look.length !== this.look.length || this.look.some((part, i) => part !== look[i]);
  }

  /** Typing draws its own row, unless others follow from it. */
  private readonly change = (value: unknown) => {
    const { row, page, readOnly } = this.props;
    // This has to be settled before the value is written below, or the row would be compared with
    // itself.
    const isAnother = !isSame(row, value);
    const isNew = isAnother || row.isUnsettled?.();
    if (isAnother && row.type !== 'groups') page.hasEdits = true; // their own rows say so
    // The value is on the row before onChange runs, so the handler can read the row as it now
    // stands.
    Object.assign(row, { value, touched: true });
    // An unsettled row runs its handler even when the same thing is chosen again.
    if (isNew) void row.onChange?.(value as never);
    if (row.type !== 'edit' || row.onChange) return page.update();
    // forceUpdate passes shouldComponentUpdate by, so the look is brought up to date here.
    // Otherwise the next drawing of the page would find this row different and draw it once more.
    this.look = lookOf(row, readOnly);
    this.forceUpdate();
  };

  private readonly choose = (row: SelectRow) =>
    this.props.page.once(async () => {
      const chosen = await row.choose?.(row);
      // Coming back without a choice leaves the value and the touched mark alone.
      if (chosen) this.change(chosen);
    });

  /** What a button fills in, such as a scanned code, counts like what is typed. */
  private readonly press = (onTap: () => unknown) =>
    this.props.page.once(async () => {
      // Both are read before the wait, so the value before and after is compared on the same row
      // even if the props change meanwhile.
      const { row, page } = this.props;
      const before = row.value;
      await onTap();
      // The values are compared by reference: a handler that changes an array in place doesn't
      // count, one that puts in a new array does, provided the row is marked touched.
      if (row.touched && row.value !== before) page.hasEdits = true;
    });

  private draw(row: DvFormEntity, readOnly: boolean) {
    const { page, form } = this.props;
    const { title } = row;
    const all = { page, readOnly, onChange: this.change };
    const required = holds(row.required);
    const text = readOnly ? textOf(row) : undefined;
    // A null text still takes this way and shows the title without a value; undefined goes on to
    // the row's own control.
    if (text !== undefined) {
      return (
        <DvDetailsItemView title={title} value={text} red={'red' in row && row.red}>
          {row.type === 'edit' && <TextTag row={row} />}
        </DvDetailsItemView>
      );
    }
    switch (row.type) {
      case 'header':
        return (
          <h2 class={style.header}>
            <DvCaption wide title={title} required={required} />
          </h2>
        );
      case 'empty':
        return <div class={style.gap} />;
      case 'own':
        return row.draw(readOnly);
      case 'section':
        return (
          <DvFormSection
            {...all}
            row={row}
            form={form}
            onToggle={() => {
              // The open state lives on the row and not in this component, so the search for
              // faults can open a section as well. Folding changes no value, so drawing this row
              // is enough.
              row.open = !row.open;
              this.forceUpdate();
            }}
          />
        );
      case 'groups':
        return <DvFormGroups {...all} row={row} form={form} />;
      case 'lines':
        return <DvFormLines {...all} row={row} />;
      case 'detail': {
        const { value, red, onTap, picture } = row;
        return (
          <DvDetailsItemView title={title} value={value} red={red} onTap={onTap && (() => void onTap())}>
            {picture && (
              <DvImage
                imgKey={picture}
                alt={S.loaded.picture}
                class={style.picture}
                onTap={() => void FilePreviewUtil.previewSingleImg({ type: 'oss', imgKey: picture })}
              />
            )}
          </DvDetailsItemView>
        );
      }
      case 'imageBox':
        return <Pictures row={row} readOnly={readOnly} onChange={this.change} />;
      // This case and the ones after it take no readOnly: textOf answers for all of these types,
      // so their read-only form has already been returned above.
      case 'select': {
        const { value, unit, hint = S.loaded.please_choose } = row;
        return (
          <DvSelectItemView
            {...{ title, required, hint, unit }}
            value={inShort(value?.name)}
            onTap={() => void this.choose(row)}
          />
        );
      }
      case 'switcher': {
        const { value, ticked } = row;
        if (!ticked) return <DvSwitcherItemView title={title} value={value} onChange={this.change} />;
        // A tap on the row brings no value with it, so the opposite of the present one is passed.
        return (
          <DvItemRow role="checkbox" aria-checked={value} title={title} onTap={() => this.change(!value)}>
            <DvCheckBox value={value} />
          </DvItemRow>
        );
      }
      case 'number':
        return <Count row={row} onChange={this.change} />;
      case 'range':
        return <Range row={row} onChange={this.change} />;
      case 'radio':
        return <Radio row={row} onChange={this.change} />;
      default:
        return <Edit row={row} onChange={this.change} />;
    }
  }

  override render({ row, ...all }: Props) {
    const { tip, buttons = [], refused } = row;
    // Two levels are kept apart: all.readOnly belongs to the whole form, readOnly also counts the
    // row's own state. The locked look is only for a row that is fixed within a form that can be
    // edited.
    const readOnly = all.readOnly || holds(row.readOnly);
    const looks = [
      style.row,
      row.type === 'header' && style.headed,
      (Boolean(tip) || buttons.length > 0) && style.shared,
      !all.readOnly && readOnly && textOf(row) !== undefined && style.locked,
      !all.readOnly && refused && faultOf(row) && style.refused,
    ];
    // The element is stored on the row for scrolling to a fault. The buttons depend on the form's
    // readOnly alone, so a row locked by itself keeps them and can still be filled in by one.
    return (
      <div ref={(element) => void (row.element = element)} class={looks.filter(Boolean).join(' ')}>
        {this.draw(row, readOnly)}
        {tip && (
          <DvInkWell
            class={style.tip}
            aria-label={`${row.title} ?`}
            onTap={() => void DvDialog.showMsgDialog(tip, { title: row.title })}
          >
            <DvIcon src={tipIcon} />
          </DvInkWell>
        )}
        {!all.readOnly &&
          buttons.map(({ text, icon, onTap }) => (
            <DvInkWell guarded key={text} aria-label={text} class={style.button} onTap={() => void this.press(onTap)}>
              {icon ? <DvIcon src={icon} /> : text}
            </DvInkWell>
          ))}
      </div>
    );
  }
}
