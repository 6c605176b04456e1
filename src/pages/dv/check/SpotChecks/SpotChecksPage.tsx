import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { page } from '@/core_kit/pages/page';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { SpotChecksController } from './SpotChecksController';
import { SpotChecksView } from './SpotChecksView';

/** The spot checks of machines or of moulds. */
export const SpotChecksPage = page(SpotChecksController, ({ controller }) => (
  <DvScaffold
    head={
      <DvHeadBar
        title={controller.title}
        actions={<ActionMenu page={controller} actions={controller.menu} />}
        onBack={NavigateNativeUtil.closeNativePage}
      />
    }
  >
    <SpotChecksView controller={controller} />
  </DvScaffold>
));
