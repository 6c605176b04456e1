import { HostShell } from './HostShell';

/** The store that the app shares with the phone's own pages. */
export const KeyValueNativeUtil = {
  getString: (key: string, defaultValue: string | null = null) =>
    HostShell.ask('kv', 'getString', { key, defaultValue }) as Promise<string | null>,
  setString: (key: string, value: string) => HostShell.ask('kv', 'setString', { key, value }, false) as Promise<boolean>,
  setBool: (key: string, value: boolean) => HostShell.ask('kv', 'setBool', { key, value }, false) as Promise<boolean>,
};
