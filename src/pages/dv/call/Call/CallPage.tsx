import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { page } from '@/core_kit/pages/page';
import { CallFragmentController } from '@/pages/dv/call/CallFragment/CallFragmentController';
import { CallFragmentPage } from '@/pages/dv/call/CallFragment/CallFragmentPage';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';

/** The calls for help of all machines. */
export const CallPage = page(CallFragmentController, ({ controller }) => (
  <DvScaffold head={<DvHeadBar title={S.loaded.call} onBack={NavigateNativeUtil.closeNativePage} />}>
    <CallFragmentPage.View controller={controller} />
  </DvScaffold>
));
