import { ChooseProcessApi } from '@/network/api/ChooseProcessApi';
import type { AskingPage } from '@/page_kit/Questions';
import { type SelectRow, suggest } from '@/ui_kit/DvForm/DvFormEntity';

interface Use {
  productId: string | null | undefined;
  machineId: string | null | undefined;
  procedureId: string | null | undefined;
}
const topFolder = '0';
const program = '0';

/** Proposes the program for a step on a machine, if the disk has only one. */
export const suggestProgram = (page: AskingPage, row: SelectRow, use: Use) =>
  page.questions.ask(row, ChooseProcessApi.getProgramDiskList({ programId: topFolder, ...use }, 1), ([only, ...others]) => {
    if (only?.type === program && !others.length) suggest(row, only);
    page.update();
  });
