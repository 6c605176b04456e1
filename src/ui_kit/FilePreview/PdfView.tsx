import type { PDFDocumentProxy } from 'pdfjs-dist/legacy/build/pdf.mjs';
import { useState } from 'preact/hooks';
import { ZoomFrame } from '../ZoomFrame/ZoomFrame';
import { PdfPage } from './PdfPage';
import style from './PdfView.module.css';

interface Props {
  document: PDFDocumentProxy;
  /** Width by height of its first page. */
  ratio: number;
}

/** The pages of a PDF, one below the other. */
export function PdfView({ document, ratio }: Props) {
  const [zoom, setZoom] = useState(1);
  return (
    <ZoomFrame takesKeys onZoom={setZoom}>
      <div class={style.pages}>
        {Array.from({ length: document.numPages }, (_, i) => (
          <PdfPage key={i} document={document} number={i + 1} zoom={zoom} ratio={ratio} />
        ))}
      </div>
    </ZoomFrame>
  );
}
