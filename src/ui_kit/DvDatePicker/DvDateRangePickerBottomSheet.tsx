import { Component } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvToast } from '@/core_kit/DvToast';
import { showModalDvBottomSheet } from '../DvBottomSheet/DvBottomSheet';
import { DvIntl } from '../DvIntl';
import style from './DvDatePicker.module.css';
import { dayWithin, DvDateWidget, type DateBounds } from './DvDateWidget';

export interface DateRange {
  start: Date;
  end: Date;
}

export interface DateRangeOptions extends DateRange, DateBounds {
  title?: string;
}

/** The day as the header shows it: 2024-03-05 */
const shown = (date: Date) => date.toLocaleDateString('sv');

class DvDateRangePickerBottomSheet extends Component<
  DateRangeOptions & { onClose: (range?: DateRange) => void },
  DateRange & { edited: keyof DateRange }
> {
  // Whole days, so that a range can begin and end on the same one.
  override state = {
    start: dayWithin(this.props.start, this.props),
    end: dayWithin(this.props.end, this.props),
    edited: 'start' as const,
  };

  private readonly confirm = () => {
    const { start, end } = this.state;
    if (start > end) DvToast.showNormal(DvIntl.currentResource.end_time_cannot_be_earlier_than_start_time);
    else this.props.onClose({ start, end });
  };

  override render({ title, minDateTime, maxDateTime, onClose }: this['props'], state: DateRange & { edited: keyof DateRange }) {
    const { cancel, confirm2, please_choose_time_label, to } = DvIntl.currentResource;
    const { edited } = state;
    const end = (name: keyof DateRange) => (
      <DvInkWell class={style.end} aria-pressed={name === edited} onTap={() => this.setState({ edited: name })}>
        {shown(state[name])}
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
        <DvDateWidget
          key={edited}
          value={state[edited]}
          minDateTime={minDateTime}
          maxDateTime={maxDateTime}
          onChange={(date) => this.setState({ [edited]: date } as unknown as DateRange)}
        />
      </>
    );
  }
}

/** Lets the user choose the first and the last day of a period. The promise holds them, or nothing when the sheet was left. */
export const showDateRangePicker = (options: DateRangeOptions) =>
  showModalDvBottomSheet<DateRange>((close) => <DvDateRangePickerBottomSheet {...options} onClose={close} />, {
    label: options.title ?? DvIntl.currentResource.please_choose_time_label,
  });
