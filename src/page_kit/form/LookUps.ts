import type { ApiResponse } from '@/network/ApiResponse';

/** What a page asks the server again and again, while a form is filled in for instance. Of several answers to one question the newest counts. */
export class LookUps {
  private readonly running = new Map<string, Promise<void>>();

  /** `take` gets the data of a good answer. */
  ask<T>(question: string, request: Promise<ApiResponse<T>>, take: (data: T) => unknown) {
    const isNewest = () => this.running.get(question) === work;
    const work: Promise<void> = request
      .then(async ({ code, data }) => {
        if (isNewest() && code === '1' && data !== null) await take(data);
      })
      .finally(() => isNewest() && this.running.delete(question));
    this.running.set(question, work);
    return work;
  }

  /** The question no longer makes sense: nobody wants the answer. */
  drop(question: string) {
    this.running.delete(question);
  }

  /** Once all answers have been taken, those to questions that others have led to included. */
  async settled() {
    while (this.running.size) await Promise.all(this.running.values());
  }
}
