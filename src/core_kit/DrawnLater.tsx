import { Component, type RenderableProps } from 'preact';
import { whenIdle } from './whenIdle';

/** Draws what lies below the screen at first a moment after the rest, which then shows sooner. */
export class DrawnLater extends Component<object, { isTime: boolean }> {
  override componentDidMount() {
    whenIdle(() => this.setState({ isTime: true }));
  }

  override render({ children }: RenderableProps<object>, { isTime }: { isTime: boolean }) {
    return isTime && children;
  }
}
