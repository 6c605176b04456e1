import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import type { ChosenDevice } from '@/router/ChooseRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { machineWarnings } from './machineWarnings';

/** Whether the machines or production lines can be used: the user decides when something speaks against it. */
export async function mayUse(kind: 'machine' | 'line', machines: (ChosenDevice | null)[]) {
  const warnings = machines.map((machine) => machineWarnings(machine, kind)).filter(Boolean);
  return !warnings.length || DvDialog.showConfirmDialog(phrase(...warnings, S.loaded.is_continue_add_task));
}
