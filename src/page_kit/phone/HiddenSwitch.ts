import { DvToast } from '@/core_kit/DvToast';

/** A switch for testers behind a part of a page: six taps, each within 400 ms of the one before, turn it on or off. */
export class HiddenSwitch {
  private taps = 0;
  private lastTap = 0;

  constructor(
    private readonly name: string,
    private readonly isOn: () => boolean,
    private readonly turn: (on: boolean) => unknown,
  ) {}

  async tap() {
    const now = Date.now();
    this.taps = now - this.lastTap < 400 ? this.taps + 1 : 0;
    this.lastTap = now;
    if (this.taps < 5) return;
    this.taps = 0;
    await this.turn(!this.isOn());
    DvToast.showNormal(`${this.name}已 ${this.isOn() ? '开启' : '关闭'}`);
  }
}
