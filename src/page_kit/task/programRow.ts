import { ChooseProcessApi } from '@/network/api/ChooseProcessApi';
import { choose } from '@/page_kit/form/choose';
import { Following } from '@/page_kit/form/Following';
import type { AskingPage } from '@/page_kit/Questions';
import { S } from '@/resources/S';
import { type Choice, select, type SelectRow, suggest } from '@/ui_kit/DvForm/DvFormEntity';

interface Use {
  productId: string | null | undefined;
  machineId: string | null | undefined;
  procedureId: string | null | undefined;
}
const topFolder = '0';
const program = '0';

/** The program for a step on a machine. The disk may have only one: that is proposed after each choice of a machine. */
export function programRow(page: AskingPage, use: () => Use, rest: Partial<SelectRow>) {
  const row = select<Choice>(S.loaded.work_program_label, choose.program(), rest);
  const following = new Following(page, {
    rows: () => [row],
    ask: () => ChooseProcessApi.getProgramDiskList({ programId: topFolder, ...use() }, 1),
    take([only, ...others]) {
      if (only?.type === program && !others.length) suggest(row, only);
    },
    isProposal: true,
  });
  const read = () => following.follow(use().machineId ? Object.values(use()).join(' ') : null);
  return { row, read };
}
