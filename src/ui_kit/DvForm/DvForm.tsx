import tipIcon from 'assets/images/common/ic_tishi.png';
import { Component, type ComponentChildren } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvImage } from '@/core_kit/DvImage';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { FilePreviewUtil } from '@/core_kit/FilePreviewUtil';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { whenIdle } from '@/core_kit/whenIdle';
import { DvCheckBox } from '../DvCheckBox/DvCheckBox';
import { DvDetailsItemView } from '../DvDetailsItemView/DvDetailsItemView';
import { DvDialog } from '../DvDialog/DvDialog';
import { DvImageBoxItemView } from '../DvImageBox/DvImageBoxItemView';
import { DvIntl } from '../DvIntl';
import { DvCaption } from '../DvItemRow/DvCaption';
import { DvItemRow } from '../DvItemRow/DvItemRow';
import { DvSelectableGridView } from '../DvSelectableGridView/DvSelectableGridView';
import { DvSelectItemView } from '../DvSelectItemView/DvSelectItemView';
import { DvSelectTag } from '../DvSelectTag/DvSelectTag';
import { DvStepNumberBar } from '../DvStepNumberBar/DvStepNumberBar';
import { DvSwitcherItemView } from '../DvSwitcherItemView/DvSwitcherItemView';
import { DvTextFiled } from '../DvTextFiled/DvTextFiled';
import { holds, type DvFormEntity, type EditRow, type RadioRow, type RangeRow, type SelectRow } from './DvFormEntity';
import { DvFormGroups } from './DvFormGroups';
import { DvFormLines } from './DvFormLines';
import { DvFormSection } from './DvFormSection';
import { faultOf } from './DvFormUtil';
import style from './DvForm.module.css';

export interface FormProps {
  /** Draws the form anew when a choice may have changed other rows. */
  page: DvPageController;
  rows: DvFormEntity[];
  /** The form only shows its values: a detail page. */
  readOnly?: boolean;
}
export interface RowProps<Row> {
  page: DvPageController;
  row: Row;
  readOnly: boolean;
  /** Sets what the user has changed. */
  onChange: (value: Row extends DvFormEntity ? Row['value'] : never) => void;
}

/** Where nothing can be changed, most rows are but a name and a text; undefined for those that are more. */
function textOf(row: DvFormEntity): string | null | undefined {
  const { yes, no, to } = DvIntl.currentResource;
  switch (row.type) {
    case 'edit':
      return row.value ? row.value + (row.unit ?? '') : null;
    case 'number':
      return row.value + (row.unit ?? '');
    case 'range':
      return row.value.includes('') ? null : row.value.join(` ${to} `) + (row.unit ?? '');
    case 'select':
      return row.value?.name ? row.value.name + (row.unit ?? '') : null;
    case 'radio':
      return row.options.find(({ id }) => id === row.value)?.name ?? null;
    case 'switcher':
      return row.value ? yes : no;
    default:
      return undefined;
  }
}

const Field = ({ row, tall, children }: { row: DvFormEntity; tall?: boolean; children: ComponentChildren }) => (
  <div class={`${style.field} ${tall ? style.tall : ''}`}>
    <DvCaption title={row.title} required={holds(row.required)} />
    {children}
  </div>
);

const Unit = ({ of }: { of: string | null | undefined }) => (of ? <span class={style.unit}>{of}</span> : null);

const Edit = ({ row, onChange }: { row: EditRow; onChange: (value: string) => void }) => {
  const { title, value, input, unit, multiline, maxLines = Infinity, clearable, maxLength, formatter, hint, onLeave } = row;
  const field = { value, clearable, maxLength, formatter, hint, type: input, label: title };
  return (
    <Field row={row} tall={multiline}>
      <DvTextFiled
        {...field}
        {...(multiline && { multiline, maxLines })}
        onChange={onChange}
        onDelayedChange={row.onDelayedChange}
        onFocusChange={(hasFocus) => void (hasFocus || onLeave?.())}
        class={style.input}
      />
      <Unit of={unit} />
    </Field>
  );
};

const Range = ({ row, onChange }: { row: RangeRow; onChange: (value: [string, string]) => void }) => {
  const { title, value, formatter, unit } = row;
  const [lower, upper] = value;
  const field = { type: 'decimal', formatter, class: style.bound } as const;
  return (
    <Field row={row}>
      <div class={style.end}>
        <DvTextFiled {...field} label={`${title} ≥`} value={lower} onChange={(typed) => onChange([typed, upper])} />
        {DvIntl.currentResource.to}
        <DvTextFiled {...field} label={`${title} ≤`} value={upper} onChange={(typed) => onChange([lower, typed])} />
      </div>
      <Unit of={unit} />
    </Field>
  );
};

const Radio = ({ row, onChange }: { row: RadioRow; onChange: (value: string | null) => void }) => {
  const { title, options, value, tiles } = row;
  const idOf = (name: string | null) => options.find((option) => option.name === name)?.id ?? null;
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
          class={style.tags}
        />
      )}
    </Field>
  );
};

/** All that a row shows; undefined for those that hold others, or that the page draws. */
function lookOf(row: DvFormEntity, readOnly: boolean) {
  if (['section', 'groups', 'lines', 'imageBox', 'own'].includes(row.type)) return undefined;
  const options = row.type === 'radio' ? JSON.stringify(row.options) : '';
  const own = Object.values({ ...row, element: null });
  return [...own, readOnly, holds(row.readOnly), holds(row.required), faultOf(row), textOf(row), options];
}

