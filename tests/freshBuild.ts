import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** Refuses to test what is no longer the source. Whoever names a build by DIST knows what is in it. */
export default function refuseOldBuild() {
  if (process.env.DIST) return;
  const built = statSync('dist/index.html', { throwIfNoEntry: false })?.mtimeMs ?? 0;
  const isNewer = (file: string) => /(?<!\.test|\.demo)\.\w+$/.test(file) && statSync(join('src', file)).mtimeMs > built;
  const newer = readdirSync('src', { recursive: true, encoding: 'utf8' }).find(isNewer);
  if (newer) throw new Error(`src/${newer} is newer than the build in dist/: run npx vite build first.`);
}
