import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import { type ApiResponse, isRefusal } from '@/network/ApiResponse';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import type { DvTabButton } from '@/ui_kit/DvTabView/DvTabView';
import type { Right } from './permissions/definitions';
import type { Rights } from './Rights';

/** What can be done with a record, from a card, a menu in the head bar or the foot of a page. */
export interface Action<Row = void> extends Pick<DvTabButton, 'text' | 'color'> {
  /** For the head bar and its menu: the URL of a picture. */
  icon?: string;
  /** Without this right the button is pale, and a tap says why. */
  right?: Right;
  /** Whether the record has this action at all. */
  fits?: (row: Row) => boolean;
  /** Why it can't be done now, if so. */
  refusal?: (row: Row) => string | false | null;
  /** A yes or no, asked first. What else is to be asked, `run` asks: a reason by `sendText`. */
  question?: string;
  /** It takes something back, and its question is whether to cancel it: "Cancel" beside that could mean either. */
  cancels?: boolean;
  /** Tells the server, and holds its answer; or nothing when the user has changed his mind, and then nothing follows. */
  run?: (row: Row) => Promise<ApiResponse<unknown> | undefined>;
  /** Opens a page in place of it. Whatever that page is closed with says that something has changed: false, that others may have done it. */
  open?: (row: Row) => Promise<unknown>;
  /** Does in place of it what the server need not know: begins to edit, ticks records, closes the page. */
  does?: (row: Row) => unknown;
  /** Said when it is done; '' for nothing, as the page shows it. */
  done?: string;
  /** The lists that are then read anew; all unless given. */
  changes?: string[];
  /** The page has then served its purpose, and closes with this. */
  closes?: boolean | string;
}

/** A page with actions. */
export interface Acting extends DvPageController {
  readonly rights?: Rights;
  /** Something has changed: settled once the page shows it, with false when it could not be read. Undefined when a newer reading goes on. */
  reload(lists?: string[]): Promise<boolean | undefined>;
  /** Something may have changed, or not: reads what would show it, and leaves what the user has typed. Where nobody types, `reload` does. */
  lookAgain?(): Promise<boolean | undefined>;
  /** A form on which nobody types now. */
  readonly readOnly?: boolean;
  /** What a record is called among others: a question about it says which one is meant. */
  nameOf?(row: unknown): string | null;
  /** The page has been read anew since a button was tapped: whether the tap still means the same. Without this, it does not. */
  stillOffers?(text: string, row: unknown): boolean;
}

interface Renewal {
  /** The records that have changed; undefined for all. */
  rows: unknown[];
  /** False when the page could not be read anew. */
  isRead: Promise<boolean>;
}
const renewals = new WeakMap<DvPageController, Renewal>();

/**
 * An action ends when what it has changed has been read anew, which `reading` does. Till then the page shows an old record, or several, with
 * which nothing begins: a tap waits.
 */
export function renew(page: DvPageController, reading: Promise<boolean | undefined>, row?: unknown) {
  const isRead = reading.then((answer) => {
    if (answer !== false && renewals.get(page) === renewal) renewals.delete(page);
    return answer !== false;
  });
  const renewal = { rows: [...(renewals.get(page)?.rows ?? []), row], isRead };
  renewals.set(page, renewal);
  return isRead;
}

/** `said` is how the operation has ended: the user goes on knowing it when the page can't be read anew. */
async function show<Row>(page: Acting, row: Row, read: () => Promise<boolean | undefined>, said = '') {
  page.route.outcome ||= true; // whoever has opened the page reads anew
  if (await renew(page, read(), row)) return;
  const hint = S.loaded.not_renewed_hint;
  if (said) DvToast.showNormal(`${said}\n${hint}`);
  else DvToast.showBelow(hint);
}

const lookAgain = (page: Acting, lists?: string[]) => page.lookAgain?.() ?? page.reload(lists);

/** Somebody else may have changed what the page shows: it is read anew, without a word. */
export function catchUp(page: DvPageController & Partial<Acting>, row?: unknown) {
  if (page.reload) void renew(page, lookAgain(page as Acting), row);
}

