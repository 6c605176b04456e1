import { AccountUtils } from '@/account/AccountUtils';
import { exitLogin } from '@/account/exitLogin';
import { SpUtil } from '@/account/SpUtil';
import { DvToast } from '@/core_kit/DvToast';
import { Http, HttpError, type HttpRequest, type Transport } from '@/core_kit/http/Http';
import type { Field } from '@/core_kit/json/entity';
import { parseJson } from '@/core_kit/json/parseJson';
import { Loading } from '@/core_kit/overlay/Loading';
import { S } from '@/resources/S';
import { goLoginPage } from '@/router/HomeRoute';
import { failure, readResponse, type ApiResponse } from './ApiResponse';
import { askAheadNextTime } from './askAhead';

/** The path of an operation: the same for all plant types, or one for each. `{type}` in it stands for imm, cnc or assembly. */
export type Path = string | { imm?: string; cnc?: string; assembly?: string; other?: string };
type Value = string | number | boolean | null | undefined;
/** Values of null and undefined are not sent; a list goes out as one field for each of its values, all under its name. */
export type Values = Record<string, Value | readonly Value[]>;

export interface RequestOptions {
  /** Ends the request: of what follows it, only `finally` then runs. */
  cancelToken?: AbortSignal;
  /** Blocks touches while the request runs, once it has taken `showLoadingDelay` milliseconds. */
  showLoading?: boolean;
  showLoadingDelay?: number;
  /** Says a failure in a toast; true unless said otherwise. */
  showErrorMsg?: boolean;
  /** Codes that the caller speaks of himself. */
  expected?: string[];
  /** What the toast says when the server says nothing. */
  errorMsg?: string;
  headers?: Record<string, string>;
  /** What carries the request, when it is not the app's own transport. */
  transport?: Transport;
}

export interface GetOptions extends RequestOptions {
  query?: Values;
  /** The first screen waits for this request: under this name it is sent ahead at the next start. */
  askAhead?: string;
  /** False for the few that change something. */
  onlyAsks?: boolean;
  /** The whole answer is the record, and need not say by a code that it is one. */
  needsNoCode?: boolean;
}

export interface PostOptions extends RequestOptions {
  form?: Values;
  /** It changes nothing on the server: nobody needs to know that its answer was lost. */
  onlyAsks?: boolean;
  /** Sent twice it does no harm: after a lost answer, the user may send it again without a question. */
  isRepeatable?: boolean;
  /** Sent as it is, in place of a form; the common parameters then stay away. `json` and `multipart` make one with them (./bodies.ts). */
  body?: BodyInit | Promise<BodyInit>;
}

/**
 * What the server is to be asked. `this.send(…)` of a page asks it and ends with the page; `send()` alone is for what must arrive, and for
 * what no page waits for.
 */
export interface ApiRequest<T> {
  send(options?: RequestOptions): Promise<ApiResponse<T>>;
}

const types = { IMM: 'imm', CNC: 'cnc', ASSEMBLY: 'assembly' } as const;

/** Where an operation is found: on the chosen factory's server, unless it has an address of its own. */
export function addressOf(path: Path) {
  const type = types[AccountUtils.getSystemType()] ?? 'imm';
  const chosen = typeof path === 'string' ? path : (path[type] ?? path.other);
  if (!chosen) throw new Error('This plant type has no such operation');
  return chosen.startsWith('http') ? chosen : AccountUtils.getServerIp() + chosen.replace('{type}', type);
}

/** What every request tells the server of who asks. */
const globalParams = (): Values => ({
  key: AccountUtils.getToken(),
  language: AccountUtils.getLanguage(),
  type: 'Android',
  systemType: AccountUtils.getSystemType(),
});

/** The caller's own come first, and win over the common ones. */
export function parameters(own: Values = {}) {
  const all = Object.entries({ ...own, ...globalParams(), ...own }).flatMap(([name, value]) =>
    [value].flat().map((one) => [name, one]),
  );
  return new URLSearchParams(all.filter(([, value]) => value !== null && value !== undefined) as [string, string][]);
}

function reasonOf(error: unknown) {
  const { connect_time_out_hint, response_time_out_hint, response_error_hint } = S.loaded;
  if (!(error instanceof HttpError)) console.error(error);
  else if (error.kind === 'timeout') return response_time_out_hint;
  else if (!navigator.onLine) return connect_time_out_hint;
  return response_error_hint;
}

/** `mayHaveArrived`: the request may have reached the server, and have changed something there. */
function failureOf(error: unknown, mayHaveArrived: boolean, isRepeatable?: boolean) {
  const reason = reasonOf(error);
  const hint = mayHaveArrived && !isRepeatable ? S.loaded.may_have_arrived_hint : reason;
  return failure(hint, { mayHaveArrived, isRepeatable });
}

