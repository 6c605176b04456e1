/*
 * Offers the operations on a machine's chosen tasks, as a menu behind a head button and as larger
 * buttons for the frequent ones. The plant's rules say which entries the menu has for the state
 * that is shown, and the controller's state says which of them are enabled. Both ways end in the
 * same kind of function, which gets the whole controller and finds the chosen tasks through it.
 */
import editIcon from 'assets/images/common/ic_bianji.png';
import reopenIcon from 'assets/images/common/ic_chongxindakai_28_black.png';
import hangUpIcon from 'assets/images/common/ic_guaqi_28.png';
import more from 'assets/images/common/ic_more.png';
import materialIcon from 'assets/images/common/ic_zhuanliao.png';
import endIcon from 'assets/images/common/over.png';
import transferIcon from 'assets/images/common/turn.png';
import swapIcon from 'assets/images/task/ic_tune_28_black.png';
import { S } from '@/resources/S';
import { DvFloatingButton } from '@/ui_kit/DvFloatingButton/DvFloatingButton';
import { DvHeadButton } from '@/ui_kit/DvHeadButton/DvHeadButton';
import { showMenu } from '@/ui_kit/DvPopupMenu/DvPopupMenu';
import { type DvTabButton, DvTabView } from '@/ui_kit/DvTabView/DvTabView';
import { type HomeTaskController, produced, waiting } from './HomeTaskController';
import { changeMaterial } from './operations/changeMaterial';
import { changeTask } from './operations/changeTask';
import { cutOrder } from './operations/cutOrder';
import { editTask } from './operations/editTask';
import { endTask } from './operations/endTask';
import { hangUpTask } from './operations/hangUpTask';
import { reopenTask } from './operations/reopenTask';
import { swapTask } from './operations/swapTask';

interface Props {
  controller: HomeTaskController;
}

function entriesOf({ rules, state }: HomeTaskController) {
  const { change_task_label, change_material_label, swap_label, edit, fix_pend, end, reopen } = S.loaded;
  // The keys must match the operation names in plantRules, by which the entries are looked up
  // below.
  const all = {
    changeTask: { title: change_task_label, icon: transferIcon, enabled: state.canForward, run: changeTask },
    changeMaterial: { title: change_material_label, icon: materialIcon, enabled: state.canTransferMaterial, run: changeMaterial },
    swap: { title: swap_label, icon: swapIcon, enabled: state.canSwap, run: swapTask },
    edit: { title: edit, icon: editIcon, enabled: state.canEdit, run: editTask },
    hangUp: { title: fix_pend, icon: hangUpIcon, enabled: state.canHangUp, run: hangUpTask },
    end: { title: end, icon: endIcon, enabled: state.canEnd, run: endTask },
    reopen: { title: reopen, icon: reopenIcon, enabled: state.canReopen, run: reopenTask },
  };
  // The rules set both the choice and the order of the entries: for produced tasks in an IMM
  // plant, state 3, they are changeTask, changeMaterial and reopen.
  return rules.menus[state.taskType].map((operation) => all[operation]);
}

async function openMenu(button: Element, tab: HomeTaskController) {
  // The entries are built at the tap, so that enabled reflects the choice at that moment.
  const entry = await showMenu(button, entriesOf(tab));
  // If the menu yields no entry, nothing runs.
  await entry?.run(tab);
}

/** What can be done with the chosen tasks. It looks at the list when it opens, and so need not be drawn again. */
export const TaskMenu = ({ controller }: Props) => (
  <DvHeadButton icon={more} tooltip={S.loaded.more} onTap={({ currentTarget }) => void openMenu(currentTarget, controller)} />
);

/** What is mostly done with them: plants that choose several tasks have a bar for it, the others a button to begin one. */
export function TaskButtons({ controller }: Props) {
  const { rules, state } = controller;
  const { edit, cut_order, fix_pend, end } = S.loaded;
  const isWaiting = state.taskType === waiting;
  // Where one task is chosen at a time, only waiting tasks get a button. In the other states the
  // result is false, which Preact draws as nothing.
  if (!rules.choosesMany) {
    const cut = () => void cutOrder(controller);
    return isWaiting && <DvFloatingButton type="changeTask" label={cut_order} disabled={!state.canCut} onTap={cut} />;
  }
  // For produced tasks there is no bar; what can be done with them stands in the menu alone.
  if (state.taskType === produced) return null;
  // Unlike the menu's entries, these carry no enabled flag; whether the chosen tasks fit is left
  // to the operation.
  const buttons: DvTabButton[] = isWaiting
    ? [
        { text: edit, color: 'lineBlue', onTap: () => void editTask(controller) },
        { text: cut_order, onTap: () => void cutOrder(controller) },
      ]
    : [
        { text: fix_pend, color: 'lineBlue', onTap: () => void hangUpTask(controller) },
        { text: end, onTap: () => void endTask(controller) },
      ];
  return <DvTabView buttons={buttons} />;
}
