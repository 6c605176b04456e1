import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { TaskApi } from '@/network/api/TaskApi';
import { phrase } from '@/resources/punctuation';
import { S } from '@/resources/S';
import type { ChosenDevice } from '@/router/ChooseRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import type { Choice, SelectRow } from '@/ui_kit/DvForm/DvFormEntity';
import { lookUp } from '../lookUp';
import type { AskingPage } from '../Questions';
import { scansMould } from '../scan/scansMould';
import { machineWarnings } from './machineWarnings';

/** What new tasks are made with. */
type Made = { machine: SelectRow<ChosenDevice>; mould: SelectRow<Choice> }[];
const mouldIds = (made: Made) => made.flatMap(({ mould }) => mould.value?.id || []);

/** Asks the user, when a machine or a mould is not as it should be. */
export async function agreesToAdd(page: AskingPage, made: Made, question: string) {
  const warnings = made.map(({ machine }) => machineWarnings(machine.value));
  const ids = mouldIds(made).join();
  if (ids) {
    const answer = await untilBack(page.send(TaskApi.checkMoldStatus(ids)));
    if (!answer) return false; // one that failed only warns of nothing
    warnings.push((answer.data ?? []).map(({ msg }) => msg ?? '').join('\n'));
  }
  return !warnings.some(Boolean) || DvDialog.showConfirmDialog(phrase(...warnings, question));
}

/** Some plants have the mould scanned before a task begins; `refusal` is said of another one. */
export async function mayCut(page: AskingPage, made: Made, refusal?: string) {
  const answer = await lookUp(page, TaskApi.getCheckScanCode());
  if (answer?.data !== '1') return Boolean(answer);
  const [mouldId = '', ...others] = new Set(mouldIds(made));
  if (others.length) DvToast.showNormal(S.loaded.open_scan_check_just_the_same_mold_can_cut_hint);
  return !others.length && scansMould(mouldId, refusal);
}
