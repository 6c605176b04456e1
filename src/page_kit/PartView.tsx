import { Component } from 'preact';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { PageView, type Page } from '@/core_kit/pages/page';
import { DvSpinner } from '@/ui_kit/DvSpinner/DvSpinner';
import { ListFailure } from './ListFailure';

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

interface State {
  page?: Page;
  /** Why it does not show yet. */
  wait?: 'slow' | 'failed';
}

/** A part of a page with a controller of its own, a tab for instance. Once it has been shown it stays as it is, like a covered page. */
export class PartView extends Component<Props, State> {
  private part?: DvPageController;
  private isLoading = false;
  private isGone = false;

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
    this.isGone = true;
    if (this.part) this.props.whole.closePart(this.part);
  }

  private readonly show = async () => {
    if (!this.props.shown || this.isLoading) return;
    const file = this.props.load();
    if (!(file instanceof Promise)) return this.begin(file);
    this.isLoading = true;
    this.setState({ wait: undefined });
    const timer = setTimeout(() => this.setState({ wait: 'slow' }), 300);
    try {
      this.begin(await file);
    } catch (error) {
      this.setState({ wait: 'failed' });
      throw error;
    } finally {
      clearTimeout(timer);
      this.isLoading = false;
    }
  };

  private begin(file: Record<string, Page>) {
    if (this.isGone) return;
    const page = Object.values(file)[0]!;
    const part = this.props.whole.addPart<DvPageController, unknown>(page.Controller, this.props.context);
    if (!this.props.shown) part.cover(true); // another tab was chosen meanwhile
    this.part = part;
    this.setState({ page });
  }

  override render({ shown, class: own }: Props, { page, wait }: State) {
    return (
      <div hidden={!shown} class={own}>
        {page && <PageView page={page} controller={this.part!} />}
        {!page && wait === 'slow' && <DvSpinner />}
        {!page && wait === 'failed' && <ListFailure reason={null} onRetry={this.show} />}
      </div>
    );
  }
}
