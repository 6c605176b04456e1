import { DvRefreshList } from './DvRefreshList';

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

  override render(props: this['props']) {
    return super.render(this.isLoaded ? props : { ...props, isReloading: true, empty: <i /> });
  }
}
