import type { ComponentChildren } from 'preact';
import { DvSelfLoadingList } from '@/ui_kit/DvRefreshList/DvSelfLoadingList';
import { listProps } from '../list/listProps';
import type { CheckItems } from './CheckItems';
import { ConclusionRow } from './ConclusionRow';

interface Props {
  items: CheckItems;
  /** What scrolls with them, above and below. */
  children?: ComponentChildren;
  below?: ComponentChildren;
  /** There may be none: then nothing stands in their place. */
  areOptional?: boolean;
}

/** The items of a check, each with its conclusion: hundreds of them scroll smoothly. */
export function CheckItemsView({ items: { list, check, conclusions, open }, areOptional, ...around }: Props) {
  const props = listProps(list);
  const { readOnly, lock, sample } = check;
  // Rows that depend on the lock, or on the size of the sample, are drawn anew with it.
  const shared = { conclusions, readOnly, isOpen: lock.isOpen, sampleSize: sample?.size(), onOpen: open };
  return (
    <DvSelfLoadingList
      {...props}
      empty={props.empty || (areOptional && <i />)}
      {...around}
      onLoad={undefined}
      rows={list.rows}
      rowKey="itemId"
      row={ConclusionRow}
      shared={shared}
    />
  );
}
