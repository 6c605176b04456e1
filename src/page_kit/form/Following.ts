import { DvToast } from '@/core_kit/DvToast';
import type { ApiRequest } from '@/network/Api';
import { convert } from '@/network/convert';
import { clear, type DvFormEntity } from '@/ui_kit/DvForm/DvFormEntity';
import type { AskingPage } from '../Questions';

interface Options<A> {
  /** The rows that the answer fills. */
  rows: () => (DvFormEntity | undefined)[];
  ask: (choice: string) => ApiRequest<A>;
  /** Fills them by `suggest`, which spares what the user has typed meanwhile. */
  take: (answer: A) => unknown;
  /** The answer is only a proposal: what the user has said himself also holds for another choice. */
  isProposal?: boolean;
  /** Sending waits for the answer; unless said otherwise, as long as the user has not filled in the rows himself. */
  isNeeded?: () => boolean;
  /** Said when there is no answer. */
  failure?: string;
  /** What the rows speak of from the start. */
  first?: string | null;
}

/** Rows that follow a choice in another one: its answer fills them, and another choice empties them, for they speak of the one before. */
export class Following<A> {
  private choice: string | null;
  /** None until the server was asked, and when it could not answer. */
  private filling?: Promise<unknown>;
  /** The server could not answer: the same choice asks again. */
  hasFailed = false;
  /** What the server has said of the choice. */
  answer?: A;

  constructor(
    private readonly page: AskingPage,
    private readonly options: Options<A>,
  ) {
    this.choice = options.first ?? null;
  }

  /** After each change of the choice, whoever has made it. The promise ends when the rows are filled. */
  readonly follow = (choice: string | null = null): Promise<unknown> => {
    if (choice === this.choice && this.filling) return this.filling;
    if (choice !== this.choice && this.choice !== null) this.empty();
    const { page, options } = this;
    page.questions.drop(this);
    this.choice = choice;
    this.hasFailed = false;
    this.answer = undefined;
    this.filling = Promise.resolve();
    if (choice === null) return this.filling;
    const request = convert(options.ask(choice), (response) => {
      if (response.code !== '1') this.fail(choice);
      return response;
    });
    const take = (answer: A) => {
      this.filling ??= Promise.resolve();
      this.hasFailed = false;
      this.answer = answer;
      options.take(answer);
      page.update();
    };
    const filling = page.questions.ask(this, request, take, { isNeeded: options.isNeeded ?? this.hasOpenRow });
    this.filling = filling;
    return filling;
  };

  /** Of several failures in a row, the first one is said. */
  private fail(choice: string) {
    if (choice !== this.choice || !this.filling) return;
    this.filling = undefined;
    this.hasFailed = true;
    if (this.options.failure) DvToast.showError(this.options.failure);
  }

  /** What the user has filled in himself waits for nobody. */
  private readonly hasOpenRow = () => {
    const rows = this.options.rows();
    return !rows.length || rows.some((row) => row && !row.touched);
  };

  private empty() {
    const { rows, isProposal } = this.options;
    for (const row of rows()) if (row && !(isProposal && row.touched)) clear(row);
  }
}
