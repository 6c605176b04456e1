/*
 * Runs the unit tests with the app's own Vite settings and longer timeouts.
 */
import { defineConfig, mergeConfig } from 'vitest/config';
import app from './vite.config.ts';

export default defineConfig(
  mergeConfig(app, {
    test: { include: ['{src,factory,build}/**/*.test.{ts,tsx}'], setupFiles: 'tests/unit.ts', testTimeout: 30_000 },
  }),
);
