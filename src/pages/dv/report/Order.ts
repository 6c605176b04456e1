import { S } from '@/resources/S';

/** Which end of a ranking stands first. */
export class Order {
  private isDescending = true;

  get value() {
    return this.isDescending ? '1' : '0';
  }
  get text() {
    return this.isDescending ? S.loaded.from_high_to_low : S.loaded.from_low_to_high;
  }
  turn() {
    this.isDescending = !this.isDescending;
  }
}
