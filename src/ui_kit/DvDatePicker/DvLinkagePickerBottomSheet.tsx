import { useState } from 'preact/hooks';
import { S } from '@/resources/S';
import { showModalDvBottomSheet } from '../DvBottomSheet/DvBottomSheet';
import { DvPicker } from './DvPicker';
import { DvPickerSheet } from './DvPickerSheet';
import style from './DvDatePicker.module.css';

export interface LinkageItem {
  title: string;
  /** What the next wheel offers while this item is chosen. */
  children?: this[];
}

export interface LinkageOptions {
  title?: string;
  /** How many wheels there are; one unless given. */
  columnCount?: number;
  /** The titles that the wheels begin with; their first ones unless given. */
  value?: (string | null | undefined)[];
}

interface Props<T> extends Required<LinkageOptions> {
  items: T[];
  onClose: (chosen?: T[]) => void;
}

/** The wheels' items, for the places that are chosen. */
const columnsOf = <T extends LinkageItem>(items: T[], places: number[]) =>
  places.reduce<T[][]>((columns, _, i) => {
    const parent = i ? columns[i - 1]![places[i - 1]!] : undefined;
    return [...columns, i ? ((parent?.children as T[] | undefined) ?? []) : items];
  }, []);

function placesOf<T extends LinkageItem>(items: T[], columnCount: number, titles: Props<T>['value']) {
  const places: number[] = [];
  while (places.length < columnCount) {
    const column = columnsOf(items, [...places, 0]).at(-1)!;
    const place = column.findIndex(({ title }) => title === titles[places.length]);
    places.push(Math.max(place, 0));
  }
  return places;
}

function Sheet<T extends LinkageItem>({ title, items, columnCount, value, onClose }: Props<T>) {
  const [places, setPlaces] = useState(() => placesOf(items, columnCount, value));
  const columns = columnsOf(items, places);
  const chosen = columns.flatMap((column, i) => column[places[i]!] ?? []);
  return (
    <DvPickerSheet title={title} onLeftTap={() => onClose()} onConfirm={() => onClose(chosen)}>
      <div class={style.columns}>
        {columns.map((column, i) => (
          <DvPicker
            key={i}
            label={title}
            items={column.map((item) => item.title)}
            value={places[i]!}
            onChange={(place) => setPlaces(places.map((other, j) => (j < i ? other : j > i ? 0 : place)))}
          />
        ))}
      </div>
    </DvPickerSheet>
  );
}

/**
 * Lets the user choose an item on each wheel; what the first offers decides what the second does. The promise holds the chosen
 * items, the first wheel's first, or nothing when the sheet was left. A wheel that offers nothing gives none.
 */
export function showLinkagePicker<T extends LinkageItem>(items: T[], options: LinkageOptions = {}) {
  const { title = S.loaded.please_choose, columnCount = 1, value = [] } = options;
  return showModalDvBottomSheet<T[]>((close) => <Sheet {...{ items, title, columnCount, value }} onClose={close} />, {
    label: title,
  });
}
