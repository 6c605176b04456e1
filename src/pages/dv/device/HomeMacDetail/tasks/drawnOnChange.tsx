import { Component, type ComponentType } from 'preact';

/**
 * A view that is drawn anew only when something that it shows has changed. That is compared as text, for records are read anew, or
 * changed in place; functions count as the same.
 */
export const drawnOnChange = <P extends object>(View: ComponentType<P>): ComponentType<P> =>
  class extends Component<P> {
    private drawn = JSON.stringify(this.props);

    override shouldComponentUpdate(next: P) {
      const before = this.drawn;
      this.drawn = JSON.stringify(next);
      return this.drawn !== before;
    }

    override render(props: P) {
      return <View {...props} />;
    }
  };
