import { Component, type ComponentType } from 'preact';
import { whenIdle } from '../whenIdle';

/**
 * The component of a file, by its name if there are several. It is loaded once the page around it stands, and joins it then. Let one
 * file hold all that joins a page: on a slow network, it is there sooner than three.
 */
export function later<File extends object, Name extends keyof File>(load: () => Promise<File>, name?: Name): File[Name] {
  let Loaded: ComponentType<object> | undefined;
  let loading: Promise<void> | undefined;
  const start = async () => {
    try {
      const file = await load();
      Loaded = name ? file[name] : Object.values(file)[0];
    } finally {
      loading = undefined; // after a failure, the next one to be shown tries again
    }
  };
  return class extends Component {
    private gone = false;

    override componentDidMount() {
      if (!Loaded) whenIdle(() => this.gone || void (loading ??= start()).then(() => this.forceUpdate()));
    }
    override componentWillUnmount() {
      this.gone = true;
    }
    override render(props: object) {
      return Loaded && <Loaded {...props} />;
    }
  } as File[Name];
}
