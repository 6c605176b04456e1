import { exchange, type UsedPart, usedPart } from './spareParts';
import type { Store } from './Store';

// What forms send in another way than they read it.

/** Pictures are sent as a list of records, and read as keys with commas between. */
export const keysOf = (pictures?: string) =>
  pictures ? (JSON.parse(pictures) as { ossKey: string }[]).map(({ ossKey }) => ossKey).join() : '';
/** Some records name each of them as it was called. */
export const linksOf = (files?: string) =>
  (files ? (JSON.parse(files) as { ossKey: string; fileName: string; fileSize: number }[]) : []).map((file) => ({
    fileType: /\.(png|jpe?g|gif|webp|svg)$/i.test(file.ossKey) ? '0' : '1',
    imgKey: file.ossKey,
    fileName: file.fileName,
    fileSize: String(file.fileSize),
  }));
/** What a form says of a record's fields: those that it does not name stay as they are. */
export const namedIn = (form: Record<string, string | undefined>, fields: string[]) =>
  Object.fromEntries(fields.flatMap((name) => (form[name] === undefined ? [] : [[name, form[name]]])));
export const customsOf = (fields?: string) => (fields ? (JSON.parse(fields) as unknown[]) : []);
export const peopleOf = (store: Store, ids = '') => store.people.filter(({ id }) => ids.split(',').includes(id));

/** Takes what a repair says it has used; a form that has no spare parts says nothing of them, and those of before stay. */
export function bookParts(store: Store, before: UsedPart[], sent?: string) {
  if (!sent) return before;
  const used = JSON.parse(sent) as { spareId: string; quantity: string; objectState: string }[];
  const after = used.map(({ spareId, quantity, objectState }) => usedPart(store, spareId, Number(quantity), objectState));
  exchange(store, before, after);
  return after;
}
