import { randomBytes } from 'node:crypto';
import { type Account, factories } from './accounts';
import { Clock } from './store/Clock';
import { Store } from './store/Store';

export interface StoredObject {
  type: string;
  /** What the user calls a file that he has attached. */
  name?: string;
  bytes: Uint8Array<ArrayBuffer>;
}

/** All that the servers remember: thrown away as a whole by a reset. */
export class Cloud {
  readonly clock = new Clock();
  /** Login token → whose it is. Delete one, and its login has expired. */
  readonly logins = new Map<string, Account>();
  /** Phone number → the one-time code that its next login must use. */
  readonly codes = new Map<string, string>();
  /** Phone number → the code that was last sent there by SMS. */
  readonly smsCodes = new Map<string, string>();
  /** Phone number → the digest of a password that was changed. */
  readonly passwords = new Map<string, string>();
  /** What the app put into the object store; nothing where it deleted a drawn picture. */
  readonly objects = new Map<string, StoredObject | undefined>();
  readonly #stores = new Map<string, Store>();

  store(factoryId: string) {
    if (!factories.some(({ id }) => id === factoryId)) throw new Error(`There is no factory ${factoryId}`);
    let store = this.#stores.get(factoryId);
    if (!store) {
      store = new Store(factoryId, this.clock);
      this.#stores.set(factoryId, store);
    }
    if (this.clock.runs) store.goOn();
    return store;
  }

  signIn(account: Account) {
    const key = randomBytes(16).toString('hex');
    this.logins.set(key, account);
    return key;
  }
}
