import { whileHeard } from '../http/silence';
import { HostShell } from './HostShell';

/** The store that the app shares with the phone's own pages. */
export const KeyValueNativeUtil = {
  /** What the phone doesn't tell within two seconds counts as none: whole pages wait for it. */
  async getString(key: string, defaultValue: string | null = null) {
    const ask = () => HostShell.ask('kv', 'getString', { key, defaultValue });
    return ((await (window.hostShell ? whileHeard(ask, 2000) : ask())) ?? null) as string | null;
  },
  setString: (key: string, value: string) => HostShell.ask('kv', 'setString', { key, value }, false) as Promise<boolean>,
  setBool: (key: string, value: boolean) => HostShell.ask('kv', 'setBool', { key, value }, false) as Promise<boolean>,
};
