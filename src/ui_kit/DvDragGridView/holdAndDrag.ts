import { dropTap } from '@/core_kit/held';
import { scrollerOf } from '@/core_kit/scrollerOf';

/** How long a finger rests on a cell before it takes it along: a tap is shorter, and a finger that scrolls moves on. */
const HOLD = 500;
const TREMBLE = 10;
/** This near to the upper or lower edge, the page scrolls; the nearer, the faster. */
const EDGE = 60;

interface Drag {
  /** In milliseconds. */
  hold?: number;
  onStart: () => void;
  /** The cell was let go over the place `to`, or stays where it was. */
  onEnd: (from: number, to: number) => void;
}

/** Lets a pressed cell follow the pointer once it has been held. The other cells make room. */
export function holdAndDrag(press: PointerEvent, cell: HTMLElement, { hold = HOLD, onStart, onEnd }: Drag) {
  const end = new AbortController();
  const { signal } = end;
  let pointer = press;
  let finish: ((dropped: boolean) => void) | undefined;

  function start() {
    const cells = [...cell.parentElement!.children] as HTMLElement[];
    const places = cells.map(({ offsetLeft, offsetTop }) => ({ x: offsetLeft, y: offsetTop }));
    const scroller = scrollerOf(cell);
    const scrolled = scroller.scrollTop;
    const from = cells.indexOf(cell);
    const home = places[from]!;
    let to = from;

    const draw = () => {
      const { top, bottom } = scroller.getBoundingClientRect();
      scroller.scrollTop += (Math.min(0, pointer.clientY - top - EDGE) + Math.max(0, pointer.clientY - bottom + EDGE)) / 5;
      const x = pointer.clientX - press.clientX;
      const y = pointer.clientY - press.clientY + scroller.scrollTop - scrolled;
      const distances = places.map((place) => Math.hypot(place.x - home.x - x, place.y - home.y - y));
      to = distances.indexOf(Math.min(...distances));
      cells.forEach((other, i) => {
        const place = places[from < i && i <= to ? i - 1 : to <= i && i < from ? i + 1 : i]!;
        const [dx, dy] = other === cell ? [x, y] : [place.x - places[i]!.x, place.y - places[i]!.y];
        other.style.transform = dx || dy ? `translate(${dx}px, ${dy}px)` : '';
      });
      frame = requestAnimationFrame(draw);
    };
    let frame = requestAnimationFrame(draw);
    onStart();

    finish = (dropped) => {
      cancelAnimationFrame(frame);
      const before = cell.getBoundingClientRect();
      for (const other of cells) other.style.transform = '';
      onEnd(from, dropped ? to : from);
      requestAnimationFrame(() => {
        const { left, top } = cell.getBoundingClientRect();
        cell.animate({ transform: [`translate(${before.left - left}px, ${before.top - top}px)`, 'none'] }, 200);
      });
    };
  }

  const timer = setTimeout(start, hold);
  const stop = (dropped: boolean) => {
    clearTimeout(timer);
    end.abort();
    finish?.(dropped);
  };
  const listen = (type: 'pointermove' | 'pointerup' | 'pointercancel', work: (event: PointerEvent) => void) =>
    addEventListener(type, (event) => event.pointerId === press.pointerId && work(event), { signal });

  listen('pointermove', (event) => {
    pointer = event;
    if (!finish && Math.hypot(event.clientX - press.clientX, event.clientY - press.clientY) > TREMBLE) stop(false);
  });
  listen('pointercancel', () => stop(false));
  listen('pointerup', () => {
    if (finish) dropTap();
    stop(true);
  });
}
