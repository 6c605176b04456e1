import { Navigator } from '@/core_kit/pages/Navigator';

/** What is checked and why, as the pages of its items are called. */
export type CheckKind =
  | 'device/spotcheck'
  | 'mold/spotcheck'
  | 'device/maintain'
  | 'mold/maintain'
  | 'quality/check'
  | 'incoming/check'
  | 'mold/trial';
/** Where these pages are called otherwise. */
const pages: Partial<Record<CheckKind, { list?: string; detail: string }>> = {
  'mold/trial': { detail: '/MoldResultDetailPage' },
  'incoming/check': { list: '/IncommingCheckItemListPage', detail: '/IncommingCheckItemDetailPage' },
};

// Both are closed with true when something has changed there, and with false when the server has refused it.

/** The items of a group, which may hold groups again. */
export const goCheckItemListPage = (kind: CheckKind, args: object) =>
  Navigator.push(pages[kind]?.list ?? `/${kind}/item/list`, args, { again: true }) as Promise<boolean | undefined>;
/** All about one item. */
export const goCheckItemDetailPage = (kind: CheckKind, args: object) =>
  Navigator.push(pages[kind]?.detail ?? `/${kind}/item/detail`, args) as Promise<boolean | undefined>;
