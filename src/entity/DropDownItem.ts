import { entity, named, text } from '@/core_kit/json/entity';

/** An entry of one of the server's lists of choices. */
export const DropDownItem = entity({ title: named('name', text), titleId: named('dropid', text), dropNo: text });
export interface DropDownItem {
  title: string | null;
  titleId: string | null;
  dropNo?: string | null;
}

/** The entry with its number in the title, for lists in which people look for numbers. */
export const withNumber = (item: DropDownItem): DropDownItem =>
  item.dropNo && item.dropNo !== '-1' ? { ...item, title: `${item.title ?? ''} | ${item.dropNo}` } : item;