/** Whether a tap holds. On an old record, it waits for the new one, and Back gives up the wait. */
async function isCurrent<Row>(page: Acting, { text }: Action<Row>, row: Row) {
  const old = renewals.get(page);
  if (!old?.rows.some((one) => one === undefined || one === row)) return true;
  let isRead = await untilBack(old.isRead);
  if (isRead === false) isRead = await untilBack(renew(page, lookAgain(page), row)); // the network may be back
  if (isRead === false) DvToast.showBelow(S.loaded.not_renewed_hint);
  return Boolean(isRead && page.stillOffers?.(text, row));
}

/** What is sent: the content of a page, or something that has a name, as it can be sent from the next page as well. */
type Sent = DvPageController | string;
/** What may have arrived already. */
const unsure = new Set<Sent>();

function doubt(sent: Sent) {
  unsure.add(sent);
  if (typeof sent !== 'string') sent.cancelToken.addEventListener('abort', () => unsure.delete(sent));
}

/** Sends what is not sure to have arrived only if the user wants it twice. */
async function agreesToRepeat(sent: Sent) {
  const agrees = !unsure.has(sent) || (await DvDialog.showConfirmDialog(S.loaded.may_have_arrived_question));
  if (agrees) unsure.delete(sent);
  return agrees;
}

/** The same for what is sent without an action. Holds nothing when the user does not want it twice. */
export async function sendOnce<T>(sent: Sent, send: () => Promise<ApiResponse<T>>) {
  if (!(await agreesToRepeat(sent))) return undefined;
  const response = await send();
  if (response.mayHaveArrived && !response.isRepeatable) doubt(sent);
  return response;
}

/** The server has refused, often for what somebody else has done: whoever has opened the page reads anew as well. */
function refused<Row>(page: Acting, row: Row) {
  page.route.outcome ??= false;
  catchUp(page, row);
}

async function act<Row>(page: Acting, action: Action<Row>, row: Row) {
  const { right, refusal, question, cancels, run, open, does, done = S.loaded.do_ok, changes, closes } = action;
  if (!(await isCurrent(page, action, row))) return;
  if (right && !(await page.rights?.may(right))) return;
  const reason = refusal?.(row);
  if (reason) return DvToast.showNormal(reason);
  const title = (row && page.nameOf?.(row)) || undefined;
  const ask = cancels ? DvDialog.showWhetherDialog : DvDialog.showConfirmDialog;
  if (question && !(await ask(question, { title }))) return;
  if (does) return void (await does(row));
  if (open) {
    const outcome = await open(row);
    if (outcome === false) refused(page, row);
    else if (outcome !== undefined) void show(page, row, () => page.reload(changes));
    return;
  }
  if (!(await agreesToRepeat(page))) return;
  const response = await run?.(row);
  if (!response) return;
  const { code, msg, mayHaveArrived, isRepeatable } = response;
  if (code === '1') {
    DvToast.showSuccess(done);
    if (closes) page.route.close(closes);
    else void show(page, row, () => page.reload(changes), done || S.loaded.do_ok);
  } else if (mayHaveArrived) {
    if (page.lookAgain && !page.readOnly && !isRepeatable) {
      doubt(page);
      page.hasEdits = false; // whoever leaves now wants to see whether it has arrived
    }
    void show(page, row, () => lookAgain(page, changes), msg ?? '');
  } else if (isRefusal(response)) refused(page, row);
}

/** Does what a button would do: for a tap on the card itself. */
export const perform = <Row>(page: Acting, action: Action<Row>, row: Row) => void page.once(() => act(page, action, row));

/** The actions of a record as buttons. */
export const buttonsOf = <Row>(page: Acting, actions: Action<Row>[], row: Row): (DvTabButton & { icon?: string })[] =>
  actions
    .filter(({ fits }) => fits?.(row) ?? true)
    .map((action) => ({
      text: action.text,
      icon: action.icon,
      color: action.color,
      disabled: Boolean(action.right && !page.rights?.granted.has(action.right)) || Boolean(action.refusal?.(row)),
      onTap: () => perform(page, action, row),
    }));
