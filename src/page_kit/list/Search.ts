import type { ComponentType } from 'preact';
import type { Query } from './Filter';

/** A text to search for, which the server finds. */
export class Search {
  /** None until the user types; an emptied search goes out as an empty text. */
  text?: string;
  /** At the right of the field. */
  readonly Button?: ComponentType<{ controller: any }>;

  constructor(
    private readonly key: string,
    readonly hint?: string,
  ) {}

  get query(): Query {
    return { [this.key]: this.text };
  }
}

/** A text to search for among the records that the phone has: for lists that come whole. */
export class PhoneSearch<Row> {
  text = '';
  readonly query: Query = {};

  constructor(
    private readonly textsOf: (row: Row) => (string | null)[],
    readonly hint?: string,
  ) {}

  find(rows: Row[]) {
    const wanted = this.text.trim().toLowerCase();
    return wanted ? rows.filter((row) => this.textsOf(row).some((text) => text?.toLowerCase().includes(wanted))) : rows;
  }
}
