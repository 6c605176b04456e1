import { Component, type ComponentChildren, type ComponentType } from 'preact';
import { DvSectionListView } from '@/ui_kit/DvSectionListView/DvSectionListView';
import { type Section, sectionsByName } from '@/ui_kit/DvSectionListView/sectionsByName';
import { listProps } from './listProps';
import type { PagedList } from './PagedList';

interface Props {
  list: PagedList<any>;
  letters: Letters;
  /** The records that show now. */
  rows: object[];
  /** What is found stands in one list, without letters. */
  searchText: string;
  row: ComponentType<any>;
  shared: object;
  onRefresh: () => Promise<unknown>;
  /** Below the last record. */
  foot?: ComponentChildren;
}

class LetteredList extends Component<Props> {
  private sorted: { rows: object[]; sections: Section<any>[] } = { rows: [], sections: [] };

  /** Thousands of names are sorted only when they are others. */
  private sectionsOf(rows: object[]) {
    const { sorted, props } = this;
    const areSame = rows.length === sorted.rows.length && rows.every((row, i) => row === sorted.rows[i]);
    if (!areSame) this.sorted = { rows, sections: sectionsByName(rows, props.letters.nameOf) };
    return this.sorted.sections;
  }

  override componentDidMount() {
    if (!this.props.list.rows.length) void this.props.list.reload();
  }

  override render({ list, letters, rows, searchText, ...rest }: Props) {
    const { empty, isReloading } = listProps(list);
    return (
      <DvSectionListView
        {...rest}
        key={searchText} // what is found begins at the top
        sections={searchText ? [{ title: '', rows }] : this.sectionsOf(rows)}
        rowKey={letters.rowKey}
        rowHeight={letters.rowHeight}
        hasIndex={!searchText}
        isReloading={isReloading}
        empty={empty}
      />
    );
  }
}

/** Puts the records of a list that comes whole under letters, beside an index: for archives, in which people look for a name. */
export class Letters<Row extends object = any> {
  /** Only lists with letters load what draws them. */
  readonly View = LetteredList;

  constructor(
    /** The field that tells a record from the others. */
    readonly rowKey: keyof Row,
    /** A record stands under the letter with which this begins, as it is read. */
    readonly nameOf: (row: Row) => string | null,
    /** Of every record, in design pixels. */
    readonly rowHeight = 64,
  ) {}
}
