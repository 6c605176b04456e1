import { resolve } from 'node:path';
import type { Rolldown } from 'vite';

/** What comes after the first screen, in this order: what joins it, then the page that is opened most. */
const entries = {
  'app/afterStart.ts': 'joining',
  'pages/dv/home/Home/joining.ts': 'joining',
  'pages/dv/device/HomeDetail/HomeDetailPage.tsx': 'machine',
  'pages/dv/account/Login/LoginPage.tsx': 'login',
  'page_kit/phone/AndroidUpdateUtil.ts': 'login',
  'core_kit/host/browser/browserShell.ts': 'login',
};

/**
 * Puts all that each of these needs into one file. Otherwise they would wait for the large files that all pages share, which a phone would
 * then also keep in memory before anybody needs them.
 */
export function nextFiles() {
  const names = new Map<string, string>();
  const collect = (id: string, name: string, context: Rolldown.ChunkingContext) => {
    if (names.has(id)) return;
    names.set(id, name);
    for (const imported of context.getModuleInfo(id)?.importedIds ?? []) collect(imported, name, context);
  };
  return (id: string, context: Rolldown.ChunkingContext) => {
    if (!names.size) {
      for (const [file, name] of Object.entries(entries)) collect(resolve(import.meta.dirname, '../src', file), name, context);
    }
    return names.get(id) ?? null;
  };
}
