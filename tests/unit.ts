import { beforeEach, vi } from 'vitest';

// What the app finds in a browser, and Node has not: the phone's preferences, empty before every unit test, an address, a network and its events.
const preferences = new Map<string, string>();
vi.stubGlobal('localStorage', {
  getItem: (key: string) => preferences.get(key) ?? null,
  setItem: (key: string, value: string) => void preferences.set(key, value),
  removeItem: (key: string) => void preferences.delete(key),
  clear: () => preferences.clear(),
});
vi.stubGlobal('location', { hash: '' });
vi.stubGlobal('navigator', { onLine: true });
const browser = new EventTarget();
vi.stubGlobal('addEventListener', browser.addEventListener.bind(browser));
vi.stubGlobal('dispatchEvent', browser.dispatchEvent.bind(browser));
beforeEach(() => preferences.clear());
