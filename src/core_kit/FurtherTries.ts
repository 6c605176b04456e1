/** When what could not be had is asked for again: later each time, as it may be gone for good. */
export class FurtherTries {
  private timer?: ReturnType<typeof setTimeout>;
  private patience = 5000;
  private areOver = false;

  plan(work: () => void) {
    if (this.areOver) return;
    this.timer = setTimeout(work, this.patience);
    this.patience *= 2;
  }
  /** Nobody looks any more. */
  end() {
    this.areOver = true;
    clearTimeout(this.timer);
  }
}
