/*
 * Shows the calls with filter menus above, one tab for each state and a button for adding a call.
 * All choices go to the controller, and its updates bring back the state that is drawn here. A
 * tab's list is put on the page only once the controller has opened it and is merely hidden
 * afterwards, so that it keeps its rows while another tab is in front.
 */
import { DvToast } from '@/core_kit/DvToast';
import { S } from '@/resources/S';
import { DvFloatingButton } from '@/ui_kit/DvFloatingButton/DvFloatingButton';
import { DvSelfLoadingList } from '@/ui_kit/DvRefreshList/DvSelfLoadingList';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import { PullDownMenu, type PullDownColumn } from '@/ui_kit/PullDownMenu/PullDownMenu';
import { CallFragmentController, mineIds, type CallRight } from './CallFragmentController';
import type { CallListController, CallTab } from './CallListController';
import { CallRow } from './CallRow';
import style from './CallFragmentPage.module.css';

interface Props {
  controller: CallFragmentController;
}

function Filters({ controller }: Props) {
  const { all_devices, all_class, all_data, my_handle, my_apply } = S.loaded;
  const { home, state } = controller;
  // The entry with a null id means all machines; it matches the initial machineId of null, so the
  // menu has a title from the start.
  const machines = [{ title: all_devices, titleId: null }, ...state.machines];
  // These names pair up with mineIds by position: all_data with '0', my_handle with '2', my_apply
  // with '1'. Changing one order alone would label the filters wrongly.
  const names = [all_data, my_handle, my_apply];
  const mine = mineIds.map((id, i) => ({ title: names[i]!, titleId: id }));
  const columns: PullDownColumn[] = [
    {
      title: state.chosenTypes.map(({ title }) => title).join() || all_class,
      options: state.callTypes,
      chosenIds: state.chosenTypes.map(({ titleId }) => titleId),
      allTitle: all_class,
      onChoose: (types) => controller.chooseTypes(types),
    },
    {
      title: mine.find(({ titleId }) => titleId === state.mine)!.title,
      options: mine,
      chosenId: state.mine,
      onChange: (option) => controller.chooseMine(option),
    },
  ];
  // The machine menu goes in front, and only when the page is not already bound to one machine.
  if (!home) {
    columns.unshift({
      title: machines.find(({ titleId }) => titleId === state.machineId)?.title,
      options: machines,
      chosenId: state.machineId,
      onChange: ({ titleId }) => controller.chooseMachine(titleId),
    });
  }
  return <PullDownMenu columns={columns} />;
}

/** What the user needs for the steps of each tab. */
const rights: CallRight[] = ['startHandle', 'endHandle', 'confirm', 'confirm'];

/**
 * The key holds the revision, so a reload throws the old list away and builds a new one that loads
 * for itself. The right is found by tab number: tab 1 needs 'endHandle', tab 2 'confirm'. The
 * fourth entry has no effect on the rows, as they draw no steps for finished calls.
 */
const List = ({ list, controller }: Props & { list: CallListController }) => (
  <DvSelfLoadingList
    key={list.revision}
    rows={list.pages.rows}
    rowKey="id"
    row={CallRow}
    shared={{ list, isPermitted: controller.state.granted.has(rights[list.tab]!) }}
    onRefresh={list.pages.refresh}
    onLoad={list.pages.loadMore}
    hasMore={list.pages.hasMore}
  />
);

function View({ controller }: Props) {
  const { wait_dispose, disposing, pre_confirm, disposed, add_call, not_permission } = S.loaded;
  // Three counts come from the controller, while the finished tab is given a fixed 0.
  const { tab, counts, granted } = controller.state;
  // The tap handler tests this as well, and shows a message instead of starting a call.
  const mayCall = granted.has('startCall');
  return (
    <div class={style.page}>
      <Filters controller={controller} />
      <DvTabBarPageView
        rounded
        titles={[wait_dispose, disposing, pre_confirm, disposed]}
        counts={[counts.qtyToPending, counts.qtyToProcessing, counts.confirmCount, 0]}
        value={tab}
        onChange={(index) => controller.selectTab(index as CallTab)}
        page={(index, shown) => {
          const list = controller.lists[index]!;
          return (
            <div key={index} hidden={!shown} class={style.list}>
              {list.isOpen && <List list={list} controller={controller} />}
            </div>
          );
        }}
      />
      <DvFloatingButton
        type="add"
        label={add_call}
        disabled={!mayCall}
        onTap={() => (mayCall ? void controller.addCall() : DvToast.showNormal(not_permission))}
      />
    </div>
  );
}

/** The calls for help, with filters above and a tab for each state. */
export const CallFragmentPage = { Controller: CallFragmentController, View };
