import { Component, createRef, type ComponentChildren } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvNumberTagView } from '../DvNumberTagView/DvNumberTagView';
import style from './DvTabBar.module.css';

interface Props {
  titles: string[];
  /** A badge at each title; none for 0. */
  counts?: number[];
  /** A pill lies behind the chosen title, which then has no badge; else a line below it. */
  rounded?: boolean;
  value: number;
  onChange: (value: number) => void;
  /** Stays at the right end. */
  trailing?: ComponentChildren;
  /** A class can give it other colours: `--tab`, `--chosen-tab` and a background. */
  class?: string;
}

/** A row of titles, which scrolls where they need more room than there is. */
export class DvTabBar extends Component<Props> {
  private readonly tabs = createRef<HTMLDivElement>();

  override componentDidMount() {
    if (this.props.value > 0) this.showChosen('auto');
  }
  override componentDidUpdate({ value }: Props) {
    if (value !== this.props.value) this.showChosen('smooth');
  }

  private showChosen(behavior: ScrollBehavior) {
    const tabs = this.tabs.current!;
    const { offsetLeft, offsetWidth } = tabs.children[this.props.value] as HTMLElement;
    tabs.scrollTo({ left: offsetLeft + (offsetWidth - tabs.clientWidth) / 2, behavior });
  }

  override render({ titles, counts, rounded, value, onChange, trailing, class: own = '' }: Props) {
    return (
      <div class={`${style.bar} ${rounded ? style.rounded : ''} ${own}`}>
        <div ref={this.tabs} role="tablist" class={style.tabs}>
          {titles.map((title, i) => (
            <DvInkWell key={i} role="tab" aria-selected={i === value} class={style.tab} onTap={() => onChange(i)}>
              <span class={style.title}>
                <span class={style.text}>
                  {title}
                  {counts && !(rounded && i === value) && <DvNumberTagView count={counts[i]!} class={style.count} />}
                </span>
              </span>
            </DvInkWell>
          ))}
        </div>
        {trailing}
      </div>
    );
  }
}
