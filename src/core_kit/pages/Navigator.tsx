import { Loading } from '../overlay/Loading';
import type { DvPageController, Route } from './DvPageController';
import { closeLayer, Layer, openLayers, setLayers } from './layers';
import { PageView, type Page } from './page';

/** Route names and how to get their pages; a page's code is loaded when the page is first opened. */
export type RouteTable = Record<string, () => Page | Promise<Page>>;

export interface OpenOptions {
  /** Added to the name as its query. */
  params?: Record<string, string>;
  /** Opens the page even when it lies on top already. */
  again?: boolean;
}

class PageLayer extends Layer implements Route {
  override readonly isPage = true;
  readonly params: Record<string, string>;
  private done!: (result: unknown) => void;
  readonly result = new Promise<unknown>((done) => (this.done = done));
  private readonly controller: DvPageController;

  constructor(
    private readonly page: Page,
    readonly name: string,
    readonly args: unknown,
  ) {
    super();
    this.params = Object.fromEntries(new URLSearchParams(name.split('?')[1]));
    this.controller = new page.Controller(this);
    this.controller.onInit();
  }

  draw = () => <PageView of={this.page} controller={this.controller} />;
  override onBack = () => this.controller.onBack();
  override onCover = (covered: boolean) => this.controller.cover(covered);
  override onClose() {
    this.controller.close();
    this.done(undefined);
  }
  close(result?: unknown) {
    this.done(result);
    closeLayer(this);
  }
}

let table: RouteTable = {};
let opening: string | undefined;

const pages = () => openLayers().filter((layer) => layer instanceof PageLayer);

/**
 * Loads the page and puts it in the place that `arrange` gives it among the open layers.
 * The promise holds the page's result; it stays open for a page that was not opened because it lies on top already.
 */
async function open(name: string, args: unknown, { params, again }: OpenOptions, arrange: (layer: Layer) => Layer[]) {
  const whole = params ? `${name}?${new URLSearchParams(params)}` : name;
  if (!again && (pages().at(-1)?.name === name || opening === whole)) return new Promise<never>(() => {});
  const load = table[name.split('?')[0]!.replace(/(?<=.)\/$/, '')];
  if (!load) throw new Error(`No page is called ${name}`);
  opening = whole;
  const release = Loading.hold();
  try {
    const layer = new PageLayer(await load(), whole, args);
    setLayers(arrange(layer));
    return layer.result;
  } finally {
    opening = undefined;
    release();
  }
}

/** The page stack: opens pages by name. Screens use the helpers of the router, which know the names and arguments. */
export const Navigator = {
  register(routes: RouteTable) {
    table = routes;
  },
  /** Opens a page over the current one and gives its result. */
  push: (name: string, args?: unknown, options: OpenOptions = {}) =>
    open(name, args, options, (layer) => [...openLayers(), layer]),
  /** Opens a page in place of the current one. */
  replace: (name: string, args?: unknown, options: OpenOptions = {}) =>
    open(name, args, options, (layer) => [...openLayers().filter((other) => other !== pages().at(-1)), layer]),
  /** Opens a page in place of all others. */
  clearAndPush: (name: string, args?: unknown) => open(name, args, { again: true }, (layer) => [layer]),
  /** Closes the current page with this result. */
  back: (result?: unknown) => pages().at(-1)?.close(result),
  /** Closes pages from the top until one satisfies the test. */
  popUntil(test: (name: string) => boolean) {
    const kept = pages().findLast((layer) => test(layer.name));
    setLayers(openLayers().slice(0, kept ? openLayers().indexOf(kept) + 1 : 0));
  },
  canGoBack: () => pages().length > 1,
  currentName: () => pages().at(-1)?.name,
};
