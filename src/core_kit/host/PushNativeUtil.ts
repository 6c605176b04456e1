import { HostShell } from './HostShell';

/** Push messages to the phone. An alias is the phone number of who is signed in. */
export const PushNativeUtil = {
  turnOnPushChannel: () => HostShell.ask('push', 'turnOnPushChannel', {}),
  turnOffPushChannel: () => HostShell.ask('push', 'turnOffPushChannel', {}),
  setAlias: (alias: string) => HostShell.ask('push', 'setAlias', { alias }),
  removeAlias: (alias: string) => HostShell.ask('push', 'removeAlias', { alias }),
};
