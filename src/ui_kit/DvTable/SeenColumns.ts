/** Some rows of a table, drawn with the columns that were seen. */
interface Part {
  /** Draws the others. */
  complete(): void;
}

/** So long after the last movement up or down a table is at rest, in milliseconds. */
const calm = 100;

/**
 * The columns of a wide table that can be seen. While it is scrolled up or down, rows come with these alone, and so in time; the others follow as
 * soon as it rests, or is scrolled to the side.
 */
export class SeenColumns {
  private seen: [first: number, last: number] = [0, Infinity];
  private top = 0;
  private movedAt = -Infinity;
  private timer?: ReturnType<typeof setTimeout>;
  private readonly parts = new Set<Part>();

  constructor(private readonly widths: () => number[]) {}

  /** What rows that come now are drawn with. */
  get now() {
    return performance.now() - this.movedAt < calm ? this.seen : undefined;
  }

  add(part: Part) {
    this.parts.add(part);
  }
  remove(part: Part) {
    this.parts.delete(part);
  }

  readonly follow = ({ target }: Event) => {
    const { scrollTop, scrollLeft, scrollWidth, clientWidth } = target as Element;
    const isVertical = scrollTop !== this.top;
    this.top = scrollTop;
    if (isVertical) {
      this.movedAt = performance.now();
      this.seen = this.columnsBetween(scrollLeft / scrollWidth, (scrollLeft + clientWidth) / scrollWidth);
    }
    clearTimeout(this.timer);
    this.timer = setTimeout(this.completeNext, isVertical ? calm : 0);
  };

  /** Between two shares of the whole width. */
  private columnsBetween(left: number, right: number): [number, number] {
    const widths = this.widths();
    const whole = widths.reduce((sum, width) => sum + width, 0);
    let end = 0;
    const ends = widths.map((width) => (end += width) / whole);
    const last = ends.findIndex((share) => share >= right - 0.001);
    return [ends.findIndex((share) => share > left), last < 0 ? Infinity : last];
  }

  /** One after another, so that the table still follows the finger. */
  private readonly completeNext = () => {
    const [next] = this.parts;
    if (!next) return;
    this.parts.delete(next);
    next.complete();
    this.timer = setTimeout(this.completeNext, 8);
  };
}
