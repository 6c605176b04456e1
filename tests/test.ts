import { test as base, expect } from '@playwright/test';
import { startFactory, type Factory } from '../factory/Factory';
import { calmFinger } from './calmFinger';
import { calmHand } from './calmHand';

interface Fixtures {
  /** The stand-in factory, fresh for every test: it can answer late, wrongly or not at all, and says what it was asked. */
  factory: Factory;
  /** What the app finds in the phone's preferences; a login as the first account unless `login` is set otherwise. */
  preferences: Record<string, string>;
  login: Parameters<Factory['signIn']>[0] | null;
  /** The finger trembles: quick taps reach the app as they are. */
  trembles: boolean;
}

export const test = base.extend<Fixtures, { server: Factory }>({
  server: [
    async ({}, use) => {
      const factory = await startFactory({ dist: process.env.DIST ?? 'dist' });
      await use(factory);
      await factory.close();
    },
    { scope: 'worker' },
  ],
  // After the context: its start ends the page of the test before, which would still ask this factory.
  factory: async ({ context, server }, use) => {
    await context.setOffline(false); // the one thing that a test can leave behind
    server.reset();
    await use(server);
    expect(server.unanswered, 'requests that nobody answers').toEqual([]);
  },
  login: [{}, { option: true }],
  preferences: [{}, { option: true }],
  trembles: [false, { option: true }],
  baseURL: async ({ server }, use) => use(server.url),
  page: async ({ page, factory, login, preferences, trembles }, use) => {
    if (!trembles) await page.addInitScript(calmFinger);
    await calmHand(page);
    const stored = { ...(login && factory.signIn(login)), ...preferences };
    await page.addInitScript(
      (values) => {
        if (origin === 'null' || sessionStorage.length) return; // a reload finds what the app has left
        sessionStorage.setItem('filled', '1');
        for (const [key, value] of Object.entries(values)) localStorage.setItem(key, value);
      },
      stored as Record<string, string>,
    );
    const errors: Error[] = [];
    page.on('pageerror', (error) => errors.push(error));
    page.on('console', (message) => {
      if (/violates .*Content Security Policy/.test(message.text())) errors.push(new Error(message.text()));
    });
    await use(page);
    expect(errors, 'errors in the page').toEqual([]);
  },
});
export { expect };
