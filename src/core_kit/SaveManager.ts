import { DataCacheUtils } from './DataCacheUtils';

/** The last copy of a long list: it shows at once while the server is asked again. A new one takes the place of the old one. */
export class SaveManager {
  private readonly key: string;

  /** A copy is found again by both names: whose it is, and what it is of. */
  constructor(storeName: string, pathKey: string) {
    this.key = DataCacheUtils.createCacheKey('SaveManager', storeName, pathKey);
  }

  read = async () => DataCacheUtils.recall(this.key) ?? DataCacheUtils.get(this.key);
  save = (text: string) => DataCacheUtils.save(this.key, text, -1);
}
