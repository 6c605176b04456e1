import { browserTransport, HttpError } from './Http';

/** How long the network may be away before a file is given up, and how long nothing may come before it is asked for anew, in milliseconds. */
const PATIENCE = 20_000;
const SILENCE = 6500;
/** How long until what nobody else would ask for is loaded anew. */
const PAUSE = 10_000;

const wait = (time: number) => new Promise((done) => setTimeout(done, time));

/** The files that are on their way, by address. */
const coming = new Map<string, Promise<string>>();

async function ask(url: string, priority?: RequestPriority) {
  try {
    const { status, body } = await browserTransport({ method: 'GET', url, priority, timeout: SILENCE });
    if (status >= 500) throw new HttpError('unreachable');
    if (status !== 200) throw new Error(`${url}: ${status}`);
    return body;
  } finally {
    coming.delete(url);
  }
}

/** The text of one of the app's own files. */
export async function readFile(url: string, priority?: RequestPriority) {
  for (const end = performance.now() + PATIENCE; ; await wait(500)) {
    try {
      if (!coming.has(url)) coming.set(url, ask(url, priority));
      return await coming.get(url)!;
    } catch (error) {
      if (!(error instanceof HttpError) || performance.now() > end) throw error;
    }
  }
}

/** Loads what joins a page by itself, however long the network is away: nobody would ask for it again. */
export async function untilThere<File>(load: () => Promise<File>): Promise<File> {
  for (;;) {
    try {
      return await load();
    } catch (error) {
      if (!(error instanceof HttpError)) throw error;
    }
    await wait(PAUSE);
  }
}
