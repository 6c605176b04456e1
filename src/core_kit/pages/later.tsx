import { Component, type ComponentType } from 'preact';

/** The component of a file, which exports nothing else. It is loaded when it is first shown; until then it shows nothing. */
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
    override componentDidMount() {
      if (!Loaded) void (loading ??= start()).then(() => this.forceUpdate());
    }
    override render(props: P) {
      return Loaded && <Loaded {...props} />;
    }
  };
}
