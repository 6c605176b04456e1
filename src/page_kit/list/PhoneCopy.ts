import { AccountUtils } from '@/account/AccountUtils';
import type { Entity } from '@/core_kit/json/entity';
import { SaveManager } from '@/core_kit/SaveManager';
import { whenIdle } from '@/core_kit/whenIdle';

/** What the phone keeps of a list that comes whole, for each factory and plant type: `new PhoneCopy('mold', MoldEntity)`. */
export class PhoneCopy<Row> {
  private readonly store: SaveManager;

  constructor(
    what: string,
    private readonly entity: Entity<Row>,
  ) {
    this.store = new SaveManager(`factoryId${AccountUtils.getFactoryId()}`, what + AccountUtils.getSystemType());
  }

  /** Nothing when there is none, or none that can be read. */
  async read(): Promise<Row[] | undefined> {
    try {
      const text = await this.store.read();
      return text ? this.entity.list.read(JSON.parse(text)) : undefined;
    } catch {
      return undefined;
    }
  }

  keep(rows: Row[]) {
    whenIdle(() => void this.store.save(JSON.stringify(this.entity.list.write(rows))));
  }
}
