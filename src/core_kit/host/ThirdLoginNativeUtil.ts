/*
 * Asks the host for a WeChat login and turns its reply into one of four outcomes, with an auth
 * code on success only.
 */
import { HostShell } from './HostShell';
import { untilAnswered } from './untilAnswered';

export type WxAuthResultCode = 'success' | 'failed' | 'cancel' | 'notInstall';

const outcomes: Record<string, WxAuthResultCode> = { '0': 'success', '1': 'failed', '-1': 'cancel' };

export const ThirdLoginNativeUtil = {
  /** Asks the WeChat app who the user is. */
  async wxAuth(): Promise<{ code: WxAuthResultCode; authCode: string | null }> {
    const reply = (await untilAnswered(HostShell.ask('thirdLogin', 'wxAuth'))) as
      | { code: string; authCode?: string }
      | null
      | undefined;
    // Undefined means that Back ended the wait; null is a reply without content and counts as
    // failed.
    if (reply === undefined) return { code: 'cancel', authCode: null };
    // A code outside the table, such as '7', becomes 'notInstall'.
    const code = reply ? (outcomes[reply.code] ?? 'notInstall') : 'failed';
    return { code, authCode: (code === 'success' && reply?.authCode) || null };
  },
};
