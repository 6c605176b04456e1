import { md5 } from './md5';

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

/** The last ones that were read or saved: the store answers only after the first frame of a page. */
const recent = new Map<string, DataCacheEntity>();
const RECENT_LIMIT = 10;

/** By the parts that they were made from: pages ask for the same ones again and again. */
const keys = new Map<string, string>();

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

const isStale = ({ expires }: DataCacheEntity) => expires !== -1 && Date.now() > expires;

function remember(entry: DataCacheEntity) {
  recent.delete(entry.key);
  recent.set(entry.key, entry);
  if (recent.size > RECENT_LIMIT) recent.delete(recent.keys().next().value!);
}

/** Works in one transaction. Where the phone's store does not work, it holds `otherwise`. */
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
  /** The text, if it is one of the last that were used: it is there at once. */
  recall(key: string) {
    const entry = recent.get(key);
    return entry && !isStale(entry) ? entry.content : null;
  },

  /** The text, unless it is missing or stale. What a full phone could not store is still among the last ones. */
  async get(key: string) {
    const stored = await withEntries(async (entries) => {
      const entry = (await answerOf(entries.get(key))) as DataCacheEntity | undefined;
      if (entry && isStale(entry)) entries.delete(key);
      else if (entry) entries.put({ ...entry, lastAccess: Date.now() });
      return entry;
    }, undefined);
    const isOld = stored && stored.updateTime < (recent.get(key)?.updateTime ?? 0);
    if (stored && !isOld) remember(stored);
    return DataCacheUtils.recall(key);
  },

  /** Keeps a text for `maxAge` milliseconds; -1 keeps it for good. */
  save(key: string, content: string, maxAge: number) {
    const now = Date.now();
    const entry = { key, content, expires: maxAge === -1 ? -1 : now + maxAge, lastAccess: now, updateTime: now };
    remember(entry);
    return withEntries(async (entries) => {
      await answerOf(entries.put(entry));
      void trimToSize(entries);
    }, undefined);
  },

  /** The same parts give the same key. */
  createCacheKey(...parts: unknown[]) {
    const joined = parts.map((part) => String(part ?? null)).join('_');
    if (joined && !keys.has(joined)) keys.set(joined, md5(joined));
    return keys.get(joined) ?? '';
  },

  /** In bytes. */
  getCacheSize: () =>
    withEntries(async (entries) => {
      const all = (await answerOf(entries.getAll())) as DataCacheEntity[];
      return new Blob(all.map(({ content }) => content)).size;
    }, 0),
  clearCache() {
    recent.clear();
    return withEntries((entries) => answerOf(entries.clear()), undefined);
  },
};
