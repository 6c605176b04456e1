/*
 * Defines the buttons for each state, keyed by the same state ids as the tabs. Going forward, a
 * record passes from toReview through inReview, toAnalyse and toConfirm to ended; sending back
 * moves it one state back, and repealing ends it at once. An action either runs a request through
 * the page or opens another page, and its changes name the state that is left and the one that is
 * entered. A new action needs both, as both lists are affected.
 */
import type { ListProductDefectiveEntity as Row } from '@/entity/unqualified/UnqualifiedEntities';
import type { ApiRequest } from '@/network/Api';
import { UnqualifiedApi } from '@/network/api/UnqualifiedApi';
import type { Action } from '@/page_kit/action/Action';
import { sendText } from '@/page_kit/action/sendAnswer';
import { executorChoice } from '@/page_kit/record/executorChoice';
import { S } from '@/resources/S';
import { goAnalyzeSolutionPage, goUnqualifiedVerdictPage } from '@/router/UnqualifiedRoute';
import { State } from '../State';
import type { UnqualifiedHomeController } from './UnqualifiedHomeController';

/** Whatever the page is closed with: it may have saved something on the way. */
const always = async (page: Promise<unknown>) => (await page) ?? true;

/** What can be done with a record in each of its states. */
export function unqualifiedActions(page: UnqualifiedHomeController): Record<string, Action<Row>[]> {
  const t = S.loaded;
  // Just 1 counts as the user's own; 0, null and a missing value do not.
  const isOwn = ({ isApplyUser }: Row) => isApplyUser === 1;
  // Gives the text of the refusal for a record of somebody else, and false for an own one.
  const isForOthers = (row: Row) => !isOwn(row) && t.not_permission;
  const pageArgs = (row: Row) => ({ unqualifiedId: row.unqualifiedId, headerData: row });
  // Holds what both ways of sending back share. The caller adds the right and the changes by
  // spreading it, and chooses the request that takes the id and the reason.
  const sendBack = (request: (id: string | null, reason: string) => ApiRequest<unknown>): Action<Row> => ({
    text: t.return_back,
    color: 'lineGrey',
    refusal: isForOthers,
    run: ({ unqualifiedId }) =>
      sendText(t.back_reason, { emptyHint: t.please_fill_back_reason }, (reason) => page.send(request(unqualifiedId, reason))),
  });
  return {
    [State.toReview]: [
      {
        text: t.repeal,
        color: 'lineGrey',
        fits: isOwn,
        question: t.sure_to_cancel_the_apply_of_unqualified_product,
        cancels: true,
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
        // The form saves itself while open, so closing it with null or undefined becomes true
        // here. An explicit false stays false, since ?? replaces nothing else.
        open: (row) => always(goUnqualifiedVerdictPage(pageArgs(row))),
      },
    ],
    [State.toAnalyse]: [
      {
        ...sendBack(UnqualifiedApi.returnProductDefective),
        right: 'fillMeasure',
        changes: [State.toAnalyse, State.inReview],
      },
      {
        text: t.solution_fill,
        right: 'fillMeasure',
        changes: [State.toAnalyse, State.toConfirm],
        open: (row) => always(goAnalyzeSolutionPage(pageArgs(row))),
      },
    ],
    [State.toConfirm]: [
      {
        ...sendBack((id, reason) => UnqualifiedApi.confirmProductDefective(id, '0', reason)),
        right: 'confirm',
        changes: [State.toConfirm, State.toAnalyse],
      },
      {
        text: t.pass_text,
        right: 'confirm',
        refusal: isForOthers,
        changes: [State.toConfirm, State.ended],
        // The same request serves both answers: '1' passes the record, while '0' goes with a
        // reason and sends it back.
        run: ({ unqualifiedId }) => page.send(UnqualifiedApi.confirmProductDefective(unqualifiedId, '1')),
      },
    ],
    [State.ended]: [],
  };
}

/** Lets the user say who is to go on with a record in this state. */
export const chooseExecutors = (page: UnqualifiedHomeController, state: string) =>
  executorChoice<Row>(state, {
    // Compared with the string '1', so a number 1 would not do.
    isAllowed: ({ hasPermission }) => hasPermission === '1',
    from: ({ unqualifiedId: id }) => ({ chooseMode: 'UNQUALIFIED_EXECUTOR', id }),
    // The state goes along as statusType, so the choice is saved for the tab in which it was made.
    save: ({ unqualifiedId }, { ids: executorId, names: executorName }) =>
      page.send(UnqualifiedApi.saveExecutorForUnqualified({ statusType: state, executorId, executorName, unqualifiedId })),
  });
