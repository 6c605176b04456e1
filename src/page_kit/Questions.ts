import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ApiResponse } from '@/network/ApiResponse';

/** A name, or the row that the answer fills: forms with the same rows for each part of something ask for each of them. */
type Question = string | object;

interface Running {
  work: Promise<void>;
  /** What is sent would be wrong without the answer. */
  isNeeded: () => boolean;
}
const always = () => true;
const never = () => false;
/** So long does sending wait for what it does not need. */
const moment = 1000;

/** What a page asks the server again and again, while a form is filled in for instance. Of several answers to one question the newest counts. */
export class Questions {
  private readonly running = new Map<Question, Running>();
  private readonly failed = new Map<Question, () => unknown>();

  /** `take` gets the data of a good answer. Without one it gets what is to hold `otherwise`, if anything. */
  ask<T>(
    question: Question,
    request: Promise<ApiResponse<T>>,
    take: (data: T) => unknown,
    otherwise?: T,
    isNeeded: Running['isNeeded'] = always,
  ) {
    this.failed.delete(question);
    const isNewest = () => this.running.get(question)?.work === work;
    const work: Promise<void> = request
      .then(async ({ code, data }) => {
        const holds = code === '1' && data !== null ? data : otherwise;
        if (isNewest() && holds !== undefined) await take(holds);
      })
      .finally(() => isNewest() && this.running.delete(question));
    this.running.set(question, { work, isNeeded });
    return work;
  }

  /** The same for what only saves the user some typing: a form is sent without it when it does not come soon. */
  propose<T>(question: Question, request: Promise<ApiResponse<T>>, take: (data: T) => unknown, isNeeded = never) {
    return this.ask(question, request, take, undefined, isNeeded);
  }

  /** Goes on once these have been answered or have failed: for questions that need all of the answers. */
  after(questions: Promise<void>[], goOn: () => unknown) {
    const work: Promise<void> = Promise.all(questions)
      .then(() => void goOn())
      .finally(() => this.running.delete(work));
    this.running.set(work, { work, isNeeded: always });
    return work;
  }

  /** The network has kept an answer away: it gets another chance before anything is sent. */
  askAgain(question: Question, ask: () => unknown) {
    this.failed.set(question, ask);
  }

  /** The question no longer makes sense: nobody wants the answer. */
  drop(question: Question) {
    this.running.delete(question);
  }

  /** True once all answers have been taken that are sent, those to questions that others have led to included. */
  async settled() {
    for (const ask of this.failed.values()) ask();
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
