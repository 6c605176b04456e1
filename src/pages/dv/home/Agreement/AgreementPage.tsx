/*
 * Shows the controller's document in a sandboxed frame under a head bar, with a progress bar while
 * isLoading holds. Going back and closing are separate controls, wired to back and leave.
 */
import cross from 'assets/images/common/ic_close_white.png';
import { page } from '@/core_kit/pages/page';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { AgreementController } from './AgreementController';
import style from './AgreementPage.module.css';

/** A document on the web. It runs its scripts, but gets at nothing of the app. */
export const AgreementPage = page(AgreementController, ({ controller }) => {
  // The frame is created once url is set. Its sandbox omits allow-same-origin, so the document
  // runs in an opaque origin, without access to the app's storage or DOM.
  const { title, url, isLoading } = controller;
  return (
    <DvScaffold
      head={
        <DvHeadBar
          title={title}
          onBack={controller.back}
          actions={<DvHeadButton tooltip="关闭" icon={cross} onTap={controller.leave} />}
        />
      }
    >
      {isLoading && <i class={style.progress} role="progressbar" />}
      {url && (
        <iframe class={style.document} title={title} src={url} sandbox="allow-scripts" onLoad={() => controller.onLoaded()} />
      )}
    </DvScaffold>
  );
});
