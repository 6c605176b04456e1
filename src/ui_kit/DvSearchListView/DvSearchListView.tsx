import { Component } from 'preact';
import { finds } from '@/core_kit/finds';
import { S } from '@/resources/S';
import { DvRefreshList } from '../DvRefreshList/DvRefreshList';
import { DvSearchBar } from '../DvSearchBar/DvSearchBar';
import { titleOf } from './titleOf';
import style from './DvSearchListView.module.css';

export interface SearchListProps<T> {
  list: T[];
  /** The text of a row; without it, the entry itself or its title. */
  nameConvert?: (item: T, index: number) => string;
  /** Shows a search field above the rows; a list of ten or more has one unless told otherwise. */
  searchEnable?: boolean;
  /** Whether the entry stays while this text is searched for; unless given, its row must hold the text. */
  onSearchItem?: (text: string, item: T) => boolean;
}

interface Props<T> extends SearchListProps<T> {
  /** `index` counts the rows that are shown. */
  onTap: (item: T, index: number) => void;
}

const Row = ({ row }: { row: { name: string } }) => <div class={style.row}>{row.name}</div>;

/** Rows to choose one from, at most six in sight. */
export class DvSearchListView<T> extends Component<Props<T>, { text: string }> {
  override state = { text: '' };

  private isFound(item: T, index: number) {
    const text = this.state.text.trim();
    const { nameConvert = titleOf, onSearchItem } = this.props;
    if (!text) return true;
    if (onSearchItem) return onSearchItem(text, item);
    return finds(text, [nameConvert(item, index)]);
  }

  override render(
    { list, nameConvert = titleOf, searchEnable = list.length >= 10, onTap }: Props<T>,
    { text }: { text: string },
  ) {
    const found = list.filter((item, index) => this.isFound(item, index));
    return (
      <>
        {searchEnable && <DvSearchBar value={text} cancel="never" onChange={(value) => this.setState({ text: value })} />}
        <div class={`${style.list} ${searchEnable ? style.steady : ''}`}>
          <DvRefreshList
            rows={found.map((item, index) => ({ name: nameConvert(item, index), index }))}
            row={Row}
            onTapRow={({ index }) => onTap(found[index]!, index)}
            empty={<p class={style.none}>{S.loaded.no_data}</p>}
          />
        </div>
      </>
    );
  }
}
