import { DataCacheUtils } from '@/core_kit/DataCacheUtils';
import type { Entity } from '@/core_kit/json/entity';
import { whenIdle } from '@/core_kit/whenIdle';
import { DataCacheUtilsEx } from '../phone/DataCacheUtilsEx';

/** What the phone keeps of a list that comes whole, for this user in this factory: `new PhoneCopy('mold', MoldEntity)`. */
export class PhoneCopy<Row> {
  private readonly key: string;

  constructor(
    what: string,
    private readonly entity: Entity<Row>,
  ) {
    this.key = DataCacheUtilsEx.newCacheKey('PhoneCopy', what);
  }

  /** Nothing when there is none, or none that can be read. */
  async read(): Promise<Row[] | undefined> {
    try {
      const text = DataCacheUtils.recall(this.key) ?? (await DataCacheUtils.get(this.key));
      return text ? this.entity.list.read(JSON.parse(text)) : undefined;
    } catch {
      return undefined;
    }
  }

  keep(rows: Row[]) {
    whenIdle(() => void DataCacheUtils.save(this.key, JSON.stringify(this.entity.list.write(rows)), -1));
  }
}
