import { HostShell } from './HostShell';

export const DvNoticeUtil = {
  /** Shows a tester what was sent. Whether the host could. */
  showNoticeForApiTest: (copyContent: string, showContent: string, title: string) =>
    HostShell.ask('notice', 'showNoticeForApiTest', { title, showContent, copyContent }, false) as Promise<boolean>,
};
