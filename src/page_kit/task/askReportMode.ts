import { UserChoices } from '@/account/UserChoices';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { ReportWorkApi } from '@/network/api/ReportWorkApi';
import { lookUp } from '../lookUp';

/** How the user last counted what he reported, if the plant still counts so. Nothing when it can't be asked. */
export async function askReportMode(page: DvPageController) {
  const answer = await lookUp(page, ReportWorkApi.getProduceReportEntryMode());
  if (!answer) return null;
  const { data: modes } = answer;
  const last = UserChoices.getReportMode();
  return modes?.length ? (modes.find((mode) => mode === last) ?? modes[0]) : '0';
}
