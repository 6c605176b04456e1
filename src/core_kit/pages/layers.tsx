import { Component, type ComponentChild } from 'preact';
import { whenIdle } from '../whenIdle';
import { aimTap, keepAim } from './aimedTap';
import { listenToBackKey, setLayerCount } from './backKey';
import { dropTremble, dropTrembleFromNow, endTremble } from './tremble';
import style from './layers.module.css';

/** What lies over what was there before: a page, or a dialog, a sheet, a menu. The back key closes the uppermost one. */
export abstract class Layer {
  private static last = 0;
  readonly key = ++Layer.last;
  /** A page hides all that lies below it. */
  readonly isPage: boolean = false;
  /** A page slides in over the one below, which shows until it has arrived. */
  arrived = false;
  private frame?: HTMLElement;
  private left: Element | null = null;

  /** What lies below it stays in use, where it shows. */
  get leavesRest() {
    return false;
  }
  abstract draw(): ComponentChild;
  /** The back key: false keeps the layer. */
  onBack(): boolean {
    return true;
  }
  /** Another page now hides this one, or no longer does. */
  onCover(_covered: boolean) {}
  onClose() {}

  /** Its elements. Preact calls their `remove` when all else of the layer has gone. */
  readonly hold = (frame: HTMLElement | null) => {
    if (!frame || !this.isPage) return;
    this.frame = frame;
    frame.remove = () => {
      delete (frame as Partial<HTMLElement>).remove; // from now on, it does what it always does
      if (this === leaving) showOut(frame);
      else frame.remove();
    };
  };

  /** Another page comes over it. */
  keepFocus() {
    this.left = document.activeElement;
  }
  /** Keys and readers go on where they were, or at the title of a new page. A text field would bring the phone's keyboard back. */
  takeFocus() {
    const { frame, left } = this;
    if (!frame || frame.contains(document.activeElement)) return;
    const title = frame.querySelector('h1');
    if (title) title.tabIndex = -1;
    const place = left instanceof HTMLButtonElement && frame.contains(left) ? left : title;
    place?.focus({ preventScroll: true });
  }
}

let layers: Layer[] = [];
/** The page that was closed or replaced last, if it was on top. */
let leaving: Layer | undefined;
/** All that is left of it, as long as it can be seen. */
let rest: HTMLElement | undefined;
let stage: Stage | undefined;
/** How often everything was drawn anew. */
let round = 0;

const topPage = () => layers.findLast((layer) => layer.isPage);
export const openLayers = (): readonly Layer[] => layers;

function clearRest() {
  rest?.remove();
  rest = undefined;
}

/** A page that was closed slides out over the one below; one that was replaced stays until the new one has arrived over it. */
function showOut(frame: HTMLElement) {
  leaving = undefined;
  rest = frame;
  frame.inert = true;
  if (topPage()?.arrived) frame.classList.add(style.leaving!);
}

/** Puts other layers in the place of the open ones, in one step. */
export function setLayers(next: Layer[]) {
  const before = topPage();
  const open = layers;
  layers = next;
  dropTrembleFromNow();
  setLayerCount(next.length);
  const after = topPage();
  if (after && !before) after.arrived = true; // the first page is simply there
  clearRest();
  leaving = before && !next.includes(before) ? before : undefined;
  for (const layer of open.filter((other) => !next.includes(other)).reverse()) layer.onClose();
  if (before !== after) {
    if (before && next.includes(before)) {
      before.keepFocus();
      before.onCover(true);
    }
    if (after && open.includes(after)) after.onCover(false);
  }
  stage?.forceUpdate();
}

export const openLayer = (layer: Layer) => setLayers([...layers, layer]);
/**
 * Closes a layer; with the last one, the user leaves the app. Who only goes back from there keeps it, as there may be no way out; what it was
 * opened for `isDone` once, also if the way out takes long.
 */
export function closeLayer(layer: Layer, isDone = false) {
  if (!layers.includes(layer)) return;
  const others = layers.filter((other) => other !== layer);
  if (others.length || isDone) setLayers(others);
  if (!others.length) stage?.props.onExit();
}

/** Draws everything anew, also what has not changed: the texts have, for instance. */
export function redrawLayers() {
  round++;
  stage?.forceUpdate();
}

/** A page has slid in, or out. */
function settle({ classList }: Element) {
  if (!classList.contains(style.arriving!) && !classList.contains(style.leaving!)) return;
  clearRest();
  const top = topPage();
  if (!top) return; // the user is leaving the app
  top.arrived = true;
  stage!.forceUpdate();
  if (top === layers.at(-1)) top.takeFocus();
}

/** Draws the open layers, one above the other. */
export class Stage extends Component<{ onExit(): void; onLink?(): Promise<unknown> }> {
  override componentDidMount() {
    stage = this;
    addEventListener('pointerdown', aimTap, true);
    addEventListener('click', keepAim, true);
    addEventListener('click', dropTremble, true);
    addEventListener('animationend', ({ target }) => whenIdle(() => settle(target as Element)));
    listenToBackKey(
      () => {
        const top = layers.at(-1);
        if (top?.onBack()) closeLayer(top);
        endTremble();
      },
      () => this.props.onLink?.().finally(() => setLayerCount(layers.length)), // which may have opened nothing
    );
  }

  override render() {
    const top = topPage();
    const inUse = layers.slice(layers.findLastIndex((layer) => !layer.leavesRest));
    // Keys and readers stay in the uppermost layer. A page under another needs no `inert`, for which the browser would go through all its
    // styles: it is not shown, or only until the other has arrived.
    const isInert = (layer: Layer) => !inUse.includes(layer) && (!layer.isPage || layer === top);
    // While a page arrives, the one below it still shows.
    const lowest = layers.findLastIndex((layer) => layer.isPage && (layer !== top || layer.arrived));
    const placeOf = (layer: Layer, height: number) => {
      if (height < lowest) return style.covered;
      return layer === top && !layer.arrived ? style.arriving : '';
    };
    return layers.map((layer, height) => (
      <div
        key={`${layer.key} ${round}`}
        ref={layer.hold}
        inert={isInert(layer)}
        onClickCapture={(event) => inUse.includes(layer) || event.stopPropagation()}
        class={`${layer.isPage ? style.page : ''} ${placeOf(layer, height)}`}
      >
        {layer.draw()}
      </div>
    ));
  }
}
