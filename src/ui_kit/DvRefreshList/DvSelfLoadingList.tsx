import { DvRefreshList } from './DvRefreshList';
import { indexOfRow, rowAt } from './indexOfRow';

/** A row on the screen: where its record stands now, and how far down it was drawn before. */
interface Anchor {
  index: number;
  top: number;
}

/** A list that loads its rows when it first shows, as if the user had pulled it. It says that there are none only once it knows. */
export class DvSelfLoadingList<Row extends object = any, Shared extends object = object> extends DvRefreshList<Row, Shared> {
  private isLoaded = false;

  /** Before it is drawn: the server is asked sooner. */
  override componentWillMount() {
    super.componentWillMount();
    void this.load();
  }

  private async load() {
    try {
      await this.props.onRefresh?.();
    } finally {
      this.isLoaded = true;
      this.forceUpdate();
    }
  }

  /**
   * What others have added or taken away above moves no row under the user's finger. A record that was moved itself does not count: it has other
   * neighbours now.
   */
  override getSnapshotBeforeUpdate({ rows: before }: this['props']): Anchor | null {
    const list = this.list.current!;
    const { rows } = this.props;
    if (rows === before || !list.scrollTop) return null;
    const { top: edge } = list.getBoundingClientRect();
    for (const item of list.querySelectorAll('[role=listitem]')) {
      const { top, bottom } = item.getBoundingClientRect();
      if (bottom <= edge) continue;
      const place = indexOfRow(item);
      const isIt = (row: Row, i: number) =>
        row === before[place] && (rows[i - 1] === before[place - 1] || rows[i + 1] === before[place + 1]);
      const index = rows.findIndex(isIt);
      if (index >= 0) return index === place ? null : { index, top };
    }
    return null;
  }
  override componentDidUpdate(_props: unknown, _state: unknown, anchor: Anchor | null) {
    const list = this.list.current!;
    const row = anchor && rowAt(list, anchor.index);
    if (row) list.scrollTop += row.getBoundingClientRect().top - anchor.top;
  }

  override render(props: this['props']) {
    return super.render(this.isLoaded ? props : { ...props, isReloading: true, empty: <i /> });
  }
}
