import { md5 } from 'js-md5';

interface DataCacheEntity {
  key: string;
  content: string;
  /** When it goes stale, -1 for never. */
  expires: number;
  lastAccess: number;
  updateTime: number;
}

const ENTRIES = 'entries';
const LAST_USE = 'lastUse';
const LIMIT = 100_000;

let database: Promise<IDBDatabase> | undefined;

const answerOf = <T>(request: IDBRequest<T>) =>
  new Promise<T>((done, fail) => {
    request.onsuccess = () => done(request.result);
    request.onerror = () => fail(request.error);
  });

async function openDatabase() {
  const request = indexedDB.open('data-cache', 1);
  request.onupgradeneeded = () =>
    request.result.createObjectStore(ENTRIES, { keyPath: 'key' }).createIndex(LAST_USE, ['lastAccess', 'updateTime']);
  const opened = await answerOf(request);
  opened.onclose = () => (database = undefined); // the browser may take it away
  return opened;
}

/** Works in one transaction. A phone without a working store has an empty cache. */
async function withEntries<T>(work: (entries: IDBObjectStore) => Promise<T>, otherwise: T) {
  try {
    const opened = await (database ??= openDatabase());
    return await work(opened.transaction(ENTRIES, 'readwrite', { durability: 'relaxed' }).objectStore(ENTRIES));
  } catch (error) {
    database = undefined;
    console.debug('DataCacheUtils', error);
    return otherwise;
  }
}

/** What was not used for longest goes first. */
async function trimToSize(entries: IDBObjectStore) {
  const excess = (await answerOf(entries.count())) - LIMIT + 1;
  if (excess <= 0) return;
  for (const key of await answerOf(entries.index(LAST_USE).getAllKeys(null, excess))) entries.delete(key);
}

/** Texts to show at once on the next visit while the server is asked again. */
export const DataCacheUtils = {
  /** The text, unless it is missing or stale. */
  get: (key: string) =>
    withEntries(async (entries) => {
      const entry = (await answerOf(entries.get(key))) as DataCacheEntity | undefined;
      if (!entry) return null;
      const now = Date.now();
      if (entry.expires !== -1 && now > entry.expires) {
        entries.delete(key);
        return null;
      }
      entries.put({ ...entry, lastAccess: now });
      return entry.content;
    }, null),

  /** Keeps a text for `maxAge` milliseconds; -1 keeps it for good. */
  save: (key: string, content: string, maxAge: number) =>
    withEntries(async (entries) => {
      const now = Date.now();
      const expires = maxAge === -1 ? -1 : now + maxAge;
      await answerOf(entries.put({ key, content, expires, lastAccess: now, updateTime: now } satisfies DataCacheEntity));
      void trimToSize(entries);
    }, undefined),

  /** The same parts give the same key. */
  createCacheKey(...parts: unknown[]) {
    const joined = parts.map((part) => String(part ?? null)).join('_');
    return joined && md5(joined);
  },

  /** In bytes. */
  getCacheSize: () =>
    withEntries(async (entries) => {
      const all = (await answerOf(entries.getAll())) as DataCacheEntity[];
      return new Blob(all.map(({ content }) => content)).size;
    }, 0),
  clearCache: () => withEntries((entries) => answerOf(entries.clear()), undefined),
};
