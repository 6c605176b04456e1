/*
 * Draws a page of controls from the default exports of the `*.demo.tsx` files, each state in a
 * figure of its own. The address decides what is shown: its hash picks a control by name, its
 * query the language. The texts are awaited before any demo is imported, and then the gallery is
 * opened as a layer.
 */
import { Component, render, type ComponentType } from 'preact';
import { LoadingMask } from '@/core_kit/overlay/Loading';
import { Layer, openLayer, Stage } from '@/core_kit/pages/layers';
import { useLanguage } from '@/page_kit/phone/language';
import { loadAllTexts } from '@/resources/laterTexts';
import { type Language, S } from '@/resources/S';
import '@/ui_kit/theme.css';
import style from './main.module.css';

/** The states of a control by what they are called. */
type Demo = Record<string, ComponentType>;

const files = import.meta.glob<{ default: Demo }>('/src/**/*.demo.tsx');
const nameOf = (path: string) => /([^/]+)\.demo\.tsx$/.exec(path)![1]!;
const languages: Language[] = ['zh', 'en', 'vi', 'ko', 'ru'];

const { hash, search } = location;
/** `/controls#DvCard` shows one control alone, `/controls?en` all of them in English. */
const wanted = hash.slice(1);
/**
 * The query must be the code alone: `?en` gives English, while `?en&x`, `?fr` or no query gives
 * Chinese.
 */
const language = languages.find((one) => search === `?${one}`) ?? 'zh';

await useLanguage();
await S.load(language);
await loadAllTexts();

const paths = Object.keys(files)
  .filter((path) => !wanted || nameOf(path) === wanted)
  .sort((a, b) => nameOf(a).localeCompare(nameOf(b)));
/**
 * The glob holds only loaders, so with `#DvCard` just the demos of that name are imported. A name
 * that no file has leaves the list empty.
 */
const demos = await Promise.all(paths.map(async (path) => ({ name: nameOf(path), states: (await files[path]!()).default })));

/** One state that breaks leaves the others as they are. */
class State extends Component<{ demo: ComponentType }, { error?: Error }> {
  /**
   * Preact calls this for an error thrown while drawing what lies below. Each state has its own
   * boundary, so the stack shows in that figure alone.
   */
  override componentDidCatch(error: Error) {
    this.setState({ error });
  }
  override render({ demo: Shown }: { demo: ComponentType }, { error }: { error?: Error }) {
    return error ? <pre>{error.stack}</pre> : <Shown />;
  }
}

class Gallery extends Layer {
  override readonly isPage = true;
  draw = () => (
    <main class={style.gallery}>
      <nav class={style.languages}>
        {languages.map((one) => (
          <a key={one} href={`/controls?${one}${hash}`} aria-current={one === language}>
            {one}
          </a>
        ))}
        {wanted && <a href={`/controls${search}`}>all</a>}
      </nav>
      {demos.map(({ name, states }) => (
        <section key={name} id={name}>
          <h2>
            <a href={`#${name}`}>{name}</a>
          </h2>
          {Object.entries(states).map(([state, shown]) => (
            <figure key={state}>
              <figcaption>{state}</figcaption>
              <State demo={shown} />
            </figure>
          ))}
        </section>
      ))}
    </main>
  );
}

// A click on a heading changes only the hash, which loads nothing by itself, and `wanted` is read
// just once.
addEventListener('hashchange', () => location.reload());
render(
  <>
    <Stage onExit={() => {}} />
    <LoadingMask />
  </>,
  document.body,
);
openLayer(new Gallery());
