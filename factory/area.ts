import type { Account } from './accounts';
import type { Cloud } from './Cloud';
import type { Person, Plant, PlantType } from './store/Plant';
import type { Store } from './store/Store';

/** What an answer is made from. */
export interface OpenCall {
  /** The fields of the query or the form, the texts of a JSON body, and the named parts of the path. */
  params: Record<string, string | undefined>;
  /** A field without which the call makes no sense: if it is missing, the call counts as one that nobody answers. Whoever changes something has to fill it in, too. */
  need: (name: string) => string;
  /** What a form has brought. */
  files: File[];
  /** The body, when it is JSON. */
  json: any;
  /** Where this server is reached, such as `http://localhost:5000`. */
  origin: string;
  cloud: Cloud;
}

export interface Call extends OpenCall {
  /** The records of the factory that was called, … */
  store: Store;
  /** … those of the plant type that the path or else the app names, … */
  plant: Plant;
  type: PlantType;
  /** … and who is signed in. */
  user: Person;
  account: Account;
}

export interface Route {
  method: 'GET' | 'POST';
  path: string;
  login: boolean;
  answer: (call: Call) => unknown;
}

const route = (method: Route['method'], path: string, answer: Route['answer'], login = true): Route => ({
  method,
  path,
  answer,
  login,
});

/**
 * Says what a path answers: the `data` of the envelope.
 *
 * The path is that of every factory's server, or begins with `/` and is that of another host. Braces give the paths of one
 * operation, as in a shell: `{v2,nimbra_cnc_info_manage/v1/{cnc,assembly}}/GET/listGroups`.
 */
export const get = (path: string, answer: (call: Call) => unknown) => route('GET', path, answer);
export const post = (path: string, answer: (call: Call) => unknown) => route('POST', path, answer);

/** The same for what needs no login. */
export const open = {
  get: (path: string, answer: (call: OpenCall) => unknown) => route('GET', path, answer, false),
  post: (path: string, answer: (call: OpenCall) => unknown) => route('POST', path, answer, false),
};

/** What an answer holds beside its `data`. */
export class Answer {
  constructor(fields: object = {}) {
    Object.assign(this, fields);
  }
}

/** One page of a long list: `pageIndex` is what the app sends, be it called so or `page`. */
export class Page extends Answer {
  readonly data: unknown[];
  readonly generalPage: number;
  readonly currentPage: number;

  constructor(rows: unknown[], pageIndex = '1', size = 20) {
    super();
    this.currentPage = Number(pageIndex);
    this.generalPage = Math.ceil(rows.length / size);
    this.data = rows.slice((this.currentPage - 1) * size, this.currentPage * size);
  }
}

export class Refusal extends Error {
  constructor(
    message: string,
    readonly code = '0',
  ) {
    super(message);
  }
}

/** Ends the answer with a message for the user. */
export function refuse(message: string, code?: string): never {
  throw new Refusal(message, code);
}

/** How much a form says there is of something: nothing of it makes no sense. */
export const amountOf = (sent: string | number | null | undefined) => (Number(sent) > 0 ? Number(sent) : refuse('数量必须大于0'));

/** `v1/{imm,cnc}/GET/x` → `v1/imm/GET/x`, `v1/cnc/GET/x` */
export function expand(path: string): string[] {
  const [, before, choices, after] = /^(.*)\{([^{}]*)\}(.*)$/.exec(path) ?? [];
  return choices === undefined ? [path] : [...new Set(choices.split(',').flatMap((choice) => expand(before + choice + after)))];
}
