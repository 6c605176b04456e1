import { Loading } from '../overlay/Loading';
import type { DvPageController, Route } from './DvPageController';
import { closeLayer, Layer, openLayers, setLayers } from './layers';
import { PageView, type Page } from './page';

/** Gives the page of a route, which may have to be loaded first; nothing when there is none, or the `link` to it says too little. */
type FindPage = (path: string, link?: URLSearchParams) => Promise<Page | undefined>;

interface OpenOptions {
  /** Added to the name as its query. */
  params?: Record<string, string>;
  /** Opens the page even when it lies on top already. */
  again?: boolean;
  /** The name comes from outside the app. */
  isLink?: boolean;
}

class PageLayer extends Layer implements Route {
  override readonly isPage = true;
  readonly params: Record<string, string>;
  readonly result: Promise<unknown>;
  outcome?: unknown;
  /** The page that was opened in place of this one, and answers for it. */
  successor?: PageLayer;
  private finish!: (result?: unknown) => void;
  private readonly controller: DvPageController;

  constructor(
    private readonly page: Page,
    readonly name: string,
    readonly args: unknown,
  ) {
    super();
    this.params = Object.fromEntries(queryOf(name));
    this.result = new Promise((finish) => (this.finish = finish));
    this.controller = new page.Controller(this);
    this.controller.onInit();
  }

  draw = () => <PageView page={this.page} controller={this.controller} />;
  override onBack = () => {
    if (opening) {
      opening.giveUp(); // whoever waits too long for the next page stays where he is, with all that he has typed
      return false;
    }
    const answer = !this.controller.isWorking && this.controller.mayClose();
    if (answer instanceof Promise) void this.controller.once(async () => (await answer) && closeLayer(this));
    return answer === true;
  };
  override onCover = (covered: boolean) => this.controller.cover(covered);
  override onClose() {
    this.controller.close();
    const { outcome, successor } = this;
    this.finish(successor ? successor.result.then((result) => result ?? outcome) : outcome);
  }
  close(result = this.outcome) {
    this.outcome = result;
    closeLayer(this, true);
  }
}

let findPage: FindPage = async () => undefined;
let onFailure = (_error?: unknown) => {};
/** The page that is on its way. */
let opening: { name: string; giveUp: () => void } | undefined;

const pathOf = (name: string) => name.split('?')[0]!.replace(/(.)\/$/, '$1');
const queryOf = (name: string) => new URLSearchParams(name.split('?')[1]);
const pages = () => openLayers().filter((layer) => layer instanceof PageLayer);
const alone = (layer: Layer) => [layer];
/** Of what awaits the result of a page that was not opened, only `finally` runs: main.tsx lets the error go. */
const notOpened = () => Promise.reject<never>(AbortSignal.abort().reason);

/** Loads a page and lets `arrange` put it among the open layers. The promise holds the page's result. */
async function open(name: string, args: unknown, { params, again, isLink }: OpenOptions, arrange: (layer: PageLayer) => Layer[]) {
  const whole = params ? `${name}?${new URLSearchParams(params)}` : name;
  const isAlone = arrange === alone;
  const from = pages().at(-1);
  if ((isAlone && whole === opening?.name) || (!again && from?.name === name)) return notOpened();
  const release = Loading.hold();
  const own = { name: whole, giveUp: () => {} };
  if (!isAlone) opening?.giveUp(); // the user has changed his mind; a link that he follows while the app starts comes over the main page
  opening = own;
  let isGivenUp = false;
  const givenUp = new Promise<void>((done) => {
    if (isAlone) return; // the sign-in page comes whatever one does
    own.giveUp = () => {
      isGivenUp = true;
      done();
    };
  });
  try {
    const page = await Promise.race([findPage(pathOf(name), isLink ? queryOf(name) : undefined), givenUp]);
    // Whoever has signed out meanwhile no longer wants the page either.
    const isWanted = isAlone || !from || openLayers().includes(from);
    if (isGivenUp || !isWanted) return notOpened();
    if (page) {
      const layer = new PageLayer(page, whole, args);
      setLayers(arrange(layer));
      return layer.result;
    }
    onFailure();
  } catch (error) {
    onFailure(error);
  } finally {
    if (opening === own) opening = undefined;
    release();
  }
  return notOpened();
}

/** The page stack: opens pages by name. Screens use the helpers of the router, which know the names and arguments. */
export const Navigator = {
  /** `failed` tells the user that a page was not opened: there is none of that name, or an error kept it away. */
  init(find: FindPage, failed: (error?: unknown) => void) {
    findPage = find;
    onFailure = failed;
  },
  /** Loads a page that is likely to be opened next, so that nobody waits for it then. */
  prepare: (name: string) => findPage(name).catch(() => {}),
  /** Opens a page over the current one. */
  push: (name: string, args?: unknown, options: OpenOptions = {}) =>
    open(name, args, options, (layer) => [...openLayers(), layer]),
  /** Opens a page in place of the current one. */
  replace: (name: string, args?: unknown, options: OpenOptions = {}) =>
    open(name, args, options, (layer) => {
      const current = pages().at(-1);
      if (current) current.successor = layer;
      return [...openLayers().filter((other) => other !== current), layer];
    }),
  /** Opens a page in place of all others. */
  clearAndPush: (name: string) => open(name, undefined, { again: true }, alone),
  /** Opens the page of a link in place of all others; `home` where the link leads nowhere, and tells the user. */
  async clearAndFollow(link: string, home: string) {
    const from = Navigator.currentName();
    let page: Page | undefined;
    let failure: unknown;
    try {
      page = await findPage(pathOf(link), queryOf(link)).finally(Loading.hold());
    } catch (error) {
      failure = error;
    }
    if (Navigator.currentName() !== from) return undefined; // another link was followed meanwhile
    if (!page) onFailure(failure);
    return Navigator.clearAndPush(page ? link : home);
  },
  back: () => pages().at(-1)?.close(),
  /** Closes all that lies over this page, whatever it is doing. */
  backTo(route: Route) {
    const open = openLayers();
    setLayers(open.slice(0, open.indexOf(route as PageLayer) + 1));
  },
  /** Does what the back key does: the page may want to stay. */
  leave() {
    const current = pages().at(-1);
    if (current?.onBack()) closeLayer(current);
  },
  canGoBack: () => pages().length > 1,
  currentName: () => pages().at(-1)?.name,
};
