import type { ComponentChild } from 'preact';
import type { Action } from '@/page_kit/action/Action';
import { ListController, type OuterPage } from '@/page_kit/list/ListController';

export interface Column<Row> {
  title: string;
  /** Of the width. */
  share: number;
  align?: 'center' | 'end';
  draw: (row: Row) => ComponentChild;
}

/** A list in columns. */
export abstract class ColumnsController<Row extends object, Outer extends OuterPage = OuterPage> extends ListController<
  Row,
  object,
  Outer
> {
  abstract readonly columns: Column<Row>[];
  /** Follows a tap on a row. */
  abstract readonly open: Action<Row>;
  /** Rows are being ticked, and a tap does that. */
  isTicking = false;
}
