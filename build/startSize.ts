import { gzipSync } from 'node:zlib';
import type { Plugin, Rolldown } from 'vite';

const LIMIT = 25 * 1024;

/** Refuses a build whose first screen has grown: every page that comes can add to it without anybody noticing. */
export const startSize = (): Plugin => ({
  name: 'start-size',
  apply: 'build',
  writeBundle(_, bundle) {
    const isFirst = (file: Rolldown.OutputAsset | Rolldown.OutputChunk) =>
      file.type === 'chunk' ? file.name === 'start' : file.fileName === 'index.html';
    const size = Object.values(bundle)
      .filter(isFirst)
      .reduce((sum, file) => sum + gzipSync(file.type === 'chunk' ? file.code : file.source, { level: 9 }).length, 0);
    if (size > LIMIT)
      this.error(
        `The first screen has ${size} bytes, zipped, and may have ${LIMIT}: load later what it can do without (CONTRIBUTING.md).`,
      );
  },
});
