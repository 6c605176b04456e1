/*
 * Starts one factory server and drives it over real HTTP, and over a raw socket for the prices,
 * from sign-in to stored objects and the built app. The tests share that server, but reset gives
 * them fresh records, logins, faults and log each time, so none may lean on what another has left.
 * Most take a key and an address from signIn, send requests, and then check the envelope or the
 * records in factory.store. In an envelope, code '1' means success, '0' a refusal and '2' an
 * expired login.
 */
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { md5 } from '@/core_kit/md5';
import { forbidden } from './areas/permissions';
import { startFactory } from './Factory';
import { hour } from './store/Clock';
import { State } from './store/Machine';

/**
 * Without a port it takes a free one, so addresses have to be built from factory.url or serverIp.
 * A reset keeps the port and the listeners of the price feed.
 */
const factory = await startFactory();
afterAll(() => factory.close());
beforeEach(() => factory.reset());

type Fields = Record<string, string>;
/**
 * Refusals are JSON as well and can be read with this. A path that nobody answers gives plain
 * text, on which json() rejects, so tests of that call fetch themselves.
 */
const get = async (address: string, fields: Fields = {}) => (await fetch(`${address}?${new URLSearchParams(fields)}`)).json();
/**
 * A URLSearchParams body makes fetch send the urlencoded content type, without which the server
 * would not parse the form.
 */
const post = async (address: string, fields: Fields) =>
  (await fetch(address, { method: 'POST', body: new URLSearchParams(fields) })).json();

/**
 * The keys are plant types and also index factory.store.plants. The paths begin without a slash
 * because server addresses end with one. The first names no type, and the server then falls back
 * on IMM.
 */
const machines = {
  IMM: 'v2/GET/homePageMachineList',
  CNC: 'nimbra_cnc_info_manage/v1/cnc/GET/homePageMachineList',
  ASSEMBLY: 'nimbra_cnc_info_manage/v1/assembly/GET/homePageMachineList',
};

test('signs in with digests, and each one-time code once', async () => {
  const phone = '13800138000';
  const list = await get(`${factory.url}/nimbra/v1/GET/serverAddress`, { phone, pwd: md5('123456') });
  expect(list.data).toHaveLength(3);
  // The list keeps the order of the factories table, so the first entry is 1001, which has all
  // three types.
  const { serverAddress, factoryId } = list.data[0];
  const types = await get(`${factory.url}/nimbra/v2/GET/getCompanySystemTypes`, { factoryId, account: phone });
  expect(types.data.map((type: Fields) => type.systemType)).toEqual(['IMM', 'CNC', 'ASSEMBLY']);

  // The inner digest is what the server can work out by itself; the outer one ties it to the code,
  // so what is sent differs with every code.
  const login = async (password: string, LoginCode: string) =>
    post(`${serverAddress}v2/POST/Login`, { PhoneNumber: phone, LoginCode, PassWord: md5(md5(password) + LoginCode) });
  const code = async () => String((await get(`${serverAddress}v2/GET/RandomCode`, { PhoneNumber: phone })).data[0].uin);

  // The failed attempt uses up its code too, which is why the next login has to fetch another.
  expect(await login('wrong', await code())).toMatchObject({ code: '0', msg: '手机号或密码错误' });
  const uin = await code();
  const { key } = (await login('123456', uin)).data[0];
  // The password is right this time, but the code went with the login before.
  expect((await login('123456', uin)).code).toBe('0');

  const connected = await post(`${serverAddress}v2/POST/setCurrentConnectFac`, { key, factoryId });
  expect(connected).toMatchObject({ code: '1', data: { userName: '陈志远' } });
  expect((await get(serverAddress + machines.IMM, { key })).data).toHaveLength(60);
});

