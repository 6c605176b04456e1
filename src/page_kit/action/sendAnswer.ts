import type { ApiResponse } from '@/network/ApiResponse';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

type Response = ApiResponse<unknown>;
type Send<Answer> = (answer: Answer) => Promise<Response | undefined>;

/**
 * Asks in a dialog, and tells the server: for the `run` of an action. The dialog stays, with all that was typed, until the server has taken
 * it; a page that `send` opens lies over it.
 */
export async function sendAnswer<Answer>(
  ask: (accept: (answer: any) => Promise<boolean>) => Promise<Answer | undefined>,
  send: Send<Answer>,
) {
  let response: Response | undefined;
  const answer = await ask(async (given: Answer) => {
    response = await send(given);
    return response?.code === '1' || Boolean(response?.mayHaveArrived && !response.isRepeatable);
  });
  return answer === undefined && !response?.mayHaveArrived ? undefined : response;
}

/** The same for a reason, a remark or a name. */
export const sendText = (title: string, options: Parameters<typeof DvDialog.showInputDialog>[1], send: Send<string>) =>
  sendAnswer((accept) => DvDialog.showInputDialog(title, { ...options, accept }), send);
