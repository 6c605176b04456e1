import type { PDFDocumentProxy } from 'pdfjs-dist/legacy/build/pdf.mjs';
import { Component, createRef } from 'preact';
import { scrollerOf } from '@/core_kit/scrollerOf';
import style from './PdfView.module.css';

interface Props {
  document: PDFDocumentProxy;
  number: number;
  /** How much it is enlarged: it is then drawn more finely. */
  zoom: number;
  /** Width by height of the first page, which most others have too. */
  ratio: number;
  /** Aborted when the document closes. */
  signal: AbortSignal;
}

/** A phone has no memory for larger drawings. */
const maxPixels = 12e6;

/** A page that is drawn while it is on the screen, or nearly. */
export class PdfPage extends Component<Props, { ratio: number }> {
  override state = { ratio: this.props.ratio };
  private readonly canvas = createRef<HTMLCanvasElement>();
  private observer?: IntersectionObserver;
  private isNear = false;
  private lastDrawing = 0;

  override componentDidMount() {
    const canvas = this.canvas.current!;
    const follow = (entries: IntersectionObserverEntry[]) => {
      this.isNear = entries.at(-1)!.isIntersecting;
      this.draw();
    };
    this.observer = new IntersectionObserver(follow, { root: scrollerOf(canvas), rootMargin: '100%' });
    this.observer.observe(canvas);
  }

  override componentDidUpdate({ zoom }: Props) {
    if (zoom !== this.props.zoom) this.draw();
  }

  override componentWillUnmount() {
    this.lastDrawing++;
    this.observer!.disconnect();
  }

  private draw() {
    this.paint().catch((error) => {
      this.props.signal.throwIfAborted(); // the reader calls that an error of its own
      throw error;
    });
  }
  private async paint() {
    const drawing = ++this.lastDrawing;
    const canvas = this.canvas.current!;
    if (!this.isNear) {
      canvas.width = 0;
      return;
    }
    const page = await this.props.document.getPage(this.props.number);
    if (drawing !== this.lastDrawing) return;
    const { width, height } = page.getViewport({ scale: 1 });
    this.setState({ ratio: width / height });
    const scale = Math.min((canvas.clientWidth * devicePixelRatio) / width, Math.sqrt(maxPixels / (width * height)));
    const viewport = page.getViewport({ scale });
    // What shows stays until the finer drawing is there.
    const fresh = Object.assign(document.createElement('canvas'), { width: viewport.width, height: viewport.height });
    await page.render({ canvas: fresh, viewport }).promise;
    if (drawing !== this.lastDrawing) return;
    Object.assign(canvas, { width: fresh.width, height: fresh.height });
    canvas.getContext('2d')!.drawImage(fresh, 0, 0);
  }

  override render({ number }: Props, { ratio }: { ratio: number }) {
    return <canvas ref={this.canvas} role="img" aria-label={String(number)} class={style.page} style={{ aspectRatio: ratio }} />;
  }
}
