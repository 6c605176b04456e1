import style from './DvIcon.module.css';

interface Props {
  /** A picture of the app: `import scan from 'assets/images/common/scanbtn.png'`. */
  of: string;
  class?: string;
}

/**
 * A small picture of the app, drawn as a part of the page. For every SVG in an `<img>` the browser sets up a document of its own, which
 * a slow phone feels on a page with many of them; but names inside a drawing would clash on a common page, so such drawings stay images.
 */
export const DvIcon = ({ of, class: own = '' }: Props) =>
  of.includes(' id=') ? (
    <img src={of} alt="" class={`${style.icon} ${own}`} />
  ) : (
    <i
      aria-hidden="true"
      class={`${style.icon} ${own}`}
      dangerouslySetInnerHTML={{ __html: decodeURIComponent(of.slice(of.indexOf(',') + 1)) }}
    />
  );
