import chooseIcon from 'assets/images/home/chooseSeveral.svg';
import readIcon from 'assets/images/home/readAll.svg';
import type { ApiRequest } from '@/network/Api';
import { type ApiResponse, mayBeDone } from '@/network/ApiResponse';
import type { Action } from '@/page_kit/action/Action';
import { ListController } from '@/page_kit/list/ListController';
import { chosenOnes, type Ticks } from '@/page_kit/list/Ticks';
import { S } from '@/resources/S';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';

type Ids = (string | null)[];
type Operation = (ids: string) => ApiRequest<unknown>;
type Treated = Promise<ApiResponse<unknown> | undefined>;

/** A message, or all of a kind. */
export interface ListedMessage {
  msgType: string | null;
}

/** A list whose rows a tap opens, or ticks in the batch mode, to treat several in one go. */
export abstract class MsgBatchController<Row extends ListedMessage, Args extends object = object> extends ListController<
  Row,
  Args
> {
  isBatchMode = false;

  abstract override readonly ticks: Ticks<Row>;
  abstract readonly open: Action<Row>;
  protected abstract readAll(): Treated;
  protected abstract readChosen(): Treated;
  protected abstract deleteChosen(): Treated;

  override get menu(): Action[] {
    const { cancel, all_flag_read, multi_choose_label } = S.loaded;
    if (this.isBatchMode) return [{ text: cancel, does: () => this.turnBatchMode(false) }];
    return [
      { text: all_flag_read, icon: readIcon, done: '', run: () => this.readAll() },
      { text: multi_choose_label, icon: chooseIcon, does: () => this.turnBatchMode(true) },
    ];
  }

  override get foot(): Action[] {
    if (!this.isBatchMode) return [];
    return [
      { text: S.loaded.delete, color: 'lineGrey', done: '', run: () => this.deleteChosen() },
      { text: S.loaded.flag_read_label, done: '', run: () => this.readChosen() },
    ];
  }

  protected get rows() {
    return this.lists.get('')?.rows ?? [];
  }
  protected get chosen() {
    return this.rows.filter(this.ticks.has);
  }

  /** Asks the server to treat these, if there are any, and leaves the batch mode. After a refusal they are still ticked. */
  protected async treat(ids: Ids, operation: Operation) {
    const joined = ids.filter(Boolean).join();
    const response = joined ? await operation(joined).send() : undefined;
    if (!response || mayBeDone(response)) this.turnBatchMode(false);
    return response;
  }

  protected async treatIfConfirmed(question: string, ids: Ids, operation: Operation) {
    const title = chosenOnes(this.chosen.map(({ msgType }) => msgType));
    const isSure = !ids.some(Boolean) || (await DvDialog.showConfirmDialog(question, { title }));
    return isSure ? this.treat(ids, operation) : undefined;
  }

  private turnBatchMode(isOn: boolean) {
    this.isBatchMode = isOn;
    this.ticks.set([]); // draws all rows anew
  }
}
