import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ApiRequest, RequestOptions } from '@/network/Api';
import { type ApiResponse, patience } from '@/network/ApiResponse';

/** A name, or the row that the answer fills: forms with the same rows for each part of something ask for each of them. */
type Question = string | object;

interface Options<T> extends RequestOptions {
  /** What is to hold without a good answer. */
  otherwise?: T;
  /** Whether what is sent would be wrong without the answer; always, unless said otherwise. */
  isNeeded?: () => boolean;
}
interface Running {
  work: Promise<unknown>;
  isNeeded: () => boolean;
}
const always = () => true;
const never = () => false;
/** So long does sending wait for what it does not need. */
const moment = 1000;
/** The user has been told the first time. */
const quietly = { showErrorMsg: false };

/**
 * What a page asks the server beside its record, while a form is filled in for instance: unless the page wants a mask, the user goes on
 * meanwhile. Of several answers to one question the newest counts.
 */
export class Questions {
  private readonly running = new Map<Question, Running>();
  private readonly failed = new Map<Question, () => unknown>();

  constructor(private readonly page: DvPageController) {
    page.every(patience, () => this.askAgain());
  }

  /**
   * `take` gets the data of a good answer. What a weak network has kept away is asked for again, until it is there; the promise only waits for
   * the first answer.
   */
  ask<T>(question: Question, request: ApiRequest<T>, take: (data: T) => unknown, options: Options<T> = {}) {
    const { otherwise, isNeeded } = options;
    const again = { ...quietly, isNeeded: otherwise === undefined ? isNeeded : never };
    const askAgain = () => this.ask(question, request, take, again);
    return this.run(question, request, take, options, () => this.failed.set(question, askAgain));
  }

  /** The same for what only saves the user some typing: a form is sent without it when it does not come soon. */
  propose<T>(question: Question, request: ApiRequest<T>, take: (data: T) => unknown, options?: Options<T>) {
    return this.ask(question, request, take, { isNeeded: never, ...options });
  }

  /** The same for what has a second try of its own. */
  askOnce<T>(question: Question, request: ApiRequest<T>, take: (data: T) => unknown, options?: Options<T>) {
    return this.run(question, request, take, options);
  }

  private run<T>(
    question: Question,
    request: ApiRequest<T>,
    take: (data: T) => unknown,
    { otherwise, isNeeded = always, ...options }: Options<T> = {},
    onFailure?: () => unknown,
  ): Promise<ApiResponse<T>> {
    this.failed.delete(question);
    const isNewest = () => this.running.get(question)?.work === work;
    const work = this.page
      .send(request, { showLoading: false, ...options })
      .then(async (answer) => {
        if (!isNewest()) return answer;
        const isGood = answer.code === '1';
        if (!isGood) onFailure?.();
        const holds = isGood && answer.data !== null ? answer.data : otherwise;
        if (holds !== undefined) await take(holds);
        return answer;
      })
      .finally(() => isNewest() && this.running.delete(question));
    this.running.set(question, { work, isNeeded });
    return work;
  }

  /** Goes on once these have been answered or have failed: for questions that need all of the answers. */
  after(questions: Promise<unknown>[], goOn: () => unknown) {
    const work: Promise<void> = Promise.all(questions)
      .then(() => void goOn())
      .finally(() => this.running.delete(work));
    this.running.set(work, { work, isNeeded: always });
    return work;
  }

  /** The question no longer makes sense: nobody wants the answer. */
  drop(question: Question) {
    this.running.delete(question);
    this.failed.delete(question);
  }

  private askAgain() {
    for (const ask of this.failed.values()) ask();
  }

  /**
   * True once all answers have been taken that are sent, those to questions that others have led to included. What has failed gets another
   * chance before.
   */
  async settled() {
    this.askAgain();
    const end = Date.now() + moment;
    while (this.running.size) {
      const all = [...this.running.values()];
      const needed = all.filter(({ isNeeded }) => isNeeded());
      const left = end - Date.now();
      if (left <= 0 && !needed.length) break;
      const awaited = Promise.all((left > 0 ? all : needed).map(({ work }) => work));
      await (left > 0 ? Promise.race([awaited, new Promise((done) => setTimeout(done, left))]) : awaited);
    }
    return true;
  }
}

/** A page that asks. */
export type AskingPage = DvPageController & { questions: Questions };
