import type { PDFDocumentProxy } from 'pdfjs-dist/legacy/build/pdf.mjs';
import { useState } from 'preact/hooks';
import { ZoomFrame } from '../ZoomFrame/ZoomFrame';
import { PdfPage } from './PdfPage';
import style from './PdfView.module.css';

interface Props {
  document: PDFDocumentProxy;
  /** Width by height of its first page. */
  ratio: number;
  /** Aborted when it closes. */
  signal: AbortSignal;
}

/** The pages of a PDF, one below the other. */
export function PdfView({ document, ...props }: Props) {
  const [zoom, setZoom] = useState(1);
  return (
    <ZoomFrame takesKeys onZoom={setZoom}>
      <div class={style.pages}>
        {Array.from({ length: document.numPages }, (_, i) => (
          <PdfPage key={i} document={document} number={i + 1} zoom={zoom} {...props} />
        ))}
      </div>
    </ZoomFrame>
  );
}
