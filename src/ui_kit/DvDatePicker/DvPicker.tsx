import { Component, createRef } from 'preact';
import style from './DvPicker.module.css';

interface Props {
  /** What it turns, for those who can't see what stands beside it. */
  label?: string;
  items: string[];
  /** The place of the item in the middle. */
  value: number;
  /** Called for every item that passes the middle. */
  onChange: (value: number) => void;
}

const steps: Record<string, number> = { ArrowUp: -1, ArrowDown: 1, PageUp: -5, PageDown: 5 };

/** A wheel to turn with the finger; a tap brings an item into the middle. It comes to rest with one item there. */
export class DvPicker extends Component<Props> {
  private readonly wheel = createRef<HTMLDivElement>();

  override componentDidMount() {
    this.turn();
  }
  override componentDidUpdate() {
    this.turn();
  }

  private get itemHeight() {
    return this.wheel.current!.firstElementChild?.getBoundingClientRect().height ?? 1;
  }
  private get middle() {
    return Math.round(this.wheel.current!.scrollTop / this.itemHeight);
  }

  /** Only when the value came from elsewhere: a finger that turns the wheel is not disturbed. */
  private turn() {
    if (this.middle !== this.props.value) this.wheel.current!.scrollTop = this.props.value * this.itemHeight;
  }

  private choose(value: number) {
    const nearest = Math.max(0, Math.min(value, this.props.items.length - 1));
    if (nearest !== this.props.value) this.props.onChange(nearest);
  }

  override render({ label, items, value }: Props) {
    return (
      <div class={style.picker}>
        <div
          ref={this.wheel}
          role="spinbutton"
          aria-label={label}
          tabIndex={0}
          aria-valuemin={0}
          aria-valuemax={items.length - 1}
          aria-valuenow={value}
          aria-valuetext={items[value]}
          class={style.wheel}
          onScroll={() => this.wheel.current && this.choose(this.middle)} // it may still turn when the sheet has closed
          onClick={({ target, currentTarget }) => {
            const place = [...currentTarget.children].indexOf(target as Element);
            if (place >= 0) this.choose(place);
          }}
          onKeyDown={(event) => {
            const step = steps[event.key];
            if (!step) return;
            event.preventDefault();
            this.choose(value + step);
          }}
        >
          {items.map((item, i) => (
            <div key={i} class={`${style.item} ${i === value ? style.chosen : ''}`}>
              {item}
            </div>
          ))}
        </div>
      </div>
    );
  }
}
