import { once } from 'node:events';
import { readdir } from 'node:fs/promises';
import type { Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';
import { createAdaptorServer } from '@hono/node-server';
import { type Context, Hono } from 'hono';
import { cors } from 'hono/cors';
import { accounts, factories } from './accounts';
import { Answer, type Call, expand, Refusal, type Route } from './area';
import { closedFor } from './areas/permissions';
import { Cloud } from './Cloud';
import { serveDist } from './dist';
import { objectStore } from './objects';
import { PriceFeed } from './PriceFeed';
import { reply } from './reply';
import { plantTypes, type PlantType } from './store/Plant';
import { inLanguage } from './words';

/** A request as it came. */
export interface Received {
  method: string;
  path: string;
  query: Record<string, string>;
  /** Files stand there by their names; of a field that came several times, the values have commas between. */
  form: Record<string, string>;
  files: File[];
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

async function read(c: Context): Promise<Received> {
  const type = c.req.header('content-type') ?? '';
  const body = /urlencoded|multipart/.test(type) ? await c.req.parseBody({ all: true }) : {};
  const fields = Object.entries(body).map(([name, value]) => [name, [value].flat()] as const);
  return {
    method: c.req.method,
    path: c.req.path,
    query: c.req.query(),
    form: Object.fromEntries(
      fields.map(([name, values]) => [name, values.map((value) => (typeof value === 'string' ? value : value.name)).join()]),
    ),
    files: fields.flatMap(([, values]) => values).filter((value) => typeof value !== 'string'),
    json: type.includes('json') ? await c.req.json().catch(() => undefined) : undefined,
    headers: c.req.header(),
    time: Date.now(),
  };
}

/**
 * Stands in for the account server, the servers of all factories, and the object store.
 *
 *     const factory = await startFactory();
 *     factory.store.plants.IMM.machines[0]!.state = State.fault;
 *     factory.answer('GET/listGroups', { status: 500 }, { times: 1 });
 *     expect(factory.received('POST/customMacDisplay')).toHaveLength(1);
 */
export class Factory {
  url = '';
  /** Requests that no area answers, or not without a field that is missing. A good test ends with none. */
  unanswered: Received[] = [];
  #cloud = new Cloud();
  #log: Received[] = [];
  #faults: { path: string; fault: Fault; left: number }[] = [];
  #server: Server;
  readonly prices: PriceFeed;

  constructor(routes: Route[], dist?: string) {
    const app = new Hono<Env>();
    if (dist) app.use(serveDist(dist));
    app.use(cors({ origin: '*', maxAge: 86400 }));
    app.get('/favicon.ico', (c) => c.body(null, 204));
    app.get('/settings.json', (c) => c.json({})); // this plant has no settings of its own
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
    app.get('/english', (c) => c.html(this.#english()));
    const plants = factories.map(({ path }) => path).join('|');
    for (const route of routes) {
      const paths = expand(route.path);
      for (const path of paths) {
        app.on(route.method, path.startsWith('/') ? path : `/:plant{${plants}}/${path}`, (c) =>
          this.#ask(c, route, path, paths.map(typeOf)),
        );
      }
    }
    app.notFound((c) => this.#cry(c, 'Nobody answers'));
    app.onError((error, c) => {
      if (error instanceof MissingField) return this.#cry(c, `${error.message} is missing in`);
      if (error instanceof Refusal) {
        const { query, form } = c.get('received');
        return reply(c, { code: error.code, msg: inLanguage({ params: { ...query, ...form } }, error.message) });
      }
      console.error(error);
      return this.#cry(c, `${error.name} in`, 500);
    });
    this.#server = createAdaptorServer(app) as Server;
    this.prices = new PriceFeed(this.#server);
  }

  async listen(port: number) {
    this.#server.listen(port, 'localhost');
    await once(this.#server, 'listening');
    this.url = `http://localhost:${(this.#server.address() as AddressInfo).port}`;
    return this;
  }

  async close() {
    this.prices.cut();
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

  /** The codes that were sent by SMS, by phone number. */
  get smsCodes(): ReadonlyMap<string, string> {
    return this.#cloud.smsCodes;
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
      areaCode: '+86',
      phonePlace: '11',
      systemType: systemType || factory.types[0]!,
      allSystemTypes: factory.types.join(),
      serverIp: `${this.url}/${factory.path}/`,
    };
  }

  /** Opens the app in English, as the first user of the plant abroad. */
  #english() {
    const { id } = factories.find(({ isAbroad }) => isAbroad)!;
    const stored = JSON.stringify(Object.entries({ ...this.signIn({ factoryId: id }), language: 'en' }));
    return `<script>for (const one of ${stored}) localStorage.setItem(...one); location.replace('.')</script>`;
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
    const { delay, never, status, text, ...envelope } = found.fault;
    if (delay) await wait(delay);
    if (never) await new Promise(() => {});
    if (status || text !== undefined) return c.text(text ?? '', (status ?? 200) as 200);
    if (Object.keys(envelope).length) return reply(c, envelope);
  }

  async #ask(c: Context<Env>, route: Route, path: string, types: (PlantType | undefined)[]) {
    const { query, form, files, json, headers } = c.get('received');
    const params: Call['params'] = { ...query, ...form, ...textsOf(json), ...c.req.param() };
    const need = (name: string) => {
      const value = params[name] ?? raise(new MissingField(name));
      return value || route.method === 'GET' ? value : raise(new Refusal(`${name}不能为空`));
    };
    const cloud = this.#cloud;
    const call = { params, need, files, json, cloud, origin: new URL(c.req.url).origin };
    const data = await route.answer(route.login ? permitted({ ...call, ...signedIn() }) : (call as Call));
    if (data instanceof Response) return data;
    return reply(c, data instanceof Answer ? data : { data: data ?? null });

    function permitted(known: Call) {
      const [, , ...operation] = c.req.path.split('/');
      return closedFor(known).has(operation.join('/')) ? raise(new Refusal('没有功能权限，请联系管理员')) : known;
    }
    function signedIn() {
      const account = cloud.logins.get(params.key ?? headers.key ?? '') ?? raise(new Refusal('登录已过期，请重新登录', '2'));
      const factory = factories.find((factory) => factory.path === params.plant)!;
      if (!account.factories.includes(factory.id)) raise(new Refusal('您不属于该工厂'));
      const store = cloud.store(factory.id);
      // The path without a type is that of all which have none of their own.
      const asking = plantTypes.find((type) => type === params.systemType);
      const type = typeOf(path) ?? (types.includes(asking) ? 'IMM' : asking) ?? 'IMM';
      return {
        account,
        store,
        type,
        plant: store.plants[type],
        user: store.people.find(({ phone }) => phone === account.phone)!,
      };
    }
  }

  /** An app that asks for what is not there has a fault: nobody shall miss it. */
  #cry(c: Context<Env>, why: string, status: 404 | 500 = 404) {
    const received = c.get('received');
    this.unanswered.push(received);
    const { method, path, query, form } = received;
    const shown = Object.entries({ ...query, ...form }).filter(([name]) => !/^key$|pwd|password/i.test(name));
    const message = `${why} ${method} ${path} ${JSON.stringify(Object.fromEntries(shown))}`;
    console.error(`\x1b[31m${message}\x1b[0m`);
    return c.text(message, status);
  }
}

class MissingField extends Error {}

function raise(error: Error): never {
  throw error;
}

/** What a JSON body says plainly. */
const textsOf = (json: unknown) =>
  Object.fromEntries(Object.entries(json ?? {}).filter(([, value]) => typeof value === 'string')) as Record<string, string>;

const endsWith = (path: string, end: string) => path.endsWith(end.startsWith('/') ? end : `/${end}`);

const typeOf = (path: string): PlantType | undefined => plantTypes.find((type) => path.includes(`/${type.toLowerCase()}/`));

/** Starts a factory; without a port it takes a free one. With `dist` it also serves the built app. */
export async function startFactory({ port = 0, dist }: { port?: number; dist?: string } = {}) {
  const folder = new URL('areas/', import.meta.url);
  const files = (await readdir(folder)).filter((file) => !file.includes('.test.'));
  const areas = await Promise.all(files.map(async (file) => (await import(new URL(file, folder).href)).default as Route[]));
  return new Factory(areas.flat(), dist).listen(port);
}
