import type { ComponentChild } from 'preact';
import type { ImageUrl } from '@/core_kit/DvImage';
import type { TextFieldProps } from '../DvTextFiled/DvTextFiled';

/** What a form shows, has the user fill in, and sends. Rows are changed in place and are told apart by their identity. */
export type DvFormEntity =
  | EditRow
  | RangeRow
  | NumberRow
  | SelectRow<any>
  | RadioRow
  | SwitcherRow
  | ImageBoxRow
  | LinesRow
  | DetailRow
  | HeaderRow
  | SectionRow
  | GroupsRow
  | OwnRow;
/** Rows by name. */
export type Rows = Record<string, DvFormEntity>;

/** What may depend on other rows: it is asked whenever the form is drawn, checked or sent. */
export type When = boolean | (() => boolean);
export const holds = (when?: When) => (typeof when === 'function' ? when() : Boolean(when));

/** What a row is set to; the record behind it may say more. */
export interface Choice {
  id: string | null;
  name: string | null;
}
/** Where there is no id beside the text, as for a moment, the text is the id. */
export const choiceOf = (name: string | null | undefined, id = name): Choice | null => (name ? { id: id ?? null, name } : null);
/** What a record holds: it goes out again also when its name has been lost. */
export const storedChoice = (name: string | null | undefined, id: string | null | undefined): Choice | null =>
  name || id ? { id: id ?? null, name: name ?? null } : null;

/** Of a value with two parts: the id and the name of a choice, both ends of a range. What has an empty key is not sent. */
type KeyPair = readonly [first: string, second: string];
export type Key = string | KeyPair;
/** As a row says it: texts as such, all else as JSON, an empty list as nothing. */
export type Sent = Record<string, unknown>;

/** At the right end of a row. Nothing else can be begun on the page until it is done. */
export interface RowButton {
  text: string;
  /** Shows in place of the text, which is then read aloud. */
  icon?: string;
  onTap: () => unknown;
}

