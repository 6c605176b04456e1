import { page } from '@/core_kit/pages/page';
import { RecordView } from '@/page_kit/record/RecordView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvWebView } from '@/ui_kit/DvWebView/DvWebView';
import { DeviceInstructionsController } from './DeviceInstructionsController';

/** The manual of a machine. Back leads through what was read in it, and then out. */
export const DeviceInstructionsPage = page(DeviceInstructionsController, ({ controller: { title, manual } }) => (
  <DvScaffold head={<DvHeadBar title={title} onBack={() => history.back()} />}>
    <RecordView record={manual}>{({ link }) => <DvWebView title={title} url={link} />}</RecordView>
  </DvScaffold>
));
