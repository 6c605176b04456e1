import tipIcon from 'assets/images/common/ic_tishi.png';
import { Component, type ComponentChildren } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { DvDetailsItemView } from '../DvDetailsItemView/DvDetailsItemView';
import { DvDialog } from '../DvDialog/DvDialog';
import { DvImageBoxItemView } from '../DvImageBox/DvImageBoxItemView';
import { DvIntl } from '../DvIntl';
import { DvSelectItemView } from '../DvSelectItemView/DvSelectItemView';
import { DvSelectTag } from '../DvSelectTag/DvSelectTag';
import { DvSwitcherItemView } from '../DvSwitcherItemView/DvSwitcherItemView';
import { DvTextFiled } from '../DvTextFiled/DvTextFiled';
import { holds, type DvFormEntity, type SelectRow } from './DvFormEntity';
import { DvFormGroups } from './DvFormGroups';
import { DvFormLines } from './DvFormLines';
import style from './DvForm.module.css';

interface FormProps {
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

/** Where nothing can be changed, these are but a name and a text. */
const textKinds = ['edit', 'select', 'radio', 'switcher'];
function textOf(row: DvFormEntity) {
  const { yes, no } = DvIntl.currentResource;
  switch (row.type) {
    case 'edit':
      return row.value && row.value + (row.unit ?? '');
    case 'select':
      return row.value?.name;
    case 'radio':
      return row.options.find(({ id }) => id === row.value)?.name;
    case 'switcher':
      return row.value ? yes : no;
    default:
      return undefined;
  }
}

const Field = ({ row, children }: { row: DvFormEntity; children: ComponentChildren }) => (
  <div class={`${style.field} ${row.type === 'edit' && row.multiline ? style.tall : ''}`}>
    <span class={style.title}>
      {holds(row.required) && <i class={style.required}>*</i>}
      {row.title}
    </span>
    {children}
  </div>
);

class DvFormRow extends Component<{ page: DvPageController; row: DvFormEntity; readOnly: boolean }> {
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

  private draw(row: DvFormEntity, readOnly: boolean) {
    const { page } = this.props;
    const { title } = row;
    const all = { page, readOnly, onChange: this.change };
    if (readOnly && textKinds.includes(row.type)) return <DvDetailsItemView title={title} value={textOf(row)} />;
    switch (row.type) {
      case 'header':
        return <h2 class={style.header}>{title}</h2>;
      case 'empty':
        return <div class={style.gap} />;
      case 'own':
        return row.draw(readOnly);
      case 'imageBox':
        return (
          <DvImageBoxItemView
            title={title}
            required={holds(row.required)}
            value={row.value}
            maxCount={row.maxCount}
            hideCount={row.hideCount}
            readOnly={readOnly}
            onChange={this.change}
          />
        );
      case 'lines':
        return <DvFormLines {...all} row={row} />;
      case 'groups':
        return <DvFormGroups {...all} row={row} form={DvForm} />;
      case 'select':
        return (
          <DvSelectItemView
            title={title}
            required={holds(row.required)}
            value={row.value?.name}
            onTap={() => void this.choose(row)}
          />
        );
      case 'switcher':
        return <DvSwitcherItemView title={title} value={row.value} onChange={this.change} />;
      case 'radio': {
        const { options, value } = row;
        return (
          <Field row={row}>
            <DvSelectTag
              tags={options.map(({ name }) => name ?? '')}
              value={options.findIndex(({ id }) => id === value)}
              onChange={(place) => this.change(options[place]!.id)}
              class={style.tags}
            />
          </Field>
        );
      }
      default: {
        const { value, input, unit, multiline, clearable, maxLength, formatter, hint, onLeave } = row;
        const field = { value, multiline, clearable, maxLength, formatter, hint, type: input, label: title };
        return (
          <Field row={row}>
            <DvTextFiled
              {...field}
              onChange={this.change}
              onFocusChange={(hasFocus) => void (hasFocus || onLeave?.())}
              class={style.input}
            />
            {unit && <span class={style.unit}>{unit}</span>}
          </Field>
        );
      }
    }
  }

  override render({ row, ...all }: this['props']) {
    const { tip, button } = row;
    const readOnly = all.readOnly || holds(row.readOnly);
    return (
      <div ref={(element) => void (row.element = element)} class={`${style.row} ${tip || button ? style.shared : ''}`}>
        {this.draw(row, readOnly)}
        {tip && (
          <DvInkWell class={style.tip} aria-label={`${row.title} ?`} onTap={() => void DvDialog.showMsgDialog(tip)}>
            <DvIcon of={tipIcon} />
          </DvInkWell>
        )}
        {button && !all.readOnly && (
          <DvInkWell guarded class={style.button} onTap={() => void button.onTap()}>
            {button.text}
          </DvInkWell>
        )}
      </div>
    );
  }
}

/** The rows of a form. They are keyed by themselves: what arrives above a field takes neither its focus nor its text. */
export const DvForm = ({ page, rows, readOnly = false }: FormProps) => (
  <>{rows.map((row) => !holds(row.hidden) && <DvFormRow key={row} row={row} page={page} readOnly={readOnly} />)}</>
);