interface FormRowProps {
  page: DvPageController;
  row: DvFormEntity;
  readOnly: boolean;
}

class DvFormRow extends Component<FormRowProps> {
  private look = lookOf(this.props.row, this.props.readOnly);

  /** A choice draws the whole form, which may be long: rows that look the same are left as they are. */
  override shouldComponentUpdate({ row, readOnly }: FormRowProps) {
    const { look } = this;
    this.look = lookOf(row, readOnly);
    return !look || !this.look || look.length !== this.look.length || this.look.some((part, i) => part !== look[i]);
  }

  /** Typing draws its own row, unless others follow from it. */
  private readonly change = (value: unknown) => {
    const { row, page } = this.props;
    Object.assign(row, { value, touched: true });
    void row.onChange?.(value as never);
    if (row.type === 'edit' && !row.onChange) this.forceUpdate();
    else page.update();
  };

  private readonly choose = (row: SelectRow) =>
    this.props.page.once(async () => {
      const chosen = await row.choose?.(row);
      if (chosen) this.change(chosen);
    });

  private readonly tapButton = () => this.props.page.once(async () => this.props.row.button?.onTap());

  private draw(row: DvFormEntity, readOnly: boolean) {
    const { page } = this.props;
    const { title } = row;
    const all = { page, readOnly, onChange: this.change };
    const required = holds(row.required);
    const text = readOnly ? textOf(row) : undefined;
    if (text !== undefined) return <DvDetailsItemView title={title} value={text} />;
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
            form={DvForm}
            onToggle={() => {
              row.open = !row.open;
              this.forceUpdate();
            }}
          />
        );
      case 'groups':
        return <DvFormGroups {...all} row={row} form={DvForm} />;
      case 'lines':
        return <DvFormLines {...all} row={row} />;
      case 'detail': {
        const { value, red, onTap, picture } = row;
        return (
          <DvDetailsItemView title={title} value={value} red={red} onTap={onTap && (() => void onTap())}>
            {picture && (
              <DvImage
                imgKey={picture}
                class={style.picture}
                onTap={() => void FilePreviewUtil.previewSingleImg({ type: 'oss', imgKey: picture })}
              />
            )}
          </DvDetailsItemView>
        );
      }
      case 'imageBox': {
        const { value, maxCount, hideCount } = row;
        return <DvImageBoxItemView {...{ title, required, value, maxCount, hideCount, readOnly }} onChange={this.change} />;
      }
      case 'select': {
        const { value, unit, hint = DvIntl.currentResource.please_choose } = row;
        return <DvSelectItemView {...{ title, required, hint, unit }} value={value?.name} onTap={() => void this.choose(row)} />;
      }
      case 'switcher': {
        const { value, ticked } = row;
        if (!ticked) return <DvSwitcherItemView title={title} value={value} onChange={this.change} />;
        return (
          <DvItemRow role="checkbox" aria-checked={value} title={title} onTap={() => this.change(!value)}>
            <DvCheckBox value={value} />
          </DvItemRow>
        );
      }
      case 'number': {
        const { value, min, max, step, unit } = row;
        return (
          <Field row={row}>
            <div class={`${style.end} ${style.flat}`}>
              <DvStepNumberBar label={title} {...{ value, min, max, step }} onChange={this.change} />
            </div>
            <Unit of={unit} />
          </Field>
        );
      }
      case 'range':
        return <Range row={row} onChange={this.change} />;
      case 'radio':
        return <Radio row={row} onChange={this.change} />;
      default:
        return <Edit row={row} onChange={this.change} />;
    }
  }

  override render({ row, ...all }: FormRowProps) {
    const { tip, button, refused } = row;
    const readOnly = all.readOnly || holds(row.readOnly);
    const looks = [style.row, (tip || button) && style.shared, refused && faultOf(row) && style.refused];
    return (
      <div ref={(element) => void (row.element = element)} class={looks.filter(Boolean).join(' ')}>
        {this.draw(row, readOnly)}
        {tip && (
          <DvInkWell class={style.tip} aria-label={`${row.title} ?`} onTap={() => void DvDialog.showMsgDialog(tip)}>
            <DvIcon of={tipIcon} />
          </DvInkWell>
        )}
        {button && !all.readOnly && (
          <DvInkWell guarded class={style.button} onTap={() => void this.tapButton()}>
            {button.text}
          </DvInkWell>
        )}
      </div>
    );
  }
}

/** So many rows are drawn at once; the rest of a long form follows as the browser finds the time. */
const batch = 40;

/** The rows of a form. They are keyed by themselves: what arrives above a field takes neither its focus nor its text. */
export class DvForm extends Component<FormProps, { drawn: number }> {
  override state = { drawn: batch };
  private isWaiting = false;
  private gone = false;

  override componentDidMount() {
    this.goOn();
  }
  override componentDidUpdate() {
    this.goOn();
  }
  override componentWillUnmount() {
    this.gone = true;
  }

  private goOn() {
    if (this.isWaiting || this.state.drawn >= this.props.rows.length) return;
    this.isWaiting = true;
    whenIdle(() => {
      this.isWaiting = false;
      if (!this.gone) this.setState({ drawn: this.state.drawn + batch });
    });
  }

  override render({ page, rows, readOnly = false }: FormProps, { drawn }: { drawn: number }) {
    const shown = rows.slice(0, drawn).filter((row) => !holds(row.hidden) && !holds(row.absent));
    return (
      <>
        {shown.map((row) => (
          <DvFormRow key={row} row={row} page={page} readOnly={readOnly} />
        ))}
      </>
    );
  }
}
