import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { RequestOptions } from '@/network/Api';
import { type ApiResponse, isRefusal } from '@/network/ApiResponse';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

/** A page whose parts save themselves. */
export type SavingPage = DvPageController & { readonly autoSave: AutoSave };

/**
 * Tells the server of a thing as it is by then, with these options and the request's own `send`, so that it arrives all the same. Gives
 * nothing for what need not be saved, or can't be as it is.
 */
type Save<Thing> = (thing: Thing, options?: RequestOptions) => Promise<ApiResponse<unknown> | undefined>;

const pause = 500;
const retryPause = 10_000;
const notSaved = new Error('Not saved');

/**
 * Saves what changes on a page while the user works on it: things side by side, but of each thing one value after the other, so that the
 * newest comes last. What could not be saved is tried again after some seconds, when the network is back, and when the page is left:
 * `onBack() { return this.autoSave.leave(); }`.
 */
export class AutoSave {
  /** What has changed, or could not be saved. */
  private readonly due = new Map<unknown, Save<any>>();
  private readonly running = new Map<unknown, Promise<void>>();
  private timer?: ReturnType<typeof setTimeout>;
  private last: Promise<unknown> = Promise.resolve();
  private hasStopped = false;

  constructor(private readonly page: DvPageController) {
    const retry = () => void this.now({ showErrorMsg: false }); // the user knows
    page.every(retryPause, retry);
    addEventListener('online', retry, { signal: page.cancelToken });
  }

  /** The user looks on and has a network: a choice that is refused is taken back, and he chooses again. Else it waits like all the rest. */
  get mayTakeBack() {
    return !this.page.isWorking && navigator.onLine;
  }

  /** With the next try of what could not be saved. */
  later<Thing>(thing: Thing, save: Save<Thing>) {
    this.due.set(thing, save);
  }
  /** When the user pauses. */
  soon<Thing>(thing: Thing, save: Save<Thing>) {
    this.later(thing, save);
    clearTimeout(this.timer);
    this.timer = setTimeout(() => void this.now(), pause);
  }

  /** All at once. False as soon as something could not be saved. */
  async now(options?: RequestOptions): Promise<boolean> {
    clearTimeout(this.timer);
    if (this.hasStopped) return true;
    for (const [thing, save] of this.due) {
      if (!this.running.has(thing)) this.running.set(thing, this.run(thing, save, options));
    }
    try {
      await Promise.all(this.running.values());
    } catch (error) {
      if (error !== notSaved) throw error;
      return false;
    }
    return !this.running.size || this.now(options);
  }

  /** Before the server judges by what it has. False when something could not be saved, which `failure` says, or when Back has given up the wait. */
  async complete(failure?: string) {
    const isSaved = await untilBack(this.now());
    if (isSaved === false && failure) DvToast.showBelow(failure);
    return Boolean(isSaved);
  }

  /** For what goes out whole, whichever part of it has changed: one request follows the other, each with what holds by then. */
  inTurn<Answer>(send: () => Promise<Answer>): Promise<Answer> {
    const answer = this.last.then(send);
    this.last = answer.catch(() => {});
    return answer;
  }

  /** What waits is given up: the server takes nothing more. */
  stop() {
    this.hasStopped = true;
  }

  /** Whether the server does not have a thing as it is, and is to get it. */
  has = (thing: unknown) => !this.hasStopped && (this.due.has(thing) || this.running.has(thing));

  /** Once a thing is not on its way any more. */
  async settled(thing: unknown) {
    while (this.running.has(thing)) await this.running.get(thing)!.catch(() => {});
  }

  /** Before the page closes: the user may go without what could not be saved, or takes too long, try again, or stay. */
  async leave(): Promise<boolean> {
    if (await untilBack(this.now())) return true;
    const { some_conclusion_save_failed_hint, immediate_exit: leftBtnText, continue_save: rightBtnText } = S.loaded;
    const again = await DvDialog.showConfirmDialog(some_conclusion_save_failed_hint, { leftBtnText, rightBtnText });
    return again ? this.leave() : again === false;
  }

  /** Ends with `notSaved` at once, so that nobody waits for the others in vain. */
  private async run(thing: unknown, save: Save<any>, options?: RequestOptions) {
    this.due.delete(thing);
    const response = await save(thing, options).finally(() => this.running.delete(thing));
    const isSaved = !response || response.code === '1';
    if (response && isRefusal(response)) this.page.route.outcome ??= false; // a colleague may have ended it: whoever has opened the page looks
    if (this.due.has(thing)) void this.now(); // it has changed meanwhile
    else if (!isSaved) this.due.set(thing, save);
    if (!isSaved) throw notSaved;
  }
}
