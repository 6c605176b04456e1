import type { ComponentChild } from 'preact';
import type { ImageUrl } from '@/core_kit/DvImage';
import type { TextFieldProps } from '../DvTextFiled/DvTextFiled';

/** What a form shows, has the user fill in, and sends. Rows are changed in place and are told apart by their identity. */
export type DvFormEntity = EditRow | SelectRow | RadioRow | SwitcherRow | ImageBoxRow | LinesRow | GroupsRow | OwnRow | HeaderRow;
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

interface Row<V = undefined> {
  title: string;
  value: V;
  /** What the value is sent as. Without a key, the page sends what it needs of the row. */
  key?: string;
  required?: When;
  readOnly?: When;
  /** Neither drawn nor checked, yet sent. What is not even sent, the page leaves out of its rows. */
  hidden?: When;
  /** Said when a required value is missing, in place of "Enter" and the title. */
  missing?: string;
  /** Says what else is wrong with the value. */
  check?(value: V): string | false | null | undefined;
  /** After the user has changed the value. */
  onChange?(value: V): unknown;
  /** Explains the row when its (i) is tapped. */
  tip?: string;
  /** At the right end. */
  button?: { text: string; onTap: () => unknown };
  /** The user has changed it: see `suggest`. */
  touched?: boolean;
  /** Where the row is drawn. */
  element?: HTMLElement | null;
}
export interface EditRow
  extends Row<string | null>, Pick<TextFieldProps, 'multiline' | 'clearable' | 'maxLength' | 'formatter' | 'hint'> {
  type: 'edit';
  /** The keyboard. */
  input?: TextFieldProps['type'];
  unit?: string | null;
  /** When the user has left the field: for what is looked up by a whole number or code. */
  onLeave?: () => unknown;
}
export interface SelectRow<T extends Choice = Choice> extends Row<T | null> {
  type: 'select';
  /** What the name is sent as. */
  nameKey?: string;
  /** Lets the user choose; nothing when he changes his mind. Null where the row only shows. */
  choose: ((row: { title: string; value: Choice | null }) => Promise<T | undefined>) | null;
}
export interface RadioRow extends Row<string | null> {
  type: 'radio';
  options: Choice[];
}
export interface SwitcherRow extends Row<boolean> {
  type: 'switcher';
}
export interface ImageBoxRow extends Row<ImageUrl[]> {
  type: 'imageBox';
  /** Where the pictures lie in the object store. */
  folder: string;
  maxCount?: number;
  hideCount?: boolean;
}
/** A thing and how much of it. */
export interface Line extends Choice {
  /** As it was typed. */
  quantity: string;
  unit?: string | null;
  readOnly?: boolean;
}
export interface LinesRow<T extends Line = any> extends Row<T[]> {
  type: 'lines';
  maxCount?: number;
  choose: (line: T) => Promise<Partial<T> | undefined>;
  /** Asked before a line goes. */
  mayRemove?: (line: T) => Promise<boolean>;
  /** What is sent of a line. */
  write: (line: T) => object;
}
/** The same rows once for each part, person or step. */
export interface GroupsRow<G extends Rows = Rows> extends Row<G[]> {
  type: 'groups';
  /** One group shows at a time, below a bar with this text that leads to the others; leafing on counts as a change. */
  bar?: (position: number, total: number) => string;
  shown: number;
  /** Makes one more, where the user can add some. */
  make?: () => G;
  /** What the form sends of the groups' values; unless given, a JSON list under the row's key. */
  write?: (groups: FormValues[]) => FormValues;
}
/** Drawn by the page. */
export interface OwnRow extends Row {
  type: 'own';
  draw: (readOnly: boolean) => ComponentChild;
  values?: () => FormValues;
}
export interface HeaderRow extends Row {
  type: 'header' | 'empty';
}

/** As requests take them; null is not sent. */
export type FormValues = Record<string, string | null>;

type Rest<R extends DvFormEntity> = Partial<Omit<R, 'type' | 'title'>>;
export const edit = (title: string, rest: Rest<EditRow> = {}): EditRow => ({ type: 'edit', value: null, title, ...rest });
export const select = <T extends Choice = Choice>(
  title: string,
  choose: SelectRow<T>['choose'],
  rest: Rest<SelectRow<T>> = {},
): SelectRow<T> => ({ type: 'select', value: null, title, choose, readOnly: !choose, ...rest });
export const radio = (title: string, options: Choice[], rest: Rest<RadioRow> = {}): RadioRow => ({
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
export const pictures = (title: string, folder: string, rest: Rest<ImageBoxRow> = {}): ImageBoxRow => ({
  type: 'imageBox',
  value: [],
  folder,
  title,
  ...rest,
});
export const lines = <T extends Line>(
  title: string,
  rest: Rest<LinesRow<T>> & Pick<LinesRow<T>, 'choose' | 'write'>,
): LinesRow<T> => ({
  type: 'lines',
  value: [],
  title,
  ...rest,
});
export const groups = <G extends Rows>(title: string, value: G[], rest: Rest<GroupsRow<G>> = {}): GroupsRow<G> => ({
  type: 'groups',
  shown: 0,
  title,
  value,
  ...rest,
});
export const own = (draw: OwnRow['draw'], rest: Partial<OwnRow> = {}): OwnRow => ({
  type: 'own',
  value: undefined,
  title: '',
  draw,
  ...rest,
});
export const header = (title: string, rest: Partial<HeaderRow> = {}): HeaderRow => ({
  type: 'header',
  value: undefined,
  title,
  ...rest,
});
export const gap = (): HeaderRow => ({ type: 'empty', title: '', value: undefined });

/** A default, which may come late: it leaves alone what the user has touched. */
export function suggest<R extends DvFormEntity>(row: R, value: R['value']) {
  if (!row.touched) row.value = value;
}
