/*
 * Shows the report's address in a web view once the controller has found it, with the controller's
 * menu in the head bar.
 */
import { page } from '@/core_kit/pages/page';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { RecordView } from '@/page_kit/record/RecordView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvWebView } from '@/ui_kit/DvWebView/DvWebView';
import { WebReportController } from './WebReportController';

/** Back leads through what was read in the report, and then out. */
export const WebReportPage = page(WebReportController, ({ controller }) => {
  // The back button calls the browser's `history.back()`, so it takes one step at a time through
  // the pages visited inside the report before it leaves this one.
  const { title, menu, address } = controller;
  const actions = <ActionMenu page={controller} actions={menu} />;
  return (
    <DvScaffold head={<DvHeadBar title={title} actions={actions} onBack={() => history.back()} />}>
      <RecordView record={address}>{(url) => <DvWebView title={title} url={url} keepsData />}</RecordView>
    </DvScaffold>
  );
});
