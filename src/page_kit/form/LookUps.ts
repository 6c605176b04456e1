import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ApiResponse } from '@/network/ApiResponse';

/** A name, or the row that the answer fills: forms with the same rows for each part of something ask for each of them. */
type Question = string | object;

/** What a page asks the server again and again, while a form is filled in for instance. Of several answers to one question the newest counts. */
export class LookUps {
  private readonly running = new Map<Question, Promise<void>>();

  /** `take` gets the data of a good answer. Without one it gets what is to hold `otherwise`, if anything. */
  ask<T>(question: Question, request: Promise<ApiResponse<T>>, take: (data: T) => unknown, otherwise?: T) {
    const isNewest = () => this.running.get(question) === work;
    const work: Promise<void> = request
      .then(async ({ code, data }) => {
        const holds = code === '1' && data !== null ? data : otherwise;
        if (isNewest() && holds !== undefined) await take(holds);
      })
      .finally(() => isNewest() && this.running.delete(question));
    this.running.set(question, work);
    return work;
  }

  /** Goes on once these have been answered or have failed: for questions that need all of the answers. */
  after(questions: Promise<void>[], goOn: () => unknown) {
    const work: Promise<void> = Promise.all(questions)
      .then(() => void goOn())
      .finally(() => this.running.delete(work));
    this.running.set(work, work);
    return work;
  }

  /** The question no longer makes sense: nobody wants the answer. */
  drop(question: Question) {
    this.running.delete(question);
  }

  /** Once all answers have been taken, those to questions that others have led to included. */
  async settled() {
    while (this.running.size) await Promise.all(this.running.values());
  }
}

/** A page that asks. */
export type AskingPage = DvPageController & { lookUps: LookUps };
