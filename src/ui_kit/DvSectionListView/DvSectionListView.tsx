import { Component, createRef, type ComponentChild, type ComponentChildren } from 'preact';
import { DvRefreshList } from '../DvRefreshList/DvRefreshList';
import { branchSize, RowBlocks, type RowsProps } from '../DvRefreshList/RowBlock';
import { SectionIndex } from './SectionIndex';
import type { Section } from './sectionsByName';
import { shiftOf } from './shiftOf';
import style from './DvSectionListView.module.css';

interface Props<Row, Shared> extends Omit<RowsProps<Row, Shared>, 'rows' | 'animate'> {
  sections: Section<Row>[];
  /** Of every row, in design pixels: a list of thousands knows where each section begins before it has drawn it. */
  rowHeight: number;
  /** Shows the letters at the right edge. */
  hasIndex?: boolean;
  /** Pulling the list down calls it. */
  onRefresh?: () => Promise<unknown>;
  /** Its rows are being read anew without the user's doing: the spinner turns. */
  isReloading?: boolean;
  /** What shows in place of rows when there are none, if not the usual picture. */
  empty?: ComponentChild;
  /** What scrolls with the rows, above them … */
  children?: ComponentChildren;
  /** … and below. */
  foot?: ComponentChildren;
}

/** In design pixels. */
const titleHeight = 30;

const rootFontSize = () => parseFloat(getComputedStyle(document.documentElement).fontSize);
/** Whoever lets go of the search field to scroll wants to see more of the list. */
const closeKeyboard = () => (document.activeElement as HTMLElement | null)?.blur();

/** A list in sections, whose titles stay at the top while their rows pass. Only rows near the screen exist. */
export class DvSectionListView<Row extends object = any, Shared extends object = object> extends Component<Props<Row, Shared>> {
  private readonly frame = createRef<HTMLDivElement>();

  private get scroller() {
    return this.frame.current?.firstElementChild as HTMLElement | null | undefined;
  }

  override getSnapshotBeforeUpdate() {
    return this.scroller?.scrollTop ?? 0;
  }
  /** Records that come or go above the user move nothing that he looks at. */
  override componentDidUpdate({ sections }: Props<Row, Shared>, _: object, scrolled: number) {
    const { sections: now, rowKey, rowHeight } = this.props;
    if (!scrolled || !rowKey || now === sections) return;
    const pixels = rootFontSize() / 100;
    const heights = { row: rowHeight * pixels, title: titleHeight * pixels };
    this.scroller!.scrollTop = scrolled + shiftOf(sections, now, rowKey, scrolled, heights);
  }

  override render(props: Props<Row, Shared>) {
    const { sections, rowHeight, hasIndex, onRefresh, isReloading, empty, children, foot, ...rest } = props;
    const rows = sections.flatMap((section) => section.rows);
    const height = (rowHeight / 100) * rootFontSize();
    let end = 0;
    const content = sections.map((section) => {
      const from = end;
      end += section.rows.length;
      return (
        <section key={section.title} data-section>
          {section.title && <h2 class={style.title}>{section.title}</h2>}
          <div role="list" aria-label={section.title || undefined}>
            <RowBlocks {...rest} rows={rows} from={from} to={end} size={branchSize} rowHeight={height} />
          </div>
        </section>
      );
    });
    return (
      <div ref={this.frame} class={style.frame} onTouchMove={closeKeyboard}>
        <DvRefreshList
          rows={[]}
          row={() => null}
          onRefresh={onRefresh}
          isReloading={isReloading}
          empty={
            rows.length > 0 ? (
              <>
                {content}
                {foot}
              </>
            ) : (
              empty
            )
          }
        >
          {children}
        </DvRefreshList>
        {hasIndex && rows.length > 0 && <SectionIndex titles={sections.map(({ title }) => title)} list={() => this.scroller} />}
      </div>
    );
  }
}
