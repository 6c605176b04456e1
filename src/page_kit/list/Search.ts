import type { ComponentType } from 'preact';
import { Tools } from '../Tools';
import type { Query } from './Filter';

/** A text to search for, which the server finds: once the user rests, or taps the search key. */
export class Search {
  /** As it stands in the field. */
  text = '';
  /** What the lists hold. None until the user has searched; an emptied search goes out as an empty text. */
  protected entered?: string;
  /** Whether it is sent while the user types. */
  readonly isLive: boolean = true;
  /** At the right of the field. */
  readonly Button?: ComponentType<{ controller: any }>;

  constructor(
    protected readonly key: string,
    readonly hint?: string,
  ) {}

  get query(): Query {
    return { [this.key]: this.entered };
  }

  /** Whether it asks for something else than before. A keyboard puts a blank behind the word that it proposes: it is not meant. */
  enter() {
    const before = this.entered ?? '';
    this.entered = this.text.trim();
    return this.entered !== before;
  }
}

/** The same, sent only once the user has typed it to its end. It then holds in each folder that he opens. */
export class EnteredSearch extends Search {
  protected override entered = '';
  override readonly isLive = false;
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
