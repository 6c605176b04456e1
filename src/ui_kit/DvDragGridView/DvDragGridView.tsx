import { Component, type ComponentChild } from 'preact';
import { holdAndDrag } from './holdAndDrag';
import style from './DvDragGridView.module.css';

interface Props<T> {
  items: readonly T[];
  itemKey: (item: T) => string;
  columns: number;
  /** Between the cells, and around the grid, in design pixels. */
  spacing?: number;
  margin?: number;
  /** The cells stay where they are. */
  disabled?: boolean;
  /** Selects what a cell is dragged by at once; without it, a cell is held anywhere and then dragged. */
  handle?: string;
  renderItem: (item: T) => ComponentChild;
  /** The item at `oldIndex` is to be taken out and put in again at `newIndex`. */
  onReorder: (oldIndex: number, newIndex: number) => void;
}

const scaled = (designPixels: number) => `${designPixels / 100}rem`;

/** Equally wide cells that can be arranged: hold one and drag it, or press Ctrl and an arrow key in it. */
export class DvDragGridView<T> extends Component<Props<T>> {
  private dragging = false;

  private press = (event: PointerEvent) => {
    const { disabled, handle } = this.props;
    const target = event.target as Element;
    const cell = target.closest<HTMLElement>(`.${style.cell}`);
    if (disabled || !cell || !event.isPrimary || event.button || (handle && !target.closest(handle))) return;
    holdAndDrag(event, cell, {
      hold: handle ? 0 : undefined,
      onStart: () => {
        this.dragging = true;
        cell.parentElement!.classList.add(style.dragging!);
        cell.classList.add(style.dragged!);
      },
      onEnd: (from, to) => {
        this.dragging = false;
        cell.parentElement!.classList.remove(style.dragging!);
        cell.classList.remove(style.dragged!);
        if (from !== to) this.props.onReorder(from, to);
      },
    });
  };

  private pressKey = (event: KeyboardEvent, from: number) => {
    const { items, columns, disabled, onReorder } = this.props;
    const steps: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -columns, ArrowDown: columns };
    const step = event.ctrlKey && steps[event.key];
    if (disabled || !step || !items[from + step]) return;
    event.preventDefault();
    onReorder(from, from + step);
    const focused = event.target as HTMLElement;
    requestAnimationFrame(() => focused.focus()); // moving an element takes the focus from it
  };

  override render({ items, itemKey, columns, spacing = 0, margin = 0, renderItem }: Props<T>) {
    return (
      <div
        class={style.grid}
        style={{ gridTemplateColumns: `repeat(${columns}, minmax(0, 1fr))`, gap: scaled(spacing), padding: scaled(margin) }}
        onPointerDown={this.press}
        onTouchMove={(event) => this.dragging && event.preventDefault()} // the page does not scroll along
        onDragStart={(event) => event.preventDefault()} // a picture would go along alone
        onContextMenu={(event) => this.props.disabled || event.preventDefault()} // nor does a menu open under the held finger
      >
        {items.map((item, i) => (
          <div key={itemKey(item)} class={style.cell} onKeyDown={(event) => this.pressKey(event, i)}>
            {renderItem(item)}
          </div>
        ))}
      </div>
    );
  }
}
