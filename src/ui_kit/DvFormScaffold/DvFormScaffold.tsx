import { Component, type ComponentChildren } from 'preact';
import { DvScaffold } from '../DvScaffold/DvScaffold';
import { DvTabView, type DvTabButton } from '../DvTabView/DvTabView';
import style from './DvFormScaffold.module.css';

interface Props {
  head: ComponentChildren;
  buttons: DvTabButton[];
  /** The page stays where it is, and a list in it scrolls. */
  scrollsItself?: boolean;
  children: ComponentChildren;
}

const typedInto = () => (document.activeElement?.matches('input, textarea') ? (document.activeElement as HTMLElement) : null);
const heightLeft = () => visualViewport!.height * visualViewport!.scale;

/** The frame of a page to fill in. Its buttons make room for the on-screen keyboard, which goes when the page is dragged. */
export class DvFormScaffold extends Component<Props, { isTyping: boolean }> {
  override state = { isTyping: false };
  private height = heightLeft();

  /** A window that shrinks while nobody types has been made smaller; the browser's own bars take less than a keyboard. */
  private readonly look = () => {
    if (!typedInto()) this.height = heightLeft();
    const isTyping = this.height - heightLeft() > 70;
    if (isTyping !== this.state.isTyping) this.setState({ isTyping });
  };

  private readonly hideKeyboard = ({ target }: Event) => {
    const field = typedInto();
    if (this.state.isTyping && target !== field) field?.blur();
  };

  override componentDidMount() {
    visualViewport!.addEventListener('resize', this.look);
  }
  override componentWillUnmount() {
    visualViewport!.removeEventListener('resize', this.look);
  }

  override render({ head, buttons, scrollsItself, children }: Props, { isTyping }: { isTyping: boolean }) {
    return (
      <DvScaffold head={head} foot={!isTyping && buttons.length > 0 && <DvTabView buttons={buttons} />}>
        <div class={scrollsItself ? style.still : ''} onTouchMove={this.hideKeyboard}>
          {children}
        </div>
      </DvScaffold>
    );
  }
}
