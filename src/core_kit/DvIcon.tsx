import style from './DvIcon.module.css';

interface Props {
  /** A picture of the app: `import scan from 'assets/images/common/scanWhite.svg'`. */
  src: string;
  class?: string;
}

const drawings = new Map<string, { __html: string }>();

function drawingOf(picture: string) {
  let drawing = drawings.get(picture);
  if (!drawing) drawings.set(picture, (drawing = { __html: decodeURIComponent(picture.slice(picture.indexOf(',') + 1)) }));
  return drawing;
}

/**
 * A small picture of the app, drawn as a part of the page. For every SVG in an `<img>` the browser sets up a document of its own, which
 * a slow phone feels on a page with many of them; but names inside a drawing would clash on a common page, so such drawings stay images.
 */
export const DvIcon = ({ src, class: own = '' }: Props) =>
  src.includes(' id=') ? (
    <img src={src} alt="" class={`${style.icon} ${own}`} />
  ) : (
    <i aria-hidden="true" class={`${style.icon} ${own}`} dangerouslySetInnerHTML={drawingOf(src)} />
  );
