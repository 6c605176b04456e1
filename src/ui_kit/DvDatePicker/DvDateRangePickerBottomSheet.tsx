import { Component } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvToast } from '@/core_kit/DvToast';
import { showModalDvBottomSheet } from '../DvBottomSheet/DvBottomSheet';
import { DvIntl } from '../DvIntl';
import { dateText, dateWithin, DvDateWidget, type DateWheels } from './DvDateWidget';
import style from './DvDatePicker.module.css';

export interface DateRange {
  start: Date;
  end: Date;
}

export interface DateRangeOptions extends DateRange, DateWheels {
  title?: string;
  /** A line below the two ends. */
  hint?: string;
  /** The end whose wheels show first; the start unless given. */
  edited?: keyof DateRange;
  /** Says whether a confirmed period will do; if not, the sheet stays. */
  accept?: (range: DateRange) => boolean;
}

class DvDateRangePickerBottomSheet extends Component<
  DateRangeOptions & { onClose: (range?: DateRange) => void },
  DateRange & { edited: keyof DateRange }
> {
  // Without what the wheels don't show, so that a range can begin and end on the same day.
  override state = {
    start: dateWithin(this.props.start, this.props),
    end: dateWithin(this.props.end, this.props),
    edited: this.props.edited ?? ('start' as const),
  };

  private readonly confirm = () => {
    const { start, end } = this.state;
    if (start > end) DvToast.showNormal(DvIntl.currentResource.end_time_cannot_be_earlier_than_start_time);
    else if (this.props.accept?.({ start, end }) ?? true) this.props.onClose({ start, end });
  };

  override render({ title, hint, onClose, ...wheels }: this['props'], state: DateRange & { edited: keyof DateRange }) {
    const { cancel, confirm2, please_choose_time_label, to } = DvIntl.currentResource;
    const { edited } = state;
    const end = (name: keyof DateRange) => (
      <DvInkWell class={style.end} aria-pressed={name === edited} onTap={() => this.setState({ edited: name })}>
        {dateText(state[name], wheels)}
      </DvInkWell>
    );
    return (
      <>
        <header class={style.title}>
          <DvInkWell class={style.button} onTap={() => onClose()}>
            {cancel}
          </DvInkWell>
          <h2>{title ?? please_choose_time_label}</h2>
          <DvInkWell class={`${style.button} ${style.confirm}`} onTap={this.confirm}>
            {confirm2}
          </DvInkWell>
        </header>
        <div class={style.range}>
          {end('start')}
          <span class={style.to}>{to}</span>
          {end('end')}
        </div>
        {hint && <p class={style.hint}>{hint}</p>}
        <DvDateWidget
          key={edited}
          {...wheels}
          value={state[edited]}
          onChange={(date) => this.setState({ [edited]: date } as unknown as DateRange)}
        />
      </>
    );
  }
}

/** Lets the user choose where a period begins and ends. The promise holds them, or nothing when the sheet was left. */
export const showDateRangePicker = (options: DateRangeOptions) =>
  showModalDvBottomSheet<DateRange>((close) => <DvDateRangePickerBottomSheet {...options} onClose={close} />, {
    label: options.title ?? DvIntl.currentResource.please_choose_time_label,
  });
