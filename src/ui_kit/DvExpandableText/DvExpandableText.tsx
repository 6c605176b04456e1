/*
 * Shows a text folded to a number of lines, with a link that unfolds it and folds it again. The
 * link is drawn only if measuring the folded paragraph finds more text than fits, so size changes
 * and new texts both lead to `measure`.
 */
import { Component, createRef } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { S } from '@/resources/S';
import style from './DvExpandableText.module.css';

interface Props {
  text: string;
  /** How many lines show at first. */
  maxLines: number;
}

interface State {
  isLong: boolean;
  isExpanded: boolean;
}

/** A text of which the rest shows when it is asked for. */
export class DvExpandableText extends Component<Props, State> {
  override state: State = { isLong: false, isExpanded: false };
  private readonly text = createRef<HTMLParagraphElement>();
  /**
   * Observing also reports the first size, so mounting needs no `measure` of its own.
   */
  private readonly sizes = new ResizeObserver(() => this.measure());

  override componentDidMount() {
    this.sizes.observe(this.text.current!);
  }
  override componentDidUpdate({ text }: Props) {
    // A new text can leave the folded box at the same size, and then the observer stays silent.
    if (text !== this.props.text) this.measure();
  }
  override componentWillUnmount() {
    this.sizes.disconnect();
  }

  private measure() {
    const { scrollHeight, clientHeight } = this.text.current!;
    // Unfolded, nothing overflows: measuring then would remove the link that folds the text again.
    if (!this.state.isExpanded) this.setState({ isLong: scrollHeight > clientHeight + 1 });
  }

  override render({ text, maxLines }: Props, { isLong, isExpanded }: State) {
    const { more, collapse_label } = S.loaded;
    return (
      <p ref={this.text} class={`${style.text} ${isExpanded ? '' : style.folded}`} style={{ '--lines': maxLines }}>
        {text}
        {isLong && (
          <DvInkWell
            aria-expanded={isExpanded}
            class={`${style.link} ${isExpanded ? '' : style.more}`}
            onTap={() => this.setState({ isExpanded: !isExpanded })}
          >
            {isExpanded ? collapse_label : more}
          </DvInkWell>
        )}
      </p>
    );
  }
}
