import { HostShell } from './HostShell';

export const NativeUserInfoUtil = {
  /** The phone's push id; null when it has none, undefined when the host doesn't say. */
  async getUserInfo() {
    const user = (await HostShell.ask('user', 'getUserInfo')) as { pushDeviceId?: string | null } | null;
    return typeof user === 'object' && user ? (user.pushDeviceId ?? null) : undefined;
  },
};
