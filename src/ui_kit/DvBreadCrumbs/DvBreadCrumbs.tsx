import { Component, createRef } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import style from './DvBreadCrumbs.module.css';

interface Props {
  /** From the outermost folder to the one that shows. */
  titles: string[];
  /** A tap on the last one counts too. */
  onTap: (place: number) => void;
  /** Nobody can go to another folder now. */
  disabled?: boolean;
}

/** The way to a folder: the first one stays in sight, and the others scroll. */
export class DvBreadCrumbs extends Component<Props> {
  private readonly rest = createRef<HTMLDivElement>();

  override componentDidMount() {
    this.showEnd('auto');
  }
  override componentDidUpdate({ titles }: Props) {
    if (titles.join() !== this.props.titles.join()) this.showEnd('smooth');
  }

  private showEnd(behavior: ScrollBehavior) {
    const rest = this.rest.current!;
    rest.scrollTo({ left: rest.scrollWidth, behavior });
  }

  override render({ titles, onTap, disabled }: Props) {
    const [first, ...rest] = titles.map((title, i) => (
      <DvInkWell
        key={i}
        class={style.crumb}
        title={title}
        disabled={disabled}
        aria-current={i === titles.length - 1 ? 'location' : undefined}
        onTap={() => onTap(i)}
      >
        {title}
      </DvInkWell>
    ));
    return (
      <nav class={style.path}>
        {first}
        <div ref={this.rest} class={style.rest}>
          {rest}
        </div>
      </nav>
    );
  }
}
