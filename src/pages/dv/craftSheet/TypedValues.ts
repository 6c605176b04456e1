import { DataCacheUtils } from '@/core_kit/DataCacheUtils';

export interface Typed {
  path: string;
  /** Of the parameter: another one may have taken its place. */
  name: string | null;
  value: string;
}

const week = 7 * 24 * 3600_000;

/** What the user has typed into a sheet. The phone keeps it until the sheet is saved: it may end the app while it is locked. */
export class TypedValues {
  list: readonly Typed[] = [];

  constructor(private readonly key: string) {}

  add(...typed: Typed[]) {
    this.set([...this.list, ...typed]);
  }

  /** Another sheet is on its way: what is typed from now on goes into it. Call the result when it has come. */
  beginAnew() {
    const last = this.list.at(-1);
    return () => last && this.set(this.list.slice(this.list.indexOf(last) + 1));
  }

  /** What an earlier page has left. */
  async findKept() {
    return JSON.parse((await DataCacheUtils.get(this.key)) || '[]') as Typed[];
  }
  /** The user does not want that: only what he has typed since is kept. */
  forgetKept() {
    this.set(this.list);
  }
  /** It is saved, or not wanted. */
  forget() {
    this.set([]);
  }

  private set(list: readonly Typed[]) {
    this.list = list;
    void DataCacheUtils.save(this.key, JSON.stringify(list), week);
  }
}
