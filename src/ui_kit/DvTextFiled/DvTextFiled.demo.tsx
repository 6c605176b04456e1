/*
 * Shows the text input in several set-ups, each inside a small component that keeps the typed text
 * in its state and passes it back as the value.
 */
import { Component } from 'preact';
import { S } from '@/resources/S';
import { DvTextFiled, type TextFieldProps } from './DvTextFiled';
import { decimal } from './TextInputFormatUtils';

const note = '机台换模后首件尺寸偏大，已通知模具房处理；重新调整保压时间与冷却时间，连续观察二十模后恢复正常生产。';

class Field extends Component<TextFieldProps, { value: string }> {
  /**
   * The given value is only the start; a later change of it would not reach the input.
   */
  override state = { value: this.props.value ?? '' };
  override render(props: TextFieldProps, { value }: { value: string }) {
    // A demo may replace the label, but not the value or the handler, which follow the spread.
    return (
      <DvTextFiled label={S.loaded.remarks} {...props} value={value} onChange={(typed) => this.setState({ value: typed })} />
    );
  }
}

export default {
  empty: () => <Field />,
  'a number': () => <Field type="decimal" formatter={decimal()} value="12.5" />,
  'can be emptied while one types': () => <Field clearable value="JH20240305001" />,
  'grows, up to three lines': () => <Field multiline bordered maxLines={3} value={note} />,
  'cannot be changed': () => <Field disabled value="JH20240305001" />,
};
