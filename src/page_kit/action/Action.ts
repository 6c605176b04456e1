import { DvToast } from '@/core_kit/DvToast';
import type { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ApiResponse } from '@/network/ApiResponse';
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
  /** A yes or no, asked first. What else is to be asked, `run` asks. */
  question?: string;
  /** Tells the server; or something else, or nothing when the user has changed his mind, and then nothing follows. */
  run?: (row: Row) => Promise<ApiResponse<unknown> | undefined | void> | void;
  /** Opens a page in place of it. Whatever that page is closed with says that something has changed. */
  open?: (row: Row) => Promise<unknown>;
  /** Said when it is done; '' for nothing. */
  done?: string;
  /** The lists that are then read anew; all unless given. */
  changes?: string[];
  /** The page has then served its purpose. */
  closes?: boolean;
}

/** A page with actions. */
export interface Acting extends DvPageController {
  readonly rights?: Rights;
  /** Something has changed. */
  reload(lists?: string[]): unknown;
}

function changed(page: Acting, changes?: string[]) {
  page.route.outcome = true;
  page.reload(changes);
}

async function act<Row>(page: Acting, action: Action<Row>, row: Row) {
  const { right, refusal, question, run, open, done = S.loaded.do_ok, changes, closes } = action;
  if (right && !(await page.rights?.may(right))) return;
  const reason = refusal?.(row);
  if (reason) return DvToast.showNormal(reason);
  if (question && !(await DvDialog.showConfirmDialog(question))) return;
  if (open) {
    if ((await open(row)) !== undefined) changed(page, changes);
    return;
  }
  const response = await run?.(row);
  if (response?.code !== '1') return;
  DvToast.showSuccess(done);
  if (closes) page.route.close(true);
  else changed(page, changes);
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
