import { DvToast } from '@/core_kit/DvToast';
import type { ApiResponse } from '@/network/ApiResponse';
import { S } from '@/resources/S';
import { type ChooseUserArgs, type ChooseUserReturnData, goChooseUserPage } from '@/router/ChooseRoute';
import type { Action } from '../action/Action';

/** A record that somebody is to handle. */
export interface Handled {
  /** Those who are to, joined by commas. */
  executorId: string | null;
  executorName: string | null;
}

interface Rules<Row> {
  /** Whether the user may say who it is; undefined when nobody knows. */
  isAllowed: (row: Row) => boolean | Promise<boolean | undefined>;
  /** Whom there is to choose from. */
  from: (row: Row) => Omit<ChooseUserArgs, 'title'>;
  /** Tells the server, or nothing when that would change nothing. */
  save: (row: Row, chosen: ChooseUserReturnData) => Promise<ApiResponse<unknown>> | undefined;
}

/** Lets the user say who is to handle a record in this state. */
export const executorChoice = <Row extends Handled>(state: string, { isAllowed, from, save }: Rules<Row>): Action<Row> => ({
  text: S.loaded.choose_executor,
  done: '',
  changes: [state],
  run: async (row) => {
    const mayChoose = await isAllowed(row);
    if (mayChoose === false) DvToast.showNormal(S.loaded.you_do_not_have_permission_to_modify_the_executor);
    if (!mayChoose) return undefined;
    const chosen = await goChooseUserPage({
      ...from(row),
      title: S.loaded.choose_executor,
      chosenDataIds: row.executorId,
      chosenDataNames: row.executorName,
    });
    return chosen && save(row, chosen);
  },
});
