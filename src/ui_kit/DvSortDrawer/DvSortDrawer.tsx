import close from 'assets/images/common/close.svg';
import handle from 'assets/images/common/drag.svg';
import help from 'assets/images/common/tip.svg';
import { Component } from 'preact';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { DvToast } from '@/core_kit/DvToast';
import { S } from '@/resources/S';
import { DvCheckBox } from '../DvCheckBox/DvCheckBox';
import { DvDragListView } from '../DvDragListView/DvDragListView';
import { showDrawer } from '../DvDrawer/DvDrawer';
import { DvIconButton } from '../DvIconButton/DvIconButton';
import { DvTabView } from '../DvTabView/DvTabView';
import style from './DvSortDrawer.module.css';

export interface SortItem {
  id: string;
  name: string | null;
  enable: boolean;
  /** It can be moved, but not switched. */
  fixed?: boolean;
}

export interface SortDrawerProps<T> {
  title: string;
  /** Above the rows. */
  hint?: string;
  /** Said when the (?) in the head is tapped. */
  tip?: string;
  /** They can only be switched on and off. */
  hasFixedOrder?: boolean;
  items: T[];
  /** What a reset brings back. Where only the server knows that, the drawer closes, and its promise holds null. */
  defaults?: () => T[];
  /** Told of every change at once, confirmed or not. */
  onChange?: (items: T[]) => void;
}

class DvSortDrawer<T extends SortItem> extends Component<
  SortDrawerProps<T> & { onClose: (items?: T[] | null) => void },
  { items: T[] }
> {
  override state = { items: this.props.items };

  private readonly move = (from: number, to: number) => {
    const items = [...this.state.items];
    items.splice(to, 0, ...items.splice(from, 1));
    this.change(items);
  };

  private toggle(item: T) {
    this.change(this.state.items.map((one) => (one === item ? { ...item, enable: !item.enable } : one)));
  }

  private change(items: T[]) {
    this.setState({ items });
    this.props.onChange?.(items);
  }

  private readonly row = (item: T) => (
    <DvInkWell
      key={item.id}
      role="checkbox"
      aria-checked={item.enable}
      aria-disabled={item.fixed}
      class={style.item}
      onTap={() => item.fixed || this.toggle(item)}
    >
      <DvCheckBox value={item.enable} disabled={item.fixed} />
      {item.name}
    </DvInkWell>
  );

  override render({ title, hint, tip, hasFixedOrder, defaults, onClose }: typeof this.props, { items }: { items: T[] }) {
    const { cancel, drag, reset, confirm } = S.loaded;
    return (
      <>
        <header class={style.head}>
          <DvIconButton icon={close} label={cancel} onTap={() => onClose()} />
          <h2 class={style.title}>{title}</h2>
          {tip && <DvIconButton icon={help} label={tip} onTap={() => DvToast.showNormal(tip)} />}
          {!hasFixedOrder && <span class={style.drag}>{drag}</span>}
        </header>
        <div class={style.rows}>
          {hint && items.length > 0 && <p class={style.hint}>{hint}</p>}
          {hasFixedOrder ? (
            items.map(this.row)
          ) : (
            <DvDragListView items={items} itemKey={({ id }) => id} handle={handle} onReorder={this.move} renderItem={this.row} />
          )}
        </div>
        <DvTabView
          buttons={[
            { text: reset, color: 'lineGrey', onTap: () => (defaults ? this.change(defaults()) : onClose(null)) },
            { text: confirm, onTap: () => onClose(items) },
          ]}
        />
      </>
    );
  }
}

/** Lets the user arrange things in a drawer, and switch them on and off. The promise holds them, or nothing when he has left it. */
export const openSortDrawer = <T extends SortItem>(props: SortDrawerProps<T>) =>
  showDrawer<T[] | null>((onClose) => <DvSortDrawer {...props} onClose={onClose} />, { label: props.title });
