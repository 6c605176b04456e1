import { Loading } from '@/core_kit/overlay/Loading';
import type { ApiResponse } from '@/network/ApiResponse';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

const pause = 500;

/** Before a page closes. `save` holds false when something is still not saved: it is tried again, unless the user leaves without it. */
export async function saveAndLeave(save: () => Promise<boolean>): Promise<boolean> {
  if (await save().finally(Loading.hold())) return true;
  const { some_conclusion_save_failed_hint, immediate_exit: leftBtnText, continue_save: rightBtnText } = S.loaded;
  const options = { leftBtnText, rightBtnText, barrierDismissible: false };
  const again = await DvDialog.showConfirmDialog(some_conclusion_save_failed_hint, options);
  return again ? saveAndLeave(save) : true;
}

/**
 * Saves what changes while the user works on it: one thing after another, each as it is by then, so that the newest comes last. What has
 * failed is due again with the next one, and when the page is left: `onBack = () => this.autoSave.leave()`.
 */
export class AutoSave<Thing = string> {
  private readonly due = new Set<Thing>();
  private timer?: ReturnType<typeof setTimeout>;
  private running?: Promise<boolean>;

  /** `save` uses the request's own `send`, so that it arrives all the same; it gives nothing for what can't be saved as it is. */
  constructor(private readonly save: (thing: Thing) => Promise<ApiResponse<unknown> | undefined>) {}

  /** When the user pauses. */
  soon(thing: Thing) {
    this.due.add(thing);
    clearTimeout(this.timer);
    this.timer = setTimeout(() => void this.now(), pause);
  }

  /** At once. False: something is still not saved. */
  now() {
    clearTimeout(this.timer);
    this.running ??= this.run();
    return this.running;
  }

  /** Before the page closes. */
  leave() {
    return saveAndLeave(() => this.now());
  }

  private async run() {
    await undefined; // else it could end before it counts as running
    const failed = new Set<Thing>();
    try {
      // What changes meanwhile joins the end of the set, and has its turn.
      for (const thing of this.due) {
        this.due.delete(thing);
        const response = await this.save(thing);
        if (response && response.code !== '1') failed.add(thing);
        else failed.delete(thing); // it has changed since, and could be saved
      }
      return !failed.size;
    } finally {
      for (const thing of failed) this.due.add(thing);
      this.running = undefined;
    }
  }
}
