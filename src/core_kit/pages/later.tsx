import { Component, type ComponentType } from 'preact';
import { untilThere } from '../http/readFile';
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
      const file = await untilThere(load);
      Loaded = name ? file[name] : Object.values(file)[0];
    } finally {
      loading = undefined;
    }
  };
  return class extends Component {
    private isJoining = false;

    override componentDidMount() {
      this.join();
    }
    /** After a failure, the next drawing tries again. */
    override componentDidUpdate() {
      this.join();
    }

    private join() {
      if (Loaded || this.isJoining) return;
      this.isJoining = true;
      whenIdle(async () => {
        try {
          await (loading ??= start());
        } finally {
          this.isJoining = false;
        }
        this.forceUpdate();
      });
    }

    override render(props: object) {
      return Loaded && <Loaded {...props} />;
    }
  } as File[Name];
}