interface Row<V = undefined, K extends Key = string, S = V> {
  title: string;
  value: V;
  /** What the value is sent as, and found under in a record. Without `key` and `send`, the page sends what it needs of the row. */
  key?: K;
  /** What is sent, where that is not the value under its key. */
  send?(value: S): Sent;
  /** It is checked even where the user can't change it: then something else on the page fills it in. */
  required?: When;
  readOnly?: When;
  /** Neither drawn nor checked, yet sent, like a hidden field of the web. */
  hidden?: When;
  /** As if it were not there: not even sent. */
  absent?: When;
  /** Said when a required value is missing, in place of "Enter" and the title. With '' the row is only marked, and may stay empty. */
  missing?: string;
  /** Says what else is wrong with the value. */
  check?(value: V): string | false | null | undefined;
  /** After the user has changed the value. What he has only chosen once more is no change, … */
  onChange?(value: V): unknown;
  /** … unless nothing has followed from it yet, as when that could not be read. */
  isUnsettled?(): boolean;
  /** Explains the row when its (i) is tapped. */
  tip?: ComponentChild;
  buttons?: RowButton[];
  /** It only follows from what the user has filled in elsewhere: nobody has to see it before it is sent. */
  isReckoned?: boolean;
  /** The user has changed it: see `suggest`. */
  touched?: boolean;
  /** The user has been told of a fault in it. */
  refused?: boolean;
  /** Where the row is drawn. */
  element?: HTMLElement | null;
}
export interface EditRow
  extends
    Row<string | null>,
    Pick<TextFieldProps, 'multiline' | 'maxLines' | 'clearable' | 'maxLength' | 'formatter' | 'hint' | 'onDelayedChange'> {
  type: 'edit';
  /** The keyboard. */
  input?: TextFieldProps['type'];
  unit?: string | null;
  /** A figure that is not as it should be. */
  red?: boolean;
  /** Says something of the text beside it: that it was replaced, for instance. */
  tag?: () => string | undefined;
  /** When the user has left the field: for what is looked up by a whole number or code. */
  onLeave?: () => unknown;
}
/** From the one to the other. */
export interface RangeRow extends Row<[lower: string, upper: string], KeyPair>, Pick<EditRow, 'formatter' | 'unit'> {
  type: 'range';
}
/** A count, typed or stepped. */
export interface NumberRow extends Row<number> {
  type: 'number';
  /** 1 unless given; an emptied field stands for it. */
  min?: number;
  /** 9999 unless given. */
  max?: number;
  step?: number;
  unit?: string | null;
}
export interface SelectRow<T extends Choice = Choice> extends Row<T | null, Key> {
  type: 'select';
  hint?: string;
  /** After the name. */
  unit?: string | null;
  /** Lets the user choose; nothing when he changes his mind. Null where the row only shows. */
  choose: ((row: { title: string; value: T | null }) => Promise<T | undefined>) | null;
}
export interface RadioRow extends Row<string | null> {
  type: 'radio';
  options: (Choice & { disabled?: boolean })[];
  /** As tiles, for many options or long ones. A second tap takes the choice back. */
  tiles?: boolean;
  /** Stands there as long as there are no options. */
  hint?: string;
  /** The choice says that something is not as it should be. */
  red?: boolean;
}
export interface SwitcherRow extends Row<boolean> {
  type: 'switcher';
  /** With a box to tick in place of the switch. */
  ticked?: boolean;
}
/** What it sends is made of what the object store says of the pictures. */
export interface ImageBoxRow extends Row<ImageUrl[], string, string | null> {
  type: 'imageBox';
  /** Where the pictures lie in the object store. */
  folder: string;
  /** Brings them to another one, in the way of `BoxUploadUtil.ossUpload`. */
  upload?: (pictures: ImageUrl[], inBackground?: boolean) => Promise<string | null | false>;
  maxCount?: number;
  hideCount?: boolean;
  /** They stand large at the head of the form: what shows there as long as there are none. */
  headPicture?: string;
  /** The one picture at the head is a person's: it is small and round. */
  isPerson?: boolean;
}
/** A thing and how much of it, all as it was typed. */
export interface Line extends Choice {
  quantity: string;
  /** In kilograms. */
  weight?: string;
  /** The code of the one product that the line is about. */
  code?: string;
  unit?: string | null;
  readOnly?: boolean;
  element?: HTMLElement | null;
}
/** What is sent of a line, only its form knows. */
export interface LinesRow<T extends Line = any> extends Row<T[], never> {
  type: 'lines';
  /** What is said of each thing: how many there are, how heavy they are and how many, or which one it is. */
  content?: 'quantity' | 'weight' | 'code';
  /** Bounds of a quantity. It begins with the lower one, 1 unless given. */
  min?: number;
  max?: number;
  unit?: string | null;
  /** How many lines there may be. */
  maxCount?: number;
  choose: (line: T) => Promise<Partial<T> | undefined>;
  /** Said of a line whose thing was not chosen. */
  unchosen?: string;
  /** Said of a thing that another line has already; without it, several lines may have the same. */
  repeated?: string;
  /** Reads the code of a line; nothing when the user changes his mind. */
  scan?: () => Promise<string | null | undefined>;
  /** After the user has changed this one, where each line is saved by itself. */
  onLineChange?: (line: T) => unknown;
  /** Asked before a line goes. */
  mayRemove?: (line: T) => Promise<boolean>;
}
/** A name and a value to read. It is not sent. */
export interface DetailRow extends Row<string | null> {
  type: 'detail';
  /** A figure that is not as it should be. */
  red?: boolean;
  /** The value is a link. */
  onTap?: () => unknown;
  /** The key of a picture in the object store. */
  picture?: string | null;
}
export interface HeaderRow extends Row {
  type: 'header' | 'empty';
}
/** Rows that fold away below their title. They are sent as if they stood in the form itself. */
export interface SectionRow<R extends Rows = Rows> extends Row<R> {
  type: 'section';
  open: boolean;
}
/** The same rows once for each part, person or step. What it sends is made of what the rows of each group send. */
export interface GroupsRow<G extends Rows = Rows> extends Row<G[], string, FormValues[]> {
  type: 'groups';
  /** One group shows at a time, below a bar with this text that leads to the others; leafing on counts as a change. */
  bar?: (position: number, total: number) => string;
  shown: number;
  /** Shows the group at the same place as this one: the other half of each, further down in the form. */
  beside?: GroupsRow<any>;
  /** What stands above a group; the row's title and the group's number unless given. */
  nameOf?(this: void, group: G): string;
  /** The rows of a group that stand here; all unless given. The page draws the others. */
  rowsOf?(this: void, group: G): DvFormEntity[];
  /** Makes one more, where the user can add some and take some away; the last one stays when the row is `required`. */
  make?: () => G;
  /** None can be added now. */
  isFull?: () => boolean;
}
/** Drawn by the page. */
export interface OwnRow<V = unknown> extends Row<V> {
  type: 'own';
  draw: (readOnly: boolean) => ComponentChild;
}

