import { text, type Field } from '../json/entity';

export interface Route {
  name: string;
  /** What the opening call passed. */
  args: unknown;
  /** The query of the opened name, as texts. */
  params: Record<string, string>;
  /** What whoever opened the page is told when it is left by Back: true as soon as it has changed something, false if only others may have. */
  outcome?: unknown;
  /** Closes the page with this result, wherever it lies. */
  close(result?: unknown): void;
}

/** Something that can be asked for, and given up. */
interface Request<Options, Answer> {
  send(options: Options & { cancelToken: AbortSignal }): Promise<Answer>;
}

type Consent = boolean | Promise<boolean>;

/** Asks one after the other, until one of them says no. */
function allAgree([ask, ...others]: (() => Consent)[]): Consent {
  if (!ask) return true;
  const answer = ask();
  if (answer instanceof Promise) return answer.then((agrees) => agrees && allAgree(others));
  return answer && allAgree(others);
}

/**
 * What a screen knows and does. It lives as long as its route: closing the route ends its requests and its periodic work. Nothing
 * after an `await` on a request runs once the page has closed, so no screen needs a guard of its own.
 */
export class DvPageController<Args extends object = object> {
  private readonly life = new AbortController();
  private readonly parts = new Set<DvPageController>();
  private whole?: DvPageController;
  private covered = false;
  private stale = false;
  /** Something runs that `once` has begun. */
  isWorking = false;
  /** The user has filled in something that was not sent since. */
  hasEdits = false;
  /** Set by the view. */
  draw = () => {};

  constructor(readonly route: Route) {}

  onInit() {}
  onClose() {}
  /** The page, or the part of one, no longer shows: another lies over it, or another tab was chosen. */
  didPushNext() {}
  /** It shows again. */
  didPopNext() {}
  /**
   * Back, by key or in the head bar: false keeps the page open, a promise until it holds true. Its parts are asked first: the one that shows,
   * and those with edits.
   */
  onBack(): Consent {
    return true;
  }

  /**
   * Does one work at a time, from its questions to its end: what the page would begin meanwhile does not happen, and Back does not
   * close it. Parts share it with their page.
   */
  async once<T>(work: () => Promise<T>): Promise<T | undefined> {
    if (this.whole) return this.whole.once(work);
    if (this.isWorking) return undefined;
    this.isWorking = true;
    try {
      return await work();
    } finally {
      this.isWorking = false;
    }
  }

  /** Draws the page with the state as it is now; a page that does not show is drawn when it shows again. */
  update() {
    this.stale = this.isCovered;
    if (!this.stale) this.draw();
  }

  /** Asks the server. The request ends when the page closes: of what follows it, only `finally` then runs. */
  send<Answer, Options extends object = object>(request: Request<Options, Answer>, options?: Options): Promise<Answer> {
    return request.send({ ...options!, cancelToken: this.cancelToken });
  }

  /** Aborted when the page closes. */
  get cancelToken() {
    return this.life.signal;
  }

  getArg<K extends keyof Args>(key: K) {
    return (this.route.args as Partial<Args> | null | undefined)?.[key];
  }

  getParams(key: string): string | undefined {
    return this.route.params[key];
  }

  /** An input that comes as an argument from inside the app, or as a text in a link: one that is no text needs its reader. */
  getArgOrParams<K extends keyof Args & string>(
    key: K,
    ...[field = text]: Args[K] extends string | null | undefined ? [field?: Field<any>] : [field: Field<any>]
  ): Args[K] | undefined {
    return this.getArg(key) ?? field.read(this.getParams(key)) ?? undefined;
  }

  /**
   * Does `work` at the end of every period, but not while the page is covered or the app in the background: what was left out there is done
   * as soon as the user is back. Returns how to end it.
   */
  every(period: number, work: () => void) {
    let lookedAt = Date.now();
    const look = () => {
      if (document.hidden) return;
      lookedAt = Date.now();
      if (!this.isCovered) work();
    };
    const timer = setInterval(look, period);
    const end = new AbortController();
    // No timer has run while the phone slept.
    addEventListener('visibilitychange', () => Date.now() - lookedAt >= period && look(), { signal: end.signal });
    const stop = () => {
      clearInterval(timer);
      end.abort();
    };
    this.cancelToken.addEventListener('abort', stop, { signal: end.signal });
    return stop;
  }

  /** The controller of a part of this page, a tab for instance: it closes with the page. `context` is what it may know of the page. */
  addPart<C extends DvPageController, Context>(Controller: new (route: Route, context?: Context) => C, context?: Context): C {
    const part = new Controller(this.route, context);
    part.whole = this;
    this.parts.add(part);
    part.onInit();
    return part;
  }

  /** Closes a part before its page. */
  closePart(part: DvPageController) {
    if (this.parts.delete(part)) part.close();
  }

  /** Says whether something lies over the page, or hides the part. */
  cover(covered: boolean) {
    const all = this.withParts();
    const before = all.map((part) => part.isCovered);
    this.covered = covered;
    all.forEach((part, i) => {
      if (part.isCovered === before[i]) return;
      if (part.isCovered) part.didPushNext();
      else part.didPopNext();
      if (part.stale) part.update();
    });
  }

  /** Whether Back may close the page. */
  mayClose(): Consent {
    const parts = [...this.parts].filter(({ covered, hasEdits }) => !covered || hasEdits);
    return allAgree([...parts.map((part) => () => part.mayClose()), () => this.onBack()]);
  }

  close() {
    for (const part of this.parts) this.closePart(part);
    this.onClose();
    this.life.abort();
  }

  /** Another page lies over it, or the part does not show. */
  get isCovered(): boolean {
    return this.covered || Boolean(this.whole?.isCovered);
  }

  private withParts(): DvPageController[] {
    return [this, ...[...this.parts].flatMap((part) => part.withParts())];
  }
}
