import type { HostChannel } from './HostShell';

type Service = Record<string, (args: any) => unknown>;

/** Apart from the preferences, which lie in the same store. */
const kvKey = (key: string) => `hostShell.${key}`;
function store({ key, value }: { key: string; value: unknown }) {
  localStorage.setItem(kvKey(key), String(value));
  return true;
}

/** What a browser offers in the phone's place; a service of some weight is loaded when first needed. */
const services: Partial<Record<HostChannel, Service | (() => Promise<Service>)>> = {
  kv: {
    getString: ({ key, defaultValue }: { key: string; defaultValue: string | null }) =>
      localStorage.getItem(kvKey(key)) ?? defaultValue,
    setString: store,
    setBool: store,
  },
};

export const browserShell = {
  async call(channel: HostChannel, method: string, args: object): Promise<unknown> {
    const service = services[channel];
    const answer = (typeof service === 'function' ? await service() : service)?.[method];
    if (!answer) throw new Error(`${channel} needs the phone`);
    return (await answer(args)) ?? null;
  },
  listen(_channel: HostChannel, _onEvent: (event: unknown) => void) {},
};
