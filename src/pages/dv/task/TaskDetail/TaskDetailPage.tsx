/*
 * Builds the task's page: a head bar with actions, a summary of the task with its links, and the
 * tabs below. It all reads from the controller, which redraws the page after each update. If no
 * task is known the tabs give way to a failure view with a retry. Tabs are filled only once they
 * have been shown, and the controller's set of opened tabs remembers which those are.
 */
import { AccountUtils } from '@/account/AccountUtils';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import { Loading } from '@/core_kit/overlay/Loading';
import { page } from '@/core_kit/pages/page';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { ListFailure } from '@/page_kit/ListFailure';
import { TaskHead } from '@/page_kit/task/TaskHead';
import { S } from '@/resources/S';
import { goHomeCloudPanPage } from '@/router/MachineRoute';
import { goCraftDataPage, goHistoryIssuesPage, goProduceProgramPage } from '@/router/TaskDetailRoute';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import { InfoTab } from './InfoTab';
import { MaterialsTab } from './MaterialsTab';
import { RecordsTab } from './RecordsTab';
import { TaskDetailController } from './TaskDetailController';
import style from './TaskDetailPage.module.css';

/** The documents that go with a task: moulding plants keep them with the machines' process files. */
async function openDocuments({ taskNo, rights, loaded: { task } }: TaskDetailController) {
  // The link shows for everyone; the right is asked for only when it is tapped, and without it
  // nothing opens.
  if (!(await rights.may('seeWorkArt'))) return;
  // The presence of the field tells the kinds of task apart, so a task whose mouldId is null still
  // takes this way. While no task is loaded, the other page opens.
  if (task && 'mouldId' in task) {
    const { machineId, productId, mouldId } = task;
    void goHomeCloudPanPage({ taskNo, machineId, productId, mouldId });
  } else void goCraftDataPage({ moduleCode: 'Task', taskNo });
}

function Links({ controller }: { controller: TaskDetailController }) {
  const { work_art_cloud_pan, document_management, work_program_label } = S.loaded;
  const { taskNo, loaded } = controller;
  // Both the field and a value in it are needed: other kinds of task lack the field, and a task
  // may have no program.
  const hasProgram = loaded.task && 'programId' in loaded.task && loaded.task.programId;
  return (
    <>
      {hasProgram && <DvInkWell onTap={() => void goProduceProgramPage(taskNo)}>{work_program_label}</DvInkWell>}
      <DvInkWell onTap={() => void openDocuments(controller)}>
        {AccountUtils.isImmMode() ? work_art_cloud_pan : document_management}
      </DvInkWell>
    </>
  );
}

function HeadActions({ controller }: { controller: TaskDetailController }) {
  const { isHome, showsHistory, actions, loaded } = controller;
  // The normal case gets the action menu. What follows is for a page opened with isHome, for which
  // the controller offers no actions.
  if (!isHome) return <ActionMenu page={controller} actions={actions} />;
  const { task } = loaded;
  // The history page needs a product and a mould, so a task without the mould field gets no
  // button.
  if (!showsHistory || !task || !('mouldId' in task)) return null;
  return (
    <DvHeadButton onTap={() => void goHistoryIssuesPage(task.productId, task.mouldId)}>{S.loaded.history_issues}</DvHeadButton>
  );
}

/**
 * The keys must match the tab ids that the controller hands out, since the page looks up its
 * component by id.
 */
const tabPages = { info: InfoTab, materials: MaterialsTab, records: RecordsTab };

export const TaskDetailPage = page(TaskDetailController, ({ controller }) => {
  const { tabs, tab, showTab, loaded, isUnread, openTabs, refresh } = controller;
  const { task_detail_label, task_detail_label_2 } = S.loaded;
  const title = AccountUtils.isAssembleMode() ? task_detail_label_2 : task_detail_label;
  const head = (
    <DvHeadBar title={title} actions={<HeadActions controller={controller} />} onBack={NavigateNativeUtil.closeNativePage} />
  );
  // Set only while no task has ever been read. When a later refresh fails, the controller keeps
  // the earlier task and the page stays as it is.
  if (isUnread) {
    return (
      <DvScaffold head={head}>
        <ListFailure reason={null} onRetry={() => void refresh().finally(Loading.hold())} />
      </DvScaffold>
    );
  }
  return (
    <DvScaffold head={head}>
      <TaskHead task={loaded.task}>
        <Links controller={controller} />
      </TaskHead>
      <DvTabBarPageView
        titles={tabs.map(({ title: name }) => name)}
        value={tab}
        onChange={showTab}
        page={(place, shown) => {
          // The place counts within the same array that gave the titles, so it has an entry.
          // Places shift when the materials tab comes or goes; the id does not, which is why it
          // serves as key.
          const { id } = tabs[place]!;
          const Tab = tabPages[id];
          // Must come before the check of the set below, or a tab would stay empty in the render
          // that first shows it. Ids are not taken out here, so a tab left behind stays mounted
          // but hidden, and the controller's reload reads its list again.
          if (shown) openTabs.add(id);
          return (
            <div key={id} hidden={!shown} class={style.tab}>
              {openTabs.has(id) && <Tab controller={controller} />}
            </div>
          );
        }}
      />
    </DvScaffold>
  );
});
