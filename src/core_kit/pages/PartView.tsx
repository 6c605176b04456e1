import { Component } from 'preact';
import type { DvPageController } from './DvPageController';
import { PageView, type Page } from './page';

interface Props {
  /** The page that it is a part of. */
  whole: DvPageController;
  /** The file of the part, which is written like a page. It is loaded when the part first shows, or is there already. */
  load: () => Promise<Record<string, Page>> | Record<string, Page>;
  shown: boolean;
  /** What the part knows of the page; given to its controller. */
  context?: unknown;
  class?: string;
}

/** A part of a page with a controller of its own, a tab for instance. Once it has been shown it stays as it is, like a covered page. */
export class PartView extends Component<Props, { page?: Page }> {
  private part?: DvPageController;
  private loading = false;
  private gone = false;

  /** Before the page is drawn: a part that is there asks the server first, and is drawn along with the page. */
  override componentWillMount() {
    void this.show();
  }

  override componentDidUpdate({ shown }: Props) {
    if (shown === this.props.shown) return;
    if (this.part) this.part.cover(shown);
    else void this.show();
  }

  /** The page has closed, or is drawn anew in another language: its parts then begin again. */
  override componentWillUnmount() {
    this.gone = true;
    if (this.part) this.props.whole.closePart(this.part);
  }

  private async show() {
    if (!this.props.shown || this.loading) return;
    this.loading = true;
    try {
      const loaded = this.props.load();
      const page = Object.values(loaded instanceof Promise ? await loaded : loaded)[0]!;
      if (this.gone) return;
      const part = this.props.whole.addPart<DvPageController, unknown>(page.Controller, this.props.context);
      if (!this.props.shown) part.cover(true); // another tab was chosen meanwhile
      this.part = part;
      this.setState({ page });
    } finally {
      this.loading = false; // after a failure, showing it again tries again
    }
  }

  override render({ shown, class: own }: Props, { page }: { page?: Page }) {
    return (
      <div hidden={!shown} class={own}>
        {page && <PageView page={page} controller={this.part!} />}
      </div>
    );
  }
}
