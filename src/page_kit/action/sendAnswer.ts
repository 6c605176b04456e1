import type { ApiResponse } from '@/network/ApiResponse';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

type Response = ApiResponse<unknown>;
type Send<Answer> = (answer: Answer) => Promise<Response | undefined>;

/**
 * Asks in a dialog, and tells the server: for the `run` of an action. The dialog stays, with all that was typed or chosen, until the server
 * has taken it; a page that `send` opens lies over it. Holds the last answer, also when the user has left the dialog after a refusal.
 */
export async function sendAnswer<Answer>(
  ask: (accept: (answer: any) => Promise<boolean>) => Promise<Answer | null | undefined>,
  send: Send<Answer>,
) {
  let last: Response | undefined;
  await ask(async (given: Answer) => {
    const response = await send(given);
    last = response ?? last;
    return response?.code === '1' || Boolean(response?.mayHaveArrived && !response.isRepeatable);
  });
  return last;
}

/** The same for a reason, a remark or a name. */
export const sendText = (title: string, options: Parameters<typeof DvDialog.showInputDialog>[1], send: Send<string>) =>
  sendAnswer((accept) => DvDialog.showInputDialog(title, { ...options, accept }), send);
