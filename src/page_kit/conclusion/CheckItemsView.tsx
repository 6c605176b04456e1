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
  const shared = { conclusions, readOnly: check.readOnly, isOpen: check.lock.isOpen, onOpen: open };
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
