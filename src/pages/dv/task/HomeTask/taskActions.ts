/*
 * Builds the table of what can be done with the chosen tasks, each entry with its text, its right
 * and the operation behind it. HomeTaskController picks from it by name: its menu through the
 * lists in menus, its foot and its add button directly. The tab is passed to an operation only
 * when the action is used, so the operation meets the tasks chosen at that moment.
 */
import editIcon from 'assets/images/common/edit.svg';
import endIcon from 'assets/images/common/end.svg';
import reopenIcon from 'assets/images/common/reopen.svg';
import hangUpIcon from 'assets/images/common/suspend.svg';
import transferIcon from 'assets/images/common/transfer.svg';
import materialIcon from 'assets/images/common/transferMaterial.svg';
import swapIcon from 'assets/images/records/adjust.svg';
import type { Action } from '@/page_kit/action/Action';
import { S } from '@/resources/S';
import { changeMaterial } from '../operations/changeMaterial';
import { changeTask } from '../operations/changeTask';
import { cutOrder } from '../operations/cutOrder';
import { editTask } from '../operations/editTask';
import { endTask } from '../operations/endTask';
import { hangUpTask } from '../operations/hangUpTask';
import { reopenTask } from '../operations/reopenTask';
import { swapTask } from '../operations/swapTask';
import type { HomeTaskController } from './HomeTaskController';
import type { Operation } from './menus';

/** What can be done with the chosen tasks. Each says by itself how it went. */
export function taskActions(tab: HomeTaskController): Record<Operation | 'cut', Action> {
  const { change_task_label, change_material_label, swap_label, edit, fix_pend, end, reopen, cut_order } = S.loaded;
  // The keys must be those of Operation, since the menu looks actions up by them; the return type
  // makes a forgotten one a compile error. The entry cut is extra, as no menu lists it.
  return {
    changeTask: { text: change_task_label, icon: transferIcon, right: 'forward', open: () => changeTask(tab) },
    changeMaterial: {
      text: change_material_label,
      icon: materialIcon,
      right: 'transferMaterial',
      // The right has a name of its own, transferMaterial, and not that of the key; in the same
      // way changeTask needs 'forward' and hangUp needs 'hangup'.
      open: () => changeMaterial(tab),
    },
    swap: { text: swap_label, icon: swapIcon, right: 'swap', open: () => swapTask(tab) },
    edit: { text: edit, icon: editIcon, right: 'edit', open: () => editTask(tab) },
    hangUp: { text: fix_pend, icon: hangUpIcon, right: 'hangup', done: '', run: () => hangUpTask(tab) },
    end: { text: end, icon: endIcon, right: 'end', done: '', run: () => endTask(tab) },
    reopen: { text: reopen, icon: reopenIcon, right: 'reopen', done: '', run: () => reopenTask(tab) },
    cut: { text: cut_order, right: 'cut', done: '', run: () => cutOrder(tab) },
  };
}
