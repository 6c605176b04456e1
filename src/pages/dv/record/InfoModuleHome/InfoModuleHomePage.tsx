/*
 * Lays out what the controller holds: the bar with its menu, the filters, and the table within the
 * record of the machines. The table is given as a function, so it is built only when the record's
 * view calls for it.
 */
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { page } from '@/core_kit/pages/page';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { AboveTable } from '@/page_kit/list/AboveTable';
import { RecordTable } from '@/page_kit/list/RecordTable';
import { RecordView } from '@/page_kit/record/RecordView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { PullDownMenu } from '@/ui_kit/PullDownMenu/PullDownMenu';
import { InfoModuleHomeController } from './InfoModuleHomeController';

export const InfoModuleHomePage = page(InfoModuleHomeController, ({ controller }) => {
  // `menu` is a getter, so reading it at each render lets it follow the chosen machine. `restart`
  // is handed on apart from the controller and has to work without being called as its method.
  const { title, menu, filters, restart, machines, lists } = controller;
  const actions = <ActionMenu page={controller} actions={menu} />;
  return (
    <DvScaffold head={<DvHeadBar title={title} actions={actions} onBack={NavigateNativeUtil.closeNativePage} />}>
      <AboveTable>
        <PullDownMenu columns={filters.map((filter) => filter.column(restart))} />
      </AboveTable>
      <RecordView record={machines}>{() => <RecordTable lists={lists} />}</RecordView>
    </DvScaffold>
  );
});
