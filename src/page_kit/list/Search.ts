import type { ComponentType } from 'preact';
import { Tools } from '../Tools';
import type { Query } from './Filter';

/** A text to search for, which the server finds. */
export class Search {
  /** None until the user types; an emptied search goes out as an empty text. */
  text?: string;
  /** At the right of the field. */
  readonly Button?: ComponentType<{ controller: any }>;

  constructor(
    protected readonly key: string,
    readonly hint?: string,
  ) {}

  get query(): Query {
    return { [this.key]: this.text };
  }
}

/** The same, sent once the user has typed it to its end. It then holds in each folder that he opens. */
export class EnteredSearch extends Search {
  private entered = '';

  override get query(): Query {
    return { [this.key]: this.entered };
  }

  /** Whether it asks for something else than before. */
  enter() {
    const before = this.entered;
    this.entered = this.text ?? '';
    return this.entered !== before;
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
    return this.text.trim() ? rows.filter((row) => Tools.search(this.text, this.textsOf(row))) : rows;
  }
}
