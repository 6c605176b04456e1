import falls from 'assets/images/common/ic_jiantou_bottom_16.png';
import rises from 'assets/images/common/ic_jiantou_top_16.png';
import type { Filter } from '@/page_kit/list/Filter';
import { S } from '@/resources/S';

/** Which end of a ranking stands first. A tap turns it round. */
export class Order implements Filter {
  private isDescending = true;

  get value() {
    return this.isDescending ? '1' : '0';
  }
  get query() {
    return { sort: this.value };
  }

  column(changed: () => void) {
    return {
      title: S.loaded.sort_type,
      icon: this.isDescending ? falls : rises,
      onOpen: async () => {
        this.isDescending = !this.isDescending;
        changed();
      },
    };
  }
}
