import { Component, createRef, type ComponentChildren, type TargetedEvent } from 'preact';
import style from './DvTabBarView.module.css';

interface Props {
  value: number;
  onChange: (value: number) => void;
  /** The pages; all but the chosen one are `hidden`. */
  children: ComponentChildren;
  /** False: only the tabs lead to another page. */
  canSwipe?: boolean;
  /** As high as the page that shows; else as the room that there is. */
  shrinkWrap?: boolean;
}

/** Pages side by side: a swipe leads to the next one. */
export class DvTabBarView extends Component<Props> {
  private readonly view = createRef<HTMLDivElement>();
  /** Since the last page was chosen, the user has moved the pages: with a finger, which the browser then takes over, or a wheel. */
  private isSwiped = false;

  // To measure takes time, so it is left where the page shows anyway.
  override componentDidMount() {
    if (this.props.value) this.show();
  }
  override componentDidUpdate({ value }: Props) {
    if (value !== this.props.value) this.show();
  }

  private show() {
    this.isSwiped = false;
    const view = this.view.current!;
    const { width } = view.getBoundingClientRect();
    if (Math.round(view.scrollLeft / width) !== this.props.value) view.scrollLeft = width * this.props.value;
  }

  /** Between two pages both can be seen; then one of them is chosen. */
  private readonly follow = ({ currentTarget: view }: TargetedEvent<HTMLElement>) => {
    const { width } = view.getBoundingClientRect();
    if (!width) return; // another page lies over this one
    const position = view.scrollLeft / width;
    const nearest = Math.round(position);
    const hasArrived = Math.abs(position - nearest) < 0.01;
    view.classList.toggle(style.moving!, !hasArrived);
    if (!hasArrived || nearest === this.props.value) return;
    if (this.isSwiped) this.props.onChange(nearest);
    else this.show(); // the browser returns to the page before when the content of one has come
  };
  private readonly swipe = () => {
    this.isSwiped = true;
  };

  override render({ children, canSwipe = true, shrinkWrap }: Props) {
    const look = `${canSwipe ? '' : style.still} ${shrinkWrap ? style.shrunk : ''}`;
    return (
      <div
        ref={this.view}
        class={`${style.view} ${look}`}
        onScroll={this.follow}
        onPointerCancel={this.swipe}
        onWheel={this.swipe}
      >
        {children}
      </div>
    );
  }
}
