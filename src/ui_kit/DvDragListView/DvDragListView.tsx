import sort from 'assets/images/common/drag.svg';
import type { ComponentChild } from 'preact';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvDragGridView } from '../DvDragGridView/DvDragGridView';
import style from './DvDragListView.module.css';

interface Props<T> {
  items: readonly T[];
  itemKey: (item: T) => string;
  renderItem: (item: T) => ComponentChild;
  /** The item at `oldIndex` is to be taken out and put in again at `newIndex`. */
  onReorder: (oldIndex: number, newIndex: number) => void;
  /** The picture of the handle. */
  handle?: string;
}

/** Rows that can be arranged: drag one by the handle at its end, or press Ctrl and an arrow key in it. */
export const DvDragListView = <T,>({ renderItem, handle = sort, ...rest }: Props<T>) => (
  <DvDragGridView
    {...rest}
    columns={1}
    handle={`.${style.handle}`}
    renderItem={(item) => (
      <div class={style.row}>
        <div class={style.item}>{renderItem(item)}</div>
        <span class={style.handle}>
          <DvIcon src={handle} class={style.icon} />
        </span>
      </div>
    )}
  />
);
