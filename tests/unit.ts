import { beforeEach, vi } from 'vitest';

// What the app finds in a browser, and Node has not: the phone's preferences, empty before every unit test, and an address.
const preferences = new Map<string, string>();
vi.stubGlobal('localStorage', {
  getItem: (key: string) => preferences.get(key) ?? null,
  setItem: (key: string, value: string) => void preferences.set(key, value),
  removeItem: (key: string) => void preferences.delete(key),
  clear: () => preferences.clear(),
});
vi.stubGlobal('location', { hash: '' });
beforeEach(() => preferences.clear());
