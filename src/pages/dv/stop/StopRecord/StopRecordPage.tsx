import { AccountUtils } from '@/account/AccountUtils';
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { PullDownMenu } from '@/ui_kit/PullDownMenu/PullDownMenu';
import { HandStopsButton } from '../StopRecordList/HandStopsButton';
import { PeriodTags } from '../StopRecordList/PeriodTags';
import { StopRecordList } from '../StopRecordList/StopRecordList';
import { StopRecordController } from './StopRecordController';

function Machines({ controller }: { controller: StopRecordController }) {
  const { machines, chosen } = controller;
  const allTitle = AccountUtils.isAssembleMode() ? S.loaded.all_product_line : S.loaded.all_devices;
  return (
    <PullDownMenu
      columns={[
        {
          title: chosen.map(({ title }) => title).join() || allTitle,
          options: machines,
          chosenIds: chosen.map(({ titleId }) => titleId),
          allTitle,
          onChoose: (options) => controller.chooseMachines(options),
        },
      ]}
    />
  );
}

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
    <Machines controller={controller} />
    <PeriodTags controller={controller} />
    <StopRecordList controller={controller} />
  </DvScaffold>
));
