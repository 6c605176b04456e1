import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { Values } from '@/network/Api';
import { ReportWorkApi } from '@/network/api/ReportWorkApi';
import { lookUp } from '@/page_kit/lookUp';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

/** Whether a report of CNC and assembly plants may go: the server may refuse it, or have something to say first. */
export async function agreesToReport(page: DvPageController, form: Values) {
  const answer = await lookUp(page, ReportWorkApi.checkProcess(form));
  if (!answer) return false;
  const { data } = answer;
  if (!data?.tips) return true;
  if (data.isEnable !== '1') return DvDialog.showConfirmDialog(data.tips);
  await DvDialog.showMsgDialog(data.tips);
  return false;
}
