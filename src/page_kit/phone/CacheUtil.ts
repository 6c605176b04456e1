import { DataCacheUtils } from '@/core_kit/DataCacheUtils';

function sizeText(bytes: number) {
  const kilobytes = bytes / 1024;
  const [size, unit] = kilobytes < 1024 ? [kilobytes, 'KB'] : [kilobytes / 1024, 'MB'];
  return Number(size.toFixed(2)) + unit;
}

/** What the app keeps on the phone to be quicker, and can do without. */
export const CacheUtil = {
  loadCache: async () => sizeText(await DataCacheUtils.getCacheSize()),
  clearCache: () => DataCacheUtils.clearCache(),
};
