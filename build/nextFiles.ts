import { resolve } from 'node:path';
import type { Rolldown } from 'vite';

/** What comes after the first screen: what joins it, then the page that is opened most, then what is got ready for bad times. */
export const files = {
  joining: [
    'app/afterStart.ts',
    'app/otherPages.ts',
    'pages/dv/home/Home/joining.ts',
    'ui_kit/DvRefreshList/DvRefreshFooter.tsx',
  ],
  machine: [
    'pages/dv/device/HomeDetail/HomeDetailPage.tsx',
    'pages/dv/home/HomeList/cards.ts',
    'page_kit/scan/GlobalScanUtils.ts',
  ],
  phone: ['page_kit/phone/AndroidUpdateUtil.ts', 'core_kit/host/browser/browserShell.ts'],
  login: ['pages/dv/account/Login/LoginPage.tsx'],
};

function collect(id: string, found: Set<string>, context: Rolldown.ChunkingContext) {
  if (found.has(id)) return;
  found.add(id);
  for (const imported of context.getModuleInfo(id)?.importedIds ?? []) collect(imported, found, context);
}

/**
 * Puts all that each of these needs into one file. Otherwise they would wait for the large files that all pages share, which a phone would
 * then also keep in memory before anybody needs them.
 */
export const nextFiles = (priority: number) =>
  Object.entries(files).map(([name, entries], i) => {
    const found = new Set<string>();
    return {
      debugName: name,
      priority: priority - i, // what several need comes with the first of them
      name(id: string, context: Rolldown.ChunkingContext) {
        if (!found.size) for (const entry of entries) collect(resolve(import.meta.dirname, '../src', entry), found, context);
        return found.has(id) ? name : null;
      },
    };
  });
