import { Navigator } from '@/core_kit/pages/Navigator';

/** What is checked and why, as the pages of its items are called. */
export type CheckKind =
  | 'device/spotcheck'
  | 'mold/spotcheck'
  | 'device/maintain'
  | 'mold/maintain'
  | 'quality/check'
  | 'mold/trial';
/** Where the page of an item is called otherwise. */
const detailPages: Partial<Record<CheckKind, string>> = { 'mold/trial': '/MoldResultDetailPage' };

// Both are closed with true when something has changed there.

/** The items of a group, which may hold groups again. */
export const goCheckItemListPage = (kind: CheckKind, args: object) =>
  Navigator.push(`/${kind}/item/list`, args, { again: true }) as Promise<true | undefined>;
/** All about one item. */
export const goCheckItemDetailPage = (kind: CheckKind, args: object) =>
  Navigator.push(detailPages[kind] ?? `/${kind}/item/detail`, args) as Promise<true | undefined>;
