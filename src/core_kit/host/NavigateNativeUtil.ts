import { Navigator } from '../pages/Navigator';
import { HostShell } from './HostShell';

/** What the host turns the screen to: the code that it knows it by. */
export const OrientationMode = { portrait: 0, auto: 2 } as const;
export type OrientationMode = (typeof OrientationMode)[keyof typeof OrientationMode];

export type NativePage = 'CloudSchool' | 'BLE' | 'shareDD' | 'shareWX';

export const NavigateNativeUtil = {
  openNativePage: (pageName: NativePage, params: Record<string, string | null>) =>
    void HostShell.ask('navigation', 'open', { pageName, params }),
  /** Leaves a page that the phone may have opened by itself: on the first page, the host closes the app's window. */
  async closeNativePage(this: void) {
    if (Navigator.canGoBack()) Navigator.leave();
    else await HostShell.ask('navigation', 'close');
  },
  setOrientationMode: (orientationMode: OrientationMode) =>
    HostShell.ask('navigation', 'setOrientationMode', { orientationMode }),
};
