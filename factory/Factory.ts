import { once } from 'node:events';
import { readdir } from 'node:fs/promises';
import type { Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { createAdaptorServer } from '@hono/node-server';
import { type Context, Hono } from 'hono';
import { cors } from 'hono/cors';
import { accounts, factories } from './accounts';
import { type Call, expand, Page, Refusal, type Route } from './area';
import { Cloud } from './Cloud';
import { serveDist } from './dist';
import { objectStore } from './objects';
import { send } from './send';
import { plantTypes, type PlantType } from './store/Plant';

/** A request as it came. */
export interface Received {
  method: string;
  path: string;
  query: Record<string, string>;
  form: Record<string, string>;
  json: unknown;
  headers: Record<string, string>;
  time: number;
}

/** What a path does instead of answering well. A delay alone is followed by the usual answer. */
export interface Fault {
  delay?: number;
  never?: true;
  status?: number;
  text?: string;
  code?: string;
  msg?: string;
  data?: unknown;
}

type Env = { Variables: { received: Received } };

const envelope = (data: unknown, code = '1', msg = '') => ({ code, msg, data, generalPage: 1, currentPage: 1 });

/** JSON with whole numbers of any length. */
const toJson = (value: unknown) =>
  JSON.stringify(value, (_, v) => (typeof v === 'bigint' ? `\0${v}` : v)).replace(/"\\u0000(\d+)"/g, '$1');

const reply = (c: Context, value: unknown) =>
  send(c, Buffer.from(toJson(value)), { 'content-type': 'application/json', 'cache-control': 'no-store' });

async function read(c: Context): Promise<Received> {
  const type = c.req.header('content-type') ?? '';
  const form = /urlencoded|multipart/.test(type) ? await c.req.parseBody() : {};
  return {
    method: c.req.method,
    path: c.req.path,
    query: c.req.query(),
    form: Object.fromEntries(Object.entries(form).filter((field): field is [string, string] => typeof field[1] === 'string')),
    json: type.includes('json') ? await c.req.json().catch(() => undefined) : undefined,
    headers: c.req.header(),
    time: Date.now(),
  };
}

/** Stands in for the account server, the servers of all factories, and the object store. */
export class Factory {
  url = '';
  /** Requests that no area answers, or without a field that their answer needs. Good tests end with none. */
  unanswered: Received[] = [];
  #cloud = new Cloud();
  #log: Received[] = [];
  #faults: { path: string; fault: Fault; left: number }[] = [];
  #server: Server;

  constructor(routes: Route[], dist?: string) {
    const app = new Hono<Env>();
    app.use(cors());
    if (dist) app.use(serveDist(dist));
    app.get('/favicon.ico', (c) => c.body(null, 204));
    app.use(async (c, next) => {
      const received = await read(c);
      c.set('received', received);
      this.#log.push(received);
      if (this.#log.length > 10_000) this.#log.shift();
      return (await this.#fail(c)) ?? next();
    });
    app.route(
      '/oss',
      objectStore(() => this.#cloud.objects),
    );
    for (const route of routes) {
      const paths = expand(route.path);
      for (const path of paths) {
        app.on(route.method, path.startsWith('/') ? path : `/:plant/${path}`, (c) =>
          this.#answer(c, route, path, paths.length > 1),
        );
      }
    }
    app.notFound((c) => this.#refuseSurprise(c, 'Nobody answers'));
    app.onError((error, c) => {
      console.error(error);
      return c.text(String(error), 500);
    });
    this.#server = createAdaptorServer(app) as Server;
  }

  async listen(port: number) {
    this.#server.listen(port);
    await once(this.#server, 'listening');
    this.url = `http://localhost:${(this.#server.address() as AddressInfo).port}`;
    return this;
  }

  async close() {
    this.#server.closeAllConnections();
    this.#server.close();
    await once(this.#server, 'close');
  }

  /** Fresh records; no logins, faults or log. */
  reset() {
    this.#cloud = new Cloud();
    this.#log = [];
    this.#faults = [];
    this.unanswered = [];
  }

  /** The records of the main factory. */
  get store() {
    return this.#cloud.store(factories[0]!.id);
  }

  get clock() {
    return this.#cloud.clock;
  }

  /** The login tokens that hold: clear them, and every login has expired. */
  get logins() {
    return this.#cloud.logins;
  }

  /** Signs in without the login page, and gives what the app keeps of a login, by its names in the preferences. */
  signIn({ phone = accounts[0]!.phone, factoryId = '', systemType = '' as PlantType | '' } = {}) {
    const account = accounts.find((account) => account.phone === phone)!;
    const factory = factories.find(({ id }) => id === (factoryId || account.factories[0]))!;
    const user = this.#cloud.store(factory.id).people.find((person) => person.phone === phone)!;
    return {
      key: this.#cloud.signIn(account),
      phone,
      userId: user.id,
      username: user.name,
      gender: user.gender,
      factoryId: factory.id,
      factoryName: factory.name,
      chosenFactoryId: factory.id,
      chosenFactoryName: factory.name,
      areaCode: '86',
      phonePlace: '11',
      systemType: systemType || factory.types[0]!,
      allSystemTypes: factory.types.join(),
      serverIp: `${this.url}/${factory.path}/`,
    };
  }

  /** Requests whose path ends so, in order: `GET/listGroups` is that of every plant type. */
  received(path: string) {
    return this.#log.filter((request) => endsWith(request.path, path));
  }

  /** From now on, or so many times, the paths that end so answer late, wrongly or not at all. `{}` makes them well again. */
  answer(path: string, fault: Fault, { times = Infinity } = {}) {
    this.#faults.unshift({ path, fault, left: times });
  }

  async #fail(c: Context<Env>) {
    const found = this.#faults.find(({ path, left }) => left > 0 && endsWith(c.req.path, path));
    if (!found) return;
    found.left--;
    const { delay, never, status, text, code, msg, data } = found.fault;
    if (delay) await wait(delay);
    if (never) await new Promise(() => {});
    if (status || text !== undefined) return c.text(text ?? '', (status ?? 200) as 200);
    if (code !== undefined || msg !== undefined || data !== undefined) return reply(c, envelope(data, code, msg));
  }

  async #answer(c: Context<Env>, route: Route, path: string, perType: boolean) {
    const { query, form, json, headers } = c.get('received');
    const params: Call['params'] = { ...query, ...form, ...c.req.param() };
    const need = (name: string) => params[name] ?? raise(new MissingField(name));
    const cloud = this.#cloud;
    const call = { params, need, json, cloud, origin: new URL(c.req.url).origin };
    try {
      const answer = route.login ? route.answer({ ...call, ...signedIn() }) : route.answer(call as Call);
      const data = await answer;
      return reply(c, data instanceof Page ? { ...envelope(null), ...data } : envelope(data ?? null));
    } catch (error) {
      if (error instanceof MissingField) return this.#refuseSurprise(c, `${error.message} is missing in`);
      if (error instanceof Refusal) return reply(c, envelope(null, error.code, error.message));
      throw error;
    }

    function signedIn() {
      const account = cloud.logins.get(params.key ?? headers.key ?? '') ?? raise(new Refusal('登录已过期，请重新登录', '2'));
      const factory = factories.find((factory) => factory.path === params.plant) ?? factories[0]!;
      if (!account.factories.includes(factory.id)) raise(new Refusal('您不属于该工厂'));
      const store = cloud.store(factory.id);
      const type = typeOf(path) ?? (perType ? 'IMM' : plantTypes.find((type) => type === params.systemType)) ?? 'IMM';
      return {
        account,
        store,
        type,
        plant: store.plants[type],
        user: store.people.find(({ phone }) => phone === account.phone)!,
      };
    }
  }

  #refuseSurprise(c: Context<Env>, why: string) {
    const received = c.get('received');
    this.unanswered.push(received);
    const { key, pwd, password, oldPassword, PassWord, ...shown } = { ...received.query, ...received.form };
    const message = `${why} ${received.method} ${received.path} ${JSON.stringify(shown)}`;
    console.error(`\x1b[31m${message}\x1b[0m`);
    return c.text(message, 404);
  }
}

class MissingField extends Error {}

function raise(error: Error): never {
  throw error;
}

const endsWith = (path: string, end: string) => path.endsWith(end.startsWith('/') ? end : `/${end}`);

const typeOf = (path: string): PlantType | undefined => plantTypes.find((type) => path.includes(`/${type.toLowerCase()}/`));

/** Starts a factory; without a port it takes a free one. With `dist` it also serves the built app. */
export async function startFactory({ port = 0, dist }: { port?: number; dist?: string } = {}) {
  const folder = new URL('areas/', import.meta.url);
  const areas = await Promise.all(
    (await readdir(folder)).map(async (file) => (await import(new URL(file, folder).href)).default as Route[]),
  );
  return new Factory(areas.flat(), dist).listen(port);
}
