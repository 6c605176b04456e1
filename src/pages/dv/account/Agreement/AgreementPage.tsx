/*
 * Shows the document at the `url` argument below a head bar. The bar offers two ways back: its
 * back button takes one step through the documents read, and the cross leaves them altogether. One
 * title serves bar and web view.
 */
import cross from 'assets/images/common/closeWhite.svg';
import { page } from '@/core_kit/pages/page';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvWebView } from '@/ui_kit/DvWebView/DvWebView';
import { AgreementController } from './AgreementController';

export const AgreementPage = page(AgreementController, ({ controller }) => {
  const { title, url } = controller;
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
      <DvWebView title={title} url={url} />
    </DvScaffold>
  );
});
