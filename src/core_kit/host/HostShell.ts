import { settings } from '../settings';

/** What the phone's host shell puts into the page: a port that carries JSON texts both ways. */
interface HostPort {
  postMessage(message: string): void;
  onmessage?: (message: { data: string }) => void;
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

function listen(port: HostPort) {
  port.onmessage = ({ data }) => {
    const answer = JSON.parse(data) as Answer;
    if ('channel' in answer) return listeners.get(answer.channel)?.(answer.event);
    const call = waiting.get(answer.id);
    waiting.delete(answer.id);
    if (answer.error === undefined) call?.done(answer.result ?? null);
    else call?.fail(new HostError(answer.error));
  };
}

/** The services of the phone that the app runs on. Outside the host shell, the browser stands in. */
export const HostShell = {
  async call(channel: HostChannel, method: string, args?: object): Promise<unknown> {
    const port = window.hostShell;
    if (!port) return (await import('./browserShell')).browserShell.call(channel, method, args);
    if (!port.onmessage) listen(port);
    const id = ++lastId;
    const name = await channelName(channel);
    return new Promise((done, fail) => {
      waiting.set(id, { done, fail });
      port.postMessage(JSON.stringify({ id, channel: name, method, arguments: args }));
    });
  },

  /** Hears the events that the host sends by itself. */
  async listen(channel: HostChannel, onEvent: (event: unknown) => void) {
    if (window.hostShell) listeners.set(await channelName(channel), onEvent);
    else (await import('./browserShell')).browserShell.listen(channel, onEvent);
  },
};
