import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

// The first one has no windows, and needs half the time.
const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

function isProgram(file: string) {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

const onPath = () =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .find(isProgram);

/** The machine's Chromium, or the one that CHROMIUM names. Where there is none and apt may be used, Debian's is installed. */
export function findBrowser() {
  const found = process.env.CHROMIUM ?? onPath();
  if (found) return found;
  if (process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0) {
    const apt = (...args: string[]) => spawnSync('apt-get', args, { stdio: 'inherit' });
    apt('update');
    for (const name of names.slice(0, 2)) {
      apt('install', '-y', '--no-install-recommends', name, 'fonts-noto-cjk');
      const installed = onPath();
      if (installed) return installed;
    }
  }
  throw new Error('The browser tests need Chromium: install it (Debian: apt install chromium), or set CHROMIUM to its path.');
}
