/*
 * Draws whatever FilePreviewController has come up with so far. The head shows the title from the
 * start, while the content below goes from a spinner to one of four ends: a message, the pages of
 * a PDF, a web view or plain text.
 */
import { page } from '@/core_kit/pages/page';
import { DvEmptyView } from '../DvEmptyView/DvEmptyView';
import { DvHeadBar } from '../DvHeadBar/DvHeadBar';
import { DvHorizontalProgressBar } from '../DvHorizontalProgressBar/DvHorizontalProgressBar';
import { DvScaffold } from '../DvScaffold/DvScaffold';
import { DvSpinner } from '../DvSpinner/DvSpinner';
import { DvWebView } from '../DvWebView/DvWebView';
import { FilePreviewController } from './FilePreviewController';
import { PdfView } from './PdfView';
import style from './FilePreviewPage.module.css';

function Content({
  controller: { title, isLoading, progress, pdf, text, address, failure, cancelToken },
}: {
  controller: FilePreviewController;
}) {
  // This comes first, as none of the results is settled before. The bar joins the spinner once a
  // first percentage has arrived.
  if (isLoading) {
    return (
      <div class={style.file}>
        {progress !== undefined && (
          <DvHorizontalProgressBar label={title} class={style.progress} value={progress} color="var(--active)" />
        )}
        <DvSpinner />
      </div>
    );
  }
  if (failure) return <DvEmptyView text={failure} />;
  if (pdf) return <PdfView {...pdf} signal={cancelToken} />;
  if (address) return <DvWebView title={title} url={address} keepsData />;
  // Needs no check: when there is neither text, PDF nor address, the controller has set a failure,
  // which returned above.
  return <pre class={`${style.file} ${style.text}`}>{text}</pre>;
}

/** Shows a file that is no picture: a text, a PDF, or what the document service makes of an office file. */
export const FilePreviewPage = page(FilePreviewController, ({ controller }) => (
  <DvScaffold head={<DvHeadBar title={controller.title} />}>
    <Content controller={controller} />
  </DvScaffold>
));
