import type { ListProductDefectiveEntity as Row } from '@/entity/unqualified/UnqualifiedEntities';
import { UnqualifiedApi } from '@/network/api/UnqualifiedApi';
import type { Action } from '@/page_kit/action/Action';
import { executorChoice } from '@/page_kit/record/executorChoice';
import { S } from '@/resources/S';
import { goAnalyzeSolutionPage, goUnqualifiedVerdictPage } from '@/router/UnqualifiedRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import type { UnqualifiedHomeController } from './UnqualifiedHomeController';

/** The states of the record, as the server writes them. */
export const State = { toReview: '0', inReview: '1', toAnalyse: '2', toConfirm: '3', ended: '4' } as const;

const askWhy = () => {
  const { back_reason, please_fill_back_reason: emptyHint } = S.loaded;
  return DvDialog.showInputDialog(back_reason, { emptyHint });
};
/** Whatever the page is closed with: it may have saved something on the way. */
const always = async (page: Promise<unknown>) => (await page) ?? true;

/** What can be done with a record in each of its states. */
export function unqualifiedActions(page: UnqualifiedHomeController): Record<string, Action<Row>[]> {
  const t = S.loaded;
  const isOwn = ({ isApplyUser }: Row) => isApplyUser === 1;
  const isForOthers = (row: Row) => !isOwn(row) && t.not_permission;
  const fill = ({ unqualifiedId }: Row, headerData: Row) => ({ unqualifiedId, headerData });
  return {
    [State.toReview]: [
      {
        text: t.repeal,
        color: 'lineGrey',
        fits: isOwn,
        question: t.sure_to_cancel_the_apply_of_unqualified_product,
        changes: [State.toReview, State.ended],
        run: ({ unqualifiedId }) => page.send(UnqualifiedApi.revokeProductDefective(unqualifiedId)),
      },
      {
        text: t.start_review,
        right: 'startReview',
        changes: [State.toReview, State.inReview],
        run: ({ unqualifiedId }) => page.send(UnqualifiedApi.startReview(unqualifiedId)),
      },
    ],
    [State.inReview]: [
      {
        text: t.result_fill,
        right: 'fillResult',
        changes: [State.inReview, State.toAnalyse],
        open: (row) => always(goUnqualifiedVerdictPage(fill(row, row))),
      },
    ],
    [State.toAnalyse]: [
      {
        text: t.return_back,
        color: 'lineGrey',
        right: 'fillMeasure',
        refusal: isForOthers,
        changes: [State.toAnalyse, State.inReview],
        run: async ({ unqualifiedId }) => {
          const reason = await askWhy();
          return reason === undefined ? undefined : page.send(UnqualifiedApi.returnProductDefective(unqualifiedId, reason));
        },
      },
      {
        text: t.solution_fill,
        right: 'fillMeasure',
        changes: [State.toAnalyse, State.toConfirm],
        open: (row) => always(goAnalyzeSolutionPage(fill(row, row))),
      },
    ],
    [State.toConfirm]: [
      {
        text: t.return_back,
        color: 'lineGrey',
        right: 'confirm',
        refusal: isForOthers,
        changes: [State.toConfirm, State.toAnalyse],
        run: async ({ unqualifiedId }) => {
          const reason = await askWhy();
          return reason === undefined ? undefined : page.send(UnqualifiedApi.confirmProductDefective(unqualifiedId, '0', reason));
        },
      },
      {
        text: t.pass_text,
        right: 'confirm',
        refusal: isForOthers,
        changes: [State.toConfirm, State.ended],
        run: ({ unqualifiedId }) => page.send(UnqualifiedApi.confirmProductDefective(unqualifiedId, '1')),
      },
    ],
    [State.ended]: [],
  };
}

/** Lets the user say who is to go on with a record in this state. */
export const chooseExecutors = (page: UnqualifiedHomeController, state: string) =>
  executorChoice<Row>(state, {
    isAllowed: ({ hasPermission }) => hasPermission === '1',
    from: ({ unqualifiedId: id }) => ({ chooseMode: 'UNQUALIFIED_EXECUTOR', id }),
    save: ({ unqualifiedId }, { ids: executorId, names: executorName }) =>
      page.send(UnqualifiedApi.saveExecutorForUnqualified({ statusType: state, executorId, executorName, unqualifiedId })),
  });
