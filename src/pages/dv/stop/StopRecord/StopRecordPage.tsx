import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { HandStopsButton } from '../StopRecordList/HandStopsButton';
import { PeriodTags } from '../StopRecordList/PeriodTags';
import { StopRecordList } from '../StopRecordList/StopRecordList';
import { StopRecordController } from './StopRecordController';

export const StopRecordPage = page(StopRecordController, ({ controller }) => (
  <DvScaffold
    head={
      <DvHeadBar
        title={S.loaded.stop_mac_record_label}
        onBack={NavigateNativeUtil.closeNativePage}
        actions={<HandStopsButton onTap={() => controller.openHandStops()} />}
      />
    }
  >
    <PeriodTags controller={controller} />
    <StopRecordList controller={controller} />
  </DvScaffold>
));
