import { settings } from '../settings';

/**
 * What the phone's host shell puts into the page: a port that carries JSON texts both ways. Only the main frame of the app's own origin
 * may have it: a page that the app embeds, a manual for instance, could else ask for the login. The shell has to let the page store data,
 * which Android's web view forbids unless told otherwise: the app stays blank without. A test takes the phone's place by setting
 * `window.hostShell` before the app starts (Playwright: `page.addInitScript`):
 *
 *     window.hostShell = {
 *       postMessage(message) {
 *         const { id, channel, method } = JSON.parse(message); // channel 'lumetra/filePicker', method 'takePhoto'; also `arguments`
 *         this.onmessage({ data: JSON.stringify({ id, result: { code: 1, data: { filePath: '…' } } }) }); // or { id, error: 'No camera' }
 *       },
 *     };
 *
 * `arguments` is null where a method has none.
 *
 * Files go by their paths on the phone. A page from the web finds them at the address that the setting `hostFiles` names, whose server has to
 * let the app's origin read them.
 *
 * An event that the host sends by itself is `{ channel: 'lumetra/ossEvent', event: { tag, currentSize, totalSize } }`.
 *
 * The rest goes without messages, as in a browser: the phone's Back key goes back in the web view's history, a push message opens the address of
 * its page (`/#/MsgDetailPage?msgId=7`), and the shell hands `tel:` addresses and downloads, the app's next version for instance, to the phone.
 */
export interface HostPort {
  postMessage(message: string): void;
  onmessage?: ((message: { data: string }) => void) | null;
}
declare global {
  interface Window {
    hostShell?: HostPort;
  }
}

/** One service of the host shell each. */
export type HostChannel =
  | 'oss'
  | 'ossEvent'
  | 'filePicker'
  | 'push'
  | 'kv'
  | 'navigation'
  | 'thirdLogin'
  | 'location'
  | 'user'
  | 'scanner'
  | 'notice';

/** The host answered a call with an error. */
export class HostError extends Error {}

type Answer = { id: number; result?: unknown; error?: string } | { channel: string; event: unknown };

const waiting = new Map<number, { done(result: unknown): void; fail(error: HostError): void }>();
const listeners = new Map<string, (event: unknown) => void>();
let lastId = 0;

async function channelName(channel: HostChannel) {
  const { hostChannels, hostUserChannel } = await settings();
  return `${channel === 'user' ? hostUserChannel : hostChannels}/${channel}`;
}

function hear({ data }: { data: string }) {
  const answer = JSON.parse(data) as Answer;
  if ('channel' in answer) return listeners.get(answer.channel)?.(answer.event);
  const call = waiting.get(answer.id);
  waiting.delete(answer.id);
  if (answer.error === undefined) call?.done(answer.result ?? null);
  else call?.fail(new HostError(answer.error));
}

/** What the app says at every start, without waiting for an answer: the stand-in hears it when something else needs it. */
const atStart = ['getUserInfo', 'initOSS', 'setOrientationMode', 'turnOnPushChannel', 'setAlias'];
const early: [HostChannel, string, object | null][] = [];
let isLoaded = false;

async function standIn() {
  const { browserShell } = await import('./browser/browserShell');
  isLoaded = true;
  for (const call of early.splice(0)) void browserShell.call(...call);
  return browserShell;
}

async function callStandIn(...call: (typeof early)[0]): Promise<unknown> {
  if (!isLoaded && atStart.includes(call[1])) {
    early.push(call);
    return null;
  }
  try {
    return await (await standIn()).call(...call);
  } catch (error) {
    throw new HostError((error as Error).message, { cause: error });
  }
}

/** The services of the phone that the app runs on. Outside the host shell, the browser stands in. */
export const HostShell = {
  async call(channel: HostChannel, method: string, args: object | null = null): Promise<unknown> {
    const port = window.hostShell;
    if (!port) return callStandIn(channel, method, args);
    const name = await channelName(channel);
    port.onmessage = hear;
    return new Promise((done, fail) => {
      waiting.set(++lastId, { done, fail });
      port.postMessage(JSON.stringify({ id: lastId, channel: name, method, arguments: args }));
    });
  },

  /** A call whose failure on the host's side is logged and gives `otherwise`. */
  async ask(channel: HostChannel, method: string, args?: object, otherwise: unknown = null): Promise<unknown> {
    try {
      return await HostShell.call(channel, method, args);
    } catch (error) {
      if (!(error instanceof HostError)) throw error;
      console.debug(`${method}: ${error.message}`);
      return otherwise;
    }
  },

  /** Hears the events that the host sends by itself. */
  async listen(channel: HostChannel, onEvent: (event: unknown) => void) {
    const port = window.hostShell;
    if (!port) return (await standIn()).listen(channel, onEvent);
    listeners.set(await channelName(channel), onEvent);
    port.onmessage = hear;
  },
};
