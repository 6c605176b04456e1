import { defineConfig, mergeConfig } from 'vitest/config';
import app from './vite.config.ts';

export default defineConfig((env) =>
  mergeConfig(app(env), { test: { include: ['{src,factory,build}/**/*.test.{ts,tsx}'], testTimeout: 30_000 } }),
);