test('refuses a wrong password, an expired login and a foreign factory', async () => {
  const { url } = factory;
  expect(await get(`${url}/nimbra/v1/GET/serverAddress`, { phone: '13800138000', pwd: md5('x') })).toMatchObject({ code: '0' });
  // This account may enter 1002 only. Its key belongs to the account and not to a factory, so
  // plant-a knows the login and still refuses it.
  const { key } = factory.signIn({ phone: '13800138001' });
  expect(await get(`${url}/plant-a/${machines.IMM}`, { key })).toMatchObject({ code: '0', msg: '您不属于该工厂' });
  // The login is looked up before the factory, so even plant-b, where the account belongs, now
  // answers '2'.
  factory.logins.clear();
  expect(await get(`${url}/plant-b/${machines.IMM}`, { key })).toMatchObject({ code: '2' });
});

test('refuses what the user may not do, and a change without something that it needs', async () => {
  const { key, serverIp } = factory.signIn();
  // An empty field is refused with a message, whereas a missing one would count as a path that
  // nobody answers.
  const suspend = () => post(`${serverIp}v2/POST/hangUpTask`, { key, taskNo: '', reason: '待料' });
  expect(await suspend()).toMatchObject({ code: '0', msg: 'taskNo不能为空' });
  // Operations are named by their path after the plant. Permission is checked before the route
  // runs, so the same empty taskNo now brings the other message.
  forbidden(factory.store).add('v2/POST/hangUpTask');
  expect(await suspend()).toMatchObject({ code: '0', msg: '没有功能权限，请联系管理员' });
});

test('sends long ids as numbers without rounding them', async () => {
  const { key, serverIp, userId, factoryId } = factory.signIn();
  const body = new URLSearchParams({ key, factoryId });
  // Compares the raw text, because json() would itself round an id beyond 2^53. No quotes around
  // the id means that it was sent as a number.
  expect(await (await fetch(`${serverIp}v2/POST/setCurrentConnectFac`, { method: 'POST', body })).text()).toContain(
    `"userId":${userId},`,
  );
});

test.each(Object.entries(machines))('lists the machines of %s, of one group, without the hidden ones', async (type, path) => {
  const { key, serverIp } = factory.signIn();
  const { groups, machines } = factory.store.plants[type as keyof typeof factory.store.plants];
  const ids = async (fields = {}) =>
    (await get(serverIp + path, { key, ...fields })).data.map(({ deviceId }: Fields) => deviceId);

  // An empty groupId filters nothing, and the order is that of the store.
  expect(await ids({ groupId: '' })).toEqual(machines.map(({ id }) => id));
  const group = machines.filter((machine) => machine.group === groups[1]).map(({ id }) => id);
  expect(await ids({ groupId: groups[1]!.id })).toEqual(group);

  // For IMM this gives v3/POST/customMacDisplay. The other two paths hold no v2, so only their
  // ending changes and they stay at v1.
  const hide = path.replace('GET/homePageMachineList', 'POST/customMacDisplay').replace('v2', 'v3');
  await post(serverIp + hide, { key, data: JSON.stringify({ deviceId: group[0], show: '0' }) });
  expect(await ids({ groupId: groups[1]!.id })).toEqual(group.slice(1));
});

test('shows the chosen fields in their order', async () => {
  const { key, serverIp } = factory.signIn();
  // Taken from the store, so the expected text follows the records. The first machine must have a
  // task.
  const { product, no } = factory.store.plants.IMM.machines[0]!.task!;
  await post(`${serverIp}v2/POST/homePageMachineListShowSet`, { key, T1: '101', T2: '2,0', T3: '301' });
  expect((await get(serverIp + machines.IMM, { key })).data[0].T2).toBe(`${no} | ${product.name}`);
});

