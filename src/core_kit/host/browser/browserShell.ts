import { copyText } from '@/core_kit/copyText';
import { DvSpUtil } from '@/core_kit/DvSpUtil';
import { DvToast } from '@/core_kit/DvToast';
import type { HostChannel } from '@/core_kit/host/HostShell';
import { leaveApp } from '@/core_kit/pages/backKey';
import { Navigator } from '@/core_kit/pages/Navigator';
import { browserFilePicker } from './browserFilePicker';
import { browserStore } from './browserStore';
import { browserTexts } from './browserTexts';

type Service = Record<string, (args: any) => unknown>;

/** Apart from the preferences, which lie in the same store. */
const kvKey = (key: string) => `hostShell.${key}`;
function keep({ key, value }: { key: string; value: unknown }) {
  DvSpUtil.setString(kvKey(key), String(value));
  return true;
}

async function open({ pageName, params }: { pageName: string; params: { title: string; url: string } }) {
  if (!pageName.startsWith('share')) return DvToast.showNormal(browserTexts().phoneOnly);
  const { title, url } = params;
  if (typeof navigator.share === 'function') return navigator.share({ title, url }).catch(() => {}); // the user may change his mind
  await copyText(url);
  DvToast.showNormal(browserTexts().copied);
}

const locate = () => new Promise<GeolocationPosition>((done, fail) => navigator.geolocation.getCurrentPosition(done, fail));

/** What a browser offers in the phone's place. What weighs something is loaded when first needed. */
const services: Record<HostChannel, Service | (() => Promise<Service>)> = {
  oss: browserStore,
  ossEvent: {},
  filePicker: browserFilePicker,
  scanner: async () => (await import('./browserScanner')).browserScanner,
  notice: async () => (await import('./browserNotice')).browserNotice,
  kv: {
    getString: ({ key, defaultValue }) => DvSpUtil.getString(kvKey(key), defaultValue),
    setString: keep,
    setBool: keep,
  },
  navigation: {
    open,
    /** There is no page of the phone to go back to: the main page takes its place, and from there the way leads out. */
    close: () => (Navigator.currentName() === '/MainPage' ? leaveApp() : Navigator.clearAndPush('/MainPage')),
    setOrientationMode: ({ orientationMode }) =>
      screen.orientation.lock?.(orientationMode === 0 ? 'portrait' : 'any').catch(() => {}), // only granted in full screen
  },
  location: {
    async startLocation() {
      const { latitude, longitude } = (await locate()).coords;
      return { latitude, longitude, address: `${latitude.toFixed(5)}, ${longitude.toFixed(5)}` };
    },
    stopLocation() {},
  },
  thirdLogin: { wxAuth: () => ({ code: '2' }) },
  // Nothing pushes messages to a browser, and it has no push id.
  push: { turnOnPushChannel() {}, turnOffPushChannel() {}, setAlias() {}, removeAlias() {} },
  user: { getUserInfo() {} },
};

export const browserShell = {
  async call(channel: HostChannel, method: string, args: object | null): Promise<unknown> {
    const service = services[channel];
    const answer = (typeof service === 'function' ? await service() : service)[method];
    if (!answer) throw new Error(`The browser has no ${channel} ${method}`);
    return (await answer(args)) ?? null;
  },
  /** The progress of uploads is all that is ever told without being asked. */
  listen(channel: HostChannel, onEvent: (event: unknown) => void) {
    if (channel === 'ossEvent') browserStore.onProgress = onEvent;
  },
};