/** Hundreds of machines that are chosen in a filter make an address longer than many servers take. */
const isTooLong = ({ url }: HttpRequest, status: number) => url.length > 4000 && [400, 414, 431].includes(status);

async function exchange<T>(
  request: HttpRequest,
  reader: Field<T> | undefined,
  { transport: carry = Http.send, needsNoCode }: GetOptions,
): Promise<ApiResponse<T>> {
  const { status, body } = await carry(request);
  // A gateway has passed the request on, and has had no answer either.
  if (status === 502 || status === 504) throw new HttpError('unreachable');
  if (isTooLong(request, status)) return failure(S.loaded.over_max_chosen_count);
  if (status !== 200 && status !== 202) {
    return failure(status > 200 && status < 300 ? S.loaded.http_other_error + status : S.loaded.response_error_hint);
  }
  const json = parseJson(body);
  if (typeof json !== 'object' || json === null || Array.isArray(json)) throw new Error('The reply is no envelope');
  const said = json as Record<string, unknown>;
  return readResponse(needsNoCode ? { ...said, code: said.code ?? '1' } : said, reader);
}

/** Says what went wrong, and ends the login when the server says that it has expired. */
function check(response: ApiResponse<unknown>, options: RequestOptions, token: string | null, onlyAsks: boolean) {
  const { code, msg } = response;
  const { showErrorMsg = true, errorMsg, expected = [] } = options;
  if (code === '1' || expected.includes(code!)) return;
  if (code === '2' && token) {
    if (token !== AccountUtils.getToken()) return; // a late answer to an earlier login
    exitLogin();
    void goLoginPage();
  } else if (!showErrorMsg) return;
  const reason = msg || errorMsg || S.loaded.response_error_hint;
  if (onlyAsks) DvToast.showBelow(reason);
  else DvToast.showError(reason);
}

/** What a request ends with when nobody is left to hear its answer; main.tsx lets it go. */
const givenUp = () => AbortSignal.abort().reason;

async function send<T>(
  method: 'GET' | 'POST',
  path: Path | Promise<Path>,
  reader: Field<T> | undefined,
  options: GetOptions & PostOptions,
): Promise<ApiResponse<T>> {
  const { query, form, body, isRepeatable, askAhead, cancelToken: signal, showLoading, showLoadingDelay, headers } = options;
  const { onlyAsks = method === 'GET' } = options;
  let mayHaveArrived = false;
  const token = AccountUtils.getToken();
  const place = AccountUtils.getPlace();
  const release = showLoading ? Loading.hold(showLoadingDelay) : undefined;
  let response: ApiResponse<T>;
  try {
    // Without an `await` before it, a request leaves before the page that asks is drawn.
    const address = addressOf(path instanceof Promise ? await path : path);
    const request: HttpRequest = { method, url: address, headers, cache: 'no-store', signal };
    if (method === 'GET') request.url += `?${parameters(query)}`;
    else request.body = (body instanceof Promise ? await body : body) ?? parameters(form);
    if (request.url.startsWith('/')) {
      // There is no server to ask: the login has ended, here or in another window. A page that still asks gives way to the sign-in page.
      if (signal?.aborted === false) void goLoginPage();
      throw givenUp();
    }
    if (askAhead && token) askAheadNextTime(askAhead, request.url);
    if (SpUtil.isApiNoticeDebugEnable()) void import('./requestNotice').then((notice) => notice.showNotice(request));
    mayHaveArrived = !onlyAsks && navigator.onLine;
    response = await exchange(request, reader, options);
  } catch (error) {
    if ((error as Error).name === 'AbortError') throw error;
    response = failureOf(error, mayHaveArrived, isRepeatable);
  } finally {
    release?.();
  }
  if (signal && place !== AccountUtils.getPlace()) throw givenUp(); // the page has gone on to another factory or plant type
  check(response, options, token, onlyAsks);
  return response;
}

/** Every call to the factory server. A failure is a value: the envelope's code says how it went, and the user has been told. */
export const Api = {
  get: <T>(path: Path | Promise<Path>, reader?: Field<T>, options?: GetOptions): ApiRequest<T> => ({
    send: (more) => send('GET', path, reader, { ...options, ...more }),
  }),
  post: <T>(path: Path | Promise<Path>, reader?: Field<T>, options?: PostOptions): ApiRequest<T> => ({
    send: (more) => send('POST', path, reader, { ...options, ...more }),
  }),
};