test('produces while the machine works, and the clock moves only when told', async () => {
  // A machine may be without a task, and then there would be nothing to count.
  const machine = factory.store.plants.IMM.machines.find(({ task }) => task)!;
  const task = machine.task!;
  machine.state = State.working;
  const before = task.finished;
  factory.clock.pass(hour);
  const made = task.finished;
  // Each cycle makes `pieces` pieces, so this compares cycles in an hour: a cycle of 30 seconds
  // should give about 120. The precision of -1 lets the result be less than 5 cycles off.
  expect((made - before) / task.product.pieces).toBeCloseTo(3600 / task.product.cycle, -1);
  machine.state = State.fault;
  factory.clock.pass(hour);
  expect(task.finished).toBe(made);
});

test('answers late, wrongly or not at all when told to', async () => {
  const { key, serverIp } = factory.signIn();
  const address = `${serverIp}v3/GET/listGroups?key=${key}`;
  const path = 'GET/listGroups';

  // Holds for one request; once its count is at zero, the next request gets the usual answer.
  factory.answer(path, { status: 500 }, { times: 1 });
  expect((await fetch(address)).status).toBe(500);
  expect((await fetch(address)).status).toBe(200);
  // A newer fault goes before the older ones, so each call from here on overrides the last without
  // clearing it.
  factory.answer(path, { text: 'no json' });
  expect(await (await fetch(address)).text()).toBe('no json');
  factory.answer(path, { data: [] });
  expect(await (await fetch(address)).json()).toMatchObject({ code: '1', data: [] });
  factory.answer(path, { code: '0', msg: '系统繁忙' });
  expect(await (await fetch(address)).json()).toMatchObject({ code: '0', msg: '系统繁忙' });
  // The server never replies here, so the request ends only through the client's own timeout.
  factory.answer(path, { never: true });
  await expect(fetch(address, { signal: AbortSignal.timeout(100) })).rejects.toThrow('timeout');
  factory.answer(path, { delay: 100 });
  const start = Date.now();
  expect((await (await fetch(address)).json()).data).toHaveLength(3);
  // Less than the full 100, to leave room for the rounding of timers.
  expect(Date.now() - start).toBeGreaterThan(90);

  // One for each fetch above. Requests are logged before a fault is applied, so the one that timed
  // out counts too.
  expect(factory.received(path)).toHaveLength(7);
  expect(factory.received(path)[0]).toMatchObject({ method: 'GET', query: { key } });
});

test('is loud about a path that nobody answers and a field that is missing', async () => {
  const red = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { key, serverIp } = factory.signIn();
  expect((await fetch(`${serverIp}v9/GET/nothing?key=${key}&page=1`)).status).toBe(404);
  // This path exists, but a needed field that is missing is treated like a path that nobody
  // answers.
  expect((await fetch(`${serverIp}v2/GET/getCompanySystemTypes?key=${key}`)).status).toBe(404);
  // The key is left out of the message, so only page is shown. [^] also matches the line break
  // between the two messages.
  expect(red.mock.calls.join('\n')).toMatch(/Nobody answers GET .*nothing {"page":"1"}[^]*factoryId is missing/);
  expect(factory.unanswered.map(({ path }) => path.split('/').at(-1))).toEqual(['nothing', 'getCompanySystemTypes']);
  red.mockRestore();
});

test('keeps objects with their type, beside the drawn pictures', async () => {
  const address = `${factory.url}/oss/bucket/report/1.png`;
  expect((await fetch(address)).status).toBe(404);
  // The byte 255 is not valid UTF-8, so a store that handled the body as text would change it.
  await fetch(address, { method: 'PUT', headers: { 'content-type': 'image/png' }, body: new Uint8Array([0, 255, 7]) });
  const stored = await fetch(`${address}?w=100&h=100`);
  expect(stored.headers.get('content-type')).toBe('image/png');
  expect(new Uint8Array(await stored.arrayBuffer())).toEqual(new Uint8Array([0, 255, 7]));
  await fetch(address, { method: 'DELETE' });
  expect((await fetch(address)).status).toBe(404);

  const { machines, products, moulds } = factory.store.plants.IMM;
  // Nobody has put these objects: their keys come from the records, and the store has to answer
  // them with a picture all the same.
  const keys = [machines[0]!.picture, products[0]!.pictures[0], moulds[0]!.picture, factory.store.people[0]!.picture];
  for (const key of keys) expect((await fetch(`${factory.url}/oss/bucket/${key}`)).headers.get('content-type')).toBe('image/png');
});