/** As requests take them; null is not sent. */
export type FormValues = Record<string, string | null>;

type Rest<R extends DvFormEntity> = Partial<Omit<R, 'type' | 'title'>>;
export const edit = (title: string, rest: Rest<EditRow> = {}): EditRow => ({ type: 'edit', value: null, title, ...rest });
export const range = (title: string, rest: Rest<RangeRow> = {}): RangeRow => ({ type: 'range', value: ['', ''], title, ...rest });
export const number = (title: string, rest: Rest<NumberRow> = {}): NumberRow => ({
  type: 'number',
  value: rest.min ?? 1,
  title,
  ...rest,
});
export const select = <T extends Choice = Choice>(
  title: string,
  choose: SelectRow<T>['choose'],
  rest: Rest<SelectRow<T>> = {},
): SelectRow<T> => ({ type: 'select', value: null, title, choose, readOnly: !choose, ...rest });
export const radio = (title: string, options: RadioRow['options'], rest: Rest<RadioRow> = {}): RadioRow => ({
  type: 'radio',
  value: null,
  title,
  options,
  ...rest,
});
export const switcher = (title: string, rest: Rest<SwitcherRow> = {}): SwitcherRow => ({
  type: 'switcher',
  value: false,
  title,
  ...rest,
});
export const checkBox = (title: string, rest: Rest<SwitcherRow> = {}) => switcher(title, { ticked: true, ...rest });
export const pictures = (title: string, folder: string, rest: Rest<ImageBoxRow> = {}): ImageBoxRow => ({
  type: 'imageBox',
  value: [],
  folder,
  title,
  ...rest,
});

export const newLine = ({ min = 1, unit, content = 'quantity' }: Pick<LinesRow, 'min' | 'unit' | 'content'> = {}): Line => ({
  id: null,
  name: null,
  quantity: content === 'quantity' ? String(min) : '',
  unit,
});
/** Where there has to be a line, there is one from the start. */
export const lines = <T extends Line>(title: string, rest: Rest<LinesRow<T>> & Pick<LinesRow<T>, 'choose'>): LinesRow<T> => ({
  type: 'lines',
  value: holds(rest.required) ? [newLine(rest) as T] : [],
  title,
  ...rest,
});
export const detail = (title: string | null, value: string | null | undefined, rest: Rest<DetailRow> = {}): DetailRow => ({
  type: 'detail',
  title: title ?? '',
  value: value ?? null,
  ...rest,
});
export const header = (title: string, rest: Partial<HeaderRow> = {}): HeaderRow => ({
  type: 'header',
  value: undefined,
  title,
  ...rest,
});
export const gap = (): HeaderRow => ({ type: 'empty', title: '', value: undefined });
export const section = <R extends Rows>(title: string, value: R, rest: Rest<SectionRow<R>> = {}): SectionRow<R> => ({
  type: 'section',
  open: true,
  title,
  value,
  ...rest,
});
export const groups = <G extends Rows>(title: string, value: G[], rest: Rest<GroupsRow<G>> = {}): GroupsRow<G> => ({
  type: 'groups',
  shown: 0,
  title,
  value,
  ...rest,
});
export const own = <V = unknown>(draw: OwnRow['draw'], rest: Partial<OwnRow<V>> = {}): OwnRow<V> => ({
  type: 'own',
  value: undefined as V,
  title: '',
  draw,
  ...rest,
});

/** A default, which may come late: it leaves alone what the user has touched. */
export function suggest<R extends DvFormEntity>(row: R, value: R['value']) {
  if (!row.touched) row.value = value;
}

/** As if nothing had been filled in: for a form that stays after it was sent, and for rows that depend on a choice. */
export function clear(...rows: DvFormEntity[]) {
  for (const row of rows) {
    row.touched = row.refused = false;
    if (row.type === 'edit' || row.type === 'select' || row.type === 'radio' || row.type === 'detail') row.value = null;
    if (row.type === 'range') row.value = ['', ''];
    if (row.type === 'number') row.value = row.min ?? 1;
    if (row.type === 'switcher') row.value = false;
    if (row.type === 'imageBox') row.value = [];
    if (row.type === 'lines') row.value = holds(row.required) ? [newLine(row)] : [];
    if (row.type === 'section') clear(...Object.values(row.value));
  }
}
