import filter from 'assets/images/common/ic_saixuan_20_white.png';
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { page } from '@/core_kit/pages/page';
import { joinPages } from '@/entity/report/LmtReportEntity';
import { LmtTable } from '@/page_kit/record/LmtTable';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { PullDownMenu } from '@/ui_kit/PullDownMenu/PullDownMenu';
import { InfoModuleHomeController } from './InfoModuleHomeController';
import style from './InfoModuleHomePage.module.css';

export const InfoModuleHomePage = page(InfoModuleHomeController, ({ controller }) => {
  const { machine, machineList } = controller.state;
  const { choose_device, filter_and_sort, info_module, time_label } = S.loaded;
  const chooseTitles = <DvHeadButton tooltip={filter_and_sort} icon={filter} onTap={() => void controller.chooseTitles()} />;
  return (
    <DvScaffold
      head={
        <DvHeadBar
          title={info_module}
          onBack={NavigateNativeUtil.closeNativePage}
          actions={controller.canChooseTitles && chooseTitles}
        />
      }
    >
      <div class={style.menu}>
        <PullDownMenu
          columns={[
            {
              title: machine?.title ?? choose_device,
              options: machineList,
              chosenId: machine?.titleId,
              onChange: (option) => controller.chooseMachine(option),
            },
            { title: time_label, onOpen: () => controller.handleTimeRangePicker() },
          ]}
        />
      </div>
      <LmtTable
        key={controller.state.choices}
        report={joinPages(controller.pages.rows)}
        onRefresh={controller.refresh}
        onLoad={controller.pages.loadMore}
        hasMore={controller.pages.hasMore}
      />
    </DvScaffold>
  );
});
