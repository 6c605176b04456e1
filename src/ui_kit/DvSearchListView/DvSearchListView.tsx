import { Component } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvSearchBar } from '../DvSearchBar/DvSearchBar';
import style from './DvSearchListView.module.css';

export interface SearchListProps<T> {
  list: T[];
  /** The text of a row; without it, the entry itself or its title. */
  nameConvert?: (item: T, index: number) => string;
  /** Shows a search field above the rows. */
  searchEnable?: boolean;
  /** Whether the entry stays while this text is searched for. */
  onSearchItem?: (text: string, item: T) => boolean;
}

interface Props<T> extends SearchListProps<T> {
  /** `index` counts the rows that are shown. */
  onTap: (item: T, index: number) => void;
}

const nameOf = (item: unknown) => (typeof item === 'string' ? item : ((item as { title?: string } | null)?.title ?? ''));

/** Rows to choose one from, at most six in sight. */
export class DvSearchListView<T> extends Component<Props<T>, { text: string }> {
  override state = { text: '' };

  override render({ list, nameConvert = nameOf, searchEnable, onSearchItem, onTap }: Props<T>, { text }: { text: string }) {
    const shown = text && onSearchItem ? list.filter((item) => onSearchItem(text, item)) : list;
    return (
      <>
        {searchEnable && <DvSearchBar value={text} cancel="never" onChange={(value) => this.setState({ text: value })} />}
        <div class={style.list}>
          {shown.map((item, index) => (
            <DvInkWell key={index} class={style.row} onTap={() => onTap(item, index)}>
              {nameConvert(item, index)}
            </DvInkWell>
          ))}
        </div>
      </>
    );
  }
}
