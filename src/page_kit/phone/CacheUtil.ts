import { DataCacheUtils } from '@/core_kit/DataCacheUtils';

const names = () => globalThis.caches?.keys() ?? []; // browsers keep none for a site without TLS

function sizeText(bytes: number) {
  const kilobytes = bytes / 1024;
  const [size, unit] = kilobytes < 1024 ? [kilobytes, 'KB'] : [kilobytes / 1024, 'MB'];
  return Number(size.toFixed(2)) + unit;
}

async function sizeOf(name: string) {
  const cache = await caches.open(name);
  const blobs = (await cache.matchAll()).map((reply) => reply.blob());
  return (await Promise.all(blobs)).reduce((sum, { size }) => sum + size, 0);
}

/** What the app keeps on the phone to be quicker, and can do without. */
export const CacheUtil = {
  async loadCache() {
    try {
      const files = (await names()).map(sizeOf);
      const sizes = await Promise.all([DataCacheUtils.getCacheSize(), ...files]);
      return sizeText(sizes.reduce((sum, size) => sum + size, 0));
    } catch {
      return '0KB';
    }
  },
  async clearCache() {
    await DataCacheUtils.clearCache();
    for (const name of await names()) await caches.delete(name);
  },
};
