import { Component } from 'preact';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { whenIdle } from '@/core_kit/whenIdle';
import { holds, type DvFormEntity } from './DvFormEntity';
import { DvFormRow } from './DvFormRow';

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
          <DvFormRow key={row} row={row} page={page} readOnly={readOnly} form={DvForm} />
        ))}
      </>
    );
  }
}
