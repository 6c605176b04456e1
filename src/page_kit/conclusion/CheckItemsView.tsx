import { listProps } from '../list/listProps';
import { DvSelfLoadingList } from '@/ui_kit/DvRefreshList/DvSelfLoadingList';
import type { CheckItems } from './CheckItems';
import { ConclusionRow } from './ConclusionRow';

/** The items of a check, each with its conclusion: hundreds of them scroll smoothly. */
export function CheckItemsView({ of: { list, check, conclusions, open } }: { of: CheckItems }) {
  const shared = { conclusions, readOnly: check.readOnly, isOpen: check.lock.isOpen, onOpen: open };
  return (
    <DvSelfLoadingList {...listProps(list)} onLoad={undefined} rows={list.rows} rowKey="itemId" row={ConclusionRow} shared={shared} />
  );
}