test('serves the built app so that a second visit asks for little', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'dist-'));
  mkdirSync(join(folder, 'assets'), { recursive: true });
  writeFileSync(join(folder, 'index.html'), '<title>App</title>');
  writeFileSync(join(folder, 'assets/main-1a2b.js'), 'let a;');
  // The folder can only be given at the start, so this test needs a server of its own and has to
  // close it.
  const server = await startFactory({ dist: folder });
  const { url } = server;

  const page = await fetch(`${url}/`);
  expect(await page.text()).toBe('<title>App</title>');
  // fetch unpacks the body by itself, so the text above reads plainly although it came as gzip.
  expect(Object.fromEntries(page.headers)).toMatchObject({
    'cache-control': 'no-cache',
    'content-encoding': 'gzip',
    'content-type': 'text/html; charset=utf-8',
  });
  // no-cache lets a browser keep the page but makes it ask each time; with the same etag, the
  // answer is a 304 without a body.
  expect((await fetch(`${url}/`, { headers: { 'if-none-match': page.headers.get('etag')! } })).status).toBe(304);
  expect((await fetch(`${url}/assets/main-1a2b.js`)).headers.get('cache-control')).toContain('immutable');

  await server.close();
  rmSync(folder, { recursive: true });
});

test('keeps the files that it is given, and lets none of them act as the app', async () => {
  const { key, serverIp } = factory.signIn();
  const body = new FormData();
  for (const [name, value] of Object.entries({ key, moduleName: 'unqualified' })) body.append(name, value);
  body.append('file', new File(['<script>'], 'a.html', { type: 'text/html' }));
  const { data } = await (await fetch(`${serverIp}v1/POST/saveAttachment`, { method: 'POST', body })).json();
  expect(data.attachmentName).toBe('a.html');
  const fields = new URLSearchParams({ key, attachFileId: data.attachmentID });
  const file = await fetch(`${serverIp}v2/GET/downloadTdDocAttachment?${fields}`);
  expect(await file.text()).toBe('<script>');
  // With this header a browser opens the page without running scripts and apart from the app's
  // origin, so it cannot reach the app's storage.
  expect(file.headers.get('content-security-policy')).toBe('sandbox');
});

test('tells whoever listens to the prices, and answers their heartbeat', async () => {
  const socket = connect(Number(new URL(factory.url).port), 'localhost');
  // Listens only from the call on, so it has to follow the write directly, with no other await
  // between them.
  const said = async () => (await once(socket, 'data'))[0] as Buffer;
  socket.write('GET /ws/ctp/webSocket HTTP/1.1\r\nHost: x\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n');
  socket.write('Sec-WebSocket-Key: dGhlIHNhbXBsZSBub25jZQ==\r\n\r\n');
  expect(String(await said())).toContain('Sec-WebSocket-Accept: s3pPLMBiTxaQ9kYGzzhZRbK+xOo=');
  // A final text frame: 0x82 is the mask bit with length 2, then come the four mask bytes and the
  // two letters, each XORed with its mask byte.
  socket.write(Buffer.from([0x81, 0x82, 1, 2, 3, 4, 'h'.charCodeAt(0) ^ 1, 'i'.charCodeAt(0) ^ 2]));
  expect([...(await said())]).toEqual([0x81, 2, ...Buffer.from('hi')]);
  factory.prices.tell({ text: 'x'.repeat(200) });
  // The JSON around the 200 letters adds 11, which makes 211 bytes. That is over 125, so the
  // length is written as 126 and two bytes, 0 and 211.
  expect((await said()).subarray(0, 4)).toEqual(Buffer.from([0x81, 126, 0, 211]));
  socket.destroy();
});
