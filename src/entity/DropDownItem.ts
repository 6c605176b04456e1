import { entity, named, text } from '@/core_kit/json/entity';

/** An entry of one of the server's lists of choices. */
export const DropDownItem = entity({ title: named('name', text), titleId: named('dropid', text), dropNo: text, dropType: text });
export interface DropDownItem {
  title: string | null;
  titleId: string | null;
  dropNo?: string | null;
  /** The plant type of a machine, where the list has those of all. */
  dropType?: string | null;
  /** What it is called once it is chosen, if not by its title. */
  name?: string | null;
}

/** The single thing that an entry stands for: none for a group of machines, for all, or as long as nobody knows its name. */
export function thingOf({ titleId: id, title, name: shortName, dropNo }: DropDownItem) {
  const name = shortName ?? title;
  return id && name && dropNo !== '-1' ? { id, name } : undefined;
}

/** The entry with its number in the title, for lists in which people look for numbers; once chosen, it goes by its name alone. */
export const withNumber = (item: DropDownItem): DropDownItem =>
  item.dropNo && item.dropNo !== '-1' ? { ...item, title: `${item.title ?? ''} | ${item.dropNo}`, name: item.title } : item;
