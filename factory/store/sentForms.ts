import type { Names } from '../names/Names';
import { spareParts } from './catalogue';
import type { RepairOrder } from './repairs';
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
export const customsOf = (fields?: string) => (fields ? (JSON.parse(fields) as unknown[]) : []);
export const peopleOf = (store: Store, ids = '') => store.people.filter(({ id }) => ids.split(',').includes(id));

/** A form that has no spare parts says nothing of them: those of the order stay. */
export function bookParts(names: Names, order: RepairOrder, sent?: string) {
  if (!sent) return;
  const all = spareParts(names, order.target === 'device' ? 'machine' : 'mould').flatMap(({ parts }) => parts);
  const used = JSON.parse(sent) as { spareId: string; quantity: string; objectState: string }[];
  order.spareParts = used.map(({ spareId, quantity, objectState }) => {
    const { name, unit } = all.find(({ id }) => id === spareId)!;
    return { spareId, spareName: name, useQuantity: Number(quantity), unit, objectState };
  });
}
