/*
 * Runs the real `Api` against a transport that hands back whatever a test has put into `answer`
 * and `status`, and notes each request in `sent`. The state is shared by the tests and set anew
 * before each one, together with a login in `localStorage`. A request thus goes the whole way from
 * parameters and address through the reading of the envelope to the returned response or the
 * rejection, without a network.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { HttpRequest } from '@/core_kit/http/Http';
import { entity, text } from '@/core_kit/json/entity';
import { zh } from '@/resources/l10n/zh';
import { S } from '@/resources/S';

// Static imports run before this line, so the modules that need the stub are imported dynamically
// after it.
vi.stubGlobal('document', { createElement: () => ({}) });
const { Http, HttpError } = await import('@/core_kit/http/Http');
const { Navigator } = await import('@/core_kit/pages/Navigator');
const { Api } = await import('./Api');
const { json, multipart } = await import('./bodies');

S.loaded = zh;

let sent: HttpRequest[];
let answer: () => Promise<string> | string;
let status: number;
beforeEach(() => {
  sent = [];
  status = 200;
  answer = () => '{"code":"1"}';
  // `serverIp` ends in a slash because `addressOf` joins the path straight onto it.
  const login = { key: 'a+b/c=', serverIp: 'http://plant/', factoryId: '1', systemType: 'CNC' };
  for (const [key, value] of Object.entries(login)) localStorage.setItem(key, value);
  // `exchange` looks up `Http.send` anew on each call, so replacing the property is enough. A
  // rejecting `answer` acts as a broken connection.
  Http.send = async (request) => {
    sent.push(request);
    return { status, body: await answer() };
  };
});
const common = { key: 'a+b/c=', language: 'ch', type: 'Android', systemType: 'CNC' };

test('sends each value of a list under its name, and none that is missing', async () => {
  await Api.get('v1/GET/x', undefined, { query: { ids: ['1', null, 2], none: null, language: 'en' } }).send();
  const query = new URL(sent[0]!.url).searchParams;
  expect(query.getAll('ids')).toEqual(['1', '2']);
  expect(query.has('none')).toBe(false);
  expect(query.get('language'), 'the caller’s own value wins').toBe('en');
});

test('sends JSON and files together with who asks', async () => {
  await Api.post('v1/POST/x', undefined, json({ list: [{ a: 1 }], none: null, systemType: 'IMM' })).send();
  expect(sent[0]!.headers).toEqual({ 'content-type': 'application/json' });
  expect(JSON.parse(sent[0]!.body as string)).toEqual({ ...common, list: [{ a: 1 }], systemType: 'IMM' });

  const file = new File(['x'], 'a.txt');
  await Api.post('v1/POST/x', undefined, { body: multipart({ moduleName: 'm' }, { file }) }).send();
  // The file is taken out because it is compared by its name; the other fields must match exactly.
  const { file: carried, ...fields } = Object.fromEntries(sent[1]!.body as FormData);
  expect(fields).toEqual({ ...common, moduleName: 'm' });
  expect((carried as File).name).toBe('a.txt');
});

test('a page hears nothing of the factory that it has left, and whoever must know still does', async () => {
  // The factory changes while the request is under way, so the place noted at the start differs
  // from the one found afterwards.
  answer = () => {
    localStorage.setItem('factoryId', '2');
    return '{"code":"1"}';
  };
  await expect(Api.get('x').send({ cancelToken: new AbortController().signal })).rejects.toMatchObject({ name: 'AbortError' });
  // Back to factory 1, or the second request would start and end in factory 2 and prove nothing.
  localStorage.setItem('factoryId', '1');
  expect((await Api.get('x').send()).code).toBe('1');
});

test('says of what was sent, and of nothing else, that it may have arrived when the answer is lost', async () => {
  answer = () => Promise.reject(new HttpError('timeout'));
  const quietly = { showErrorMsg: false };
  expect(await Api.post('x').send(quietly)).toMatchObject({ code: '0', mayHaveArrived: true });
  expect((await Api.get('x').send(quietly)).mayHaveArrived).toBeFalsy();
  expect((await Api.get('x', undefined, { onlyAsks: false }).send(quietly)).mayHaveArrived).toBe(true);
  expect((await Api.post('x', undefined, { onlyAsks: true }).send(quietly)).mayHaveArrived).toBeFalsy();
  // A repeatable request keeps the plain timeout text instead of the hint that it may have
  // arrived.
  const repeatable = { mayHaveArrived: true, isRepeatable: true, msg: zh.response_time_out_hint };
  expect(await Api.post('x', undefined, { isRepeatable: true }).send(quietly)).toMatchObject(repeatable);
  vi.stubGlobal('navigator', { onLine: false });
  expect((await Api.post('x').send(quietly)).mayHaveArrived, 'it has never left').toBeFalsy();
  vi.stubGlobal('navigator', { onLine: true });

  // A 504 is thrown as an `HttpError` before the body is parsed, and so keeps `mayHaveArrived`; a
  // 500 becomes a plain failure without it.
  answer = () => '<h1>Gateway Timeout</h1>';
  status = 504;
  expect((await Api.post('x').send(quietly)).mayHaveArrived, 'the server may be at work still').toBe(true);
  status = 500;
  expect((await Api.post('x').send(quietly)).mayHaveArrived).toBeFalsy();
});

test('says so when more was chosen in a filter than the server takes', async () => {
  // A thousand ids of 8 characters, with 999 commas encoded as `%2C`, make 10,997 characters, well
  // over the limit of 4000.
  const ask = (count: number) =>
    Api.get('x', undefined, { query: { machineId: Array(count).fill('I1001101').join() } }).send({ showErrorMsg: false });
  // The loop assigns the shared `status`, which stays 431 for the short request below: the status
  // alone does not bring the hint.
  for (status of [400, 414, 431]) expect((await ask(1000)).msg).toBe(zh.over_max_chosen_count);
  expect((await ask(1)).msg).toBe(zh.response_error_hint);
});

test('what stands in the place of a list hides neither that all went well nor why it did not', async () => {
  const ask = async (said: object) => {
    answer = () => JSON.stringify(said);
    const { code, msg, data } = await Api.get('x', entity({ id: text }).list).send({ showErrorMsg: false });
    return { code, msg, data };
  };
  for (const data of ['', 'OK', 1, true, {}]) expect(await ask({ code: '1', data })).toMatchObject({ code: '1', data: null });
  expect(await ask({ code: '1', data: [{ id: 1 }, null] }), 'a database that found nothing for one').toMatchObject({
    data: [{ id: '1' }],
  });
  const refusal = { code: '5', msg: '已删除' };
  // With a failure code even a filled record of the wrong shape is dropped, so that the server's
  // message survives.
  for (const data of ['', { id: '1' }]) expect(await ask({ ...refusal, data })).toEqual({ ...refusal, data: null });
  // The unreadable record below is no `HttpError`, so `reasonOf` logs it; the mock swallows that
  // one call.
  vi.spyOn(console, 'error').mockReturnValueOnce();
  expect(await ask({ code: '1', data: { rows: [] } }), 'nobody knows what that means').toMatchObject({ code: '0' });
});

test('a record that is the whole answer is read without a code, and a refusal stays one', async () => {
  const ask = (needsNoCode: boolean) => Api.get('x', entity({ id: text }).list, { needsNoCode }).send({ showErrorMsg: false });
  answer = () => '{"data":[{"id":1}],"urgent":true}';
  expect(await ask(true)).toMatchObject({ code: '1', data: [{ id: '1' }] });
  expect((await ask(false)).code).toBeNull();
  answer = () => '{"code":"5","msg":"已删除"}';
  expect(await ask(true)).toMatchObject({ code: '5', msg: '已删除' });
});

test('a page that asks without a login gives way to the sign-in page', async () => {
  const open = vi.spyOn(Navigator, 'clearAndPush').mockReturnValue(new Promise(() => {}));
  localStorage.clear();
  // Without a `cancelToken` no page is known to be waiting, so the request is given up without
  // opening anything.
  const late = Api.get('x').send();
  await expect(late).rejects.toMatchObject({ name: 'AbortError' });
  expect(open).not.toHaveBeenCalled();
  await expect(Api.get('x').send({ cancelToken: new AbortController().signal })).rejects.toMatchObject({ name: 'AbortError' });
  expect(open).toHaveBeenCalledExactlyOnceWith('/MainPage');
  // Both requests ended before the transport was reached.
  expect(sent).toEqual([]);
});
