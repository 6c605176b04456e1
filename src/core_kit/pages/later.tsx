import { Component, type ComponentType } from 'preact';
import { whenIdle } from '../whenIdle';

/** The component of a file, which exports nothing else. It is loaded once the page around it stands, and joins it then. */
export function later<P extends object>(load: () => Promise<Record<string, ComponentType<P>>>): ComponentType<P> {
  let Loaded: ComponentType<P> | undefined;
  let loading: Promise<void> | undefined;
  const start = async () => {
    try {
      [Loaded] = Object.values(await load());
    } finally {
      loading = undefined; // after a failure, the next one to be shown tries again
    }
  };
  return class extends Component<P> {
    private gone = false;

    override componentDidMount() {
      if (!Loaded) whenIdle(() => this.gone || void (loading ??= start()).then(() => this.forceUpdate()));
    }
    override componentWillUnmount() {
      this.gone = true;
    }
    override render(props: P) {
      return Loaded && <Loaded {...props} />;
    }
  };
}
