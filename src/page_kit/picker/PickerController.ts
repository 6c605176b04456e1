import { DvToast } from '@/core_kit/DvToast';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ApiRequest, RequestOptions } from '@/network/Api';
import { mayBeDone } from '@/network/ApiResponse';
import { S } from '@/resources/S';
import { sendOnce } from '../action/Action';
import type { Filter } from '../list/Filter';
import type { Choosable, ChoiceList } from './ChoiceList';

/** A page on which something is chosen. It closes with what was chosen, and without a result when the user leaves it. */
export abstract class PickerController<Row extends Choosable, Args extends object = object> extends DvPageController<Args> {
  abstract readonly title: string;
  /** Each on a tab of its own if there are several. */
  abstract readonly lists: ChoiceList<Row>[];
  /** The first tap is the answer. */
  readonly isSingle: boolean = true;
  readonly filters: Filter[] = [];
  /** Where the rows come in groups, the list holds those of one group at a time. */
  groups: Choosable[] = [];
  group?: Choosable;
  readonly showsGroups: boolean = true;
  /** Offers to choose nothing, in these words. */
  readonly none?: string;
  /** The server has answered, well or not. */
  isLoaded = false;
  /** It is being asked. */
  isReading = false;
  /** It could not say what there is; what it said of that, if anything. */
  failure?: string | null;
  private options: RequestOptions = {};

  /** Asks the server what can be chosen, and offers it. */
  protected abstract load(): Promise<unknown>;

  /** For `load`: `take` gets the data of a good answer, unless all is being read anew by then. */
  protected async ask<T>(request: ApiRequest<T>, take: (data: T) => unknown) {
    const { options } = this;
    const { code, msg, data } = await this.send(request, options);
    if (options !== this.options) return;
    if (code !== '1') this.failure = msg;
    else if (data !== null) take(data);
  }

  override onInit() {
    void this.restart();
  }

  /** The user has pulled the list down, which shows by itself that it is being read. */
  readonly refresh = () => this.read({});
  /** The first question, or another one. */
  readonly restart = () => this.read({ showLoading: true });

  /** Another filter or group is chosen: what the lists hold does not belong to it, also when nothing else comes. */
  readonly beginAnew = () => {
    for (const list of this.lists) list.empty();
    void this.restart();
  };

  private async read(options: RequestOptions) {
    this.options = options;
    this.failure = undefined;
    this.isReading = true;
    this.update();
    await this.load();
    if (options !== this.options) return; // a newer one goes on
    this.isLoaded = true;
    this.isReading = false;
    this.update();
  }

  /** Loads the groups, unless they are there, and then the rows of the one that shows. */
  protected async loadGroup(
    list: ChoiceList<Row>,
    groups: ApiRequest<Choosable[]>,
    rowsOf: (group: Choosable) => ApiRequest<Row[]>,
  ) {
    const show = (all: Choosable[]) => {
      this.groups = all;
      this.group = all[0];
    };
    if (!this.groups.length) await this.ask(groups, show);
    if (this.group) await this.ask(rowsOf(this.group), (rows) => list.offer(rows, 'keep'));
  }

  showGroup(group: Choosable) {
    if (group === this.group) return;
    this.group = group;
    this.beginAnew();
  }

  search(list: ChoiceList<Row>, text: string) {
    list.search(text);
    this.update();
  }

  tap(list: ChoiceList<Row>, row: Row) {
    if (this.isSingle) this.answer([row]);
    else list.ticks.toggle(row);
  }

  /** A choice that could not even be shown must not replace the one before. */
  get canConfirm() {
    return !this.isSingle && this.isLoaded && this.lists.some(({ isOffered }) => isOffered);
  }

  mayBeChosen(_row: Row) {
    return true;
  }

  /** In the order in which it is given back. */
  get chosen(): readonly Row[] {
    return this.lists.flatMap((list) => list.answer);
  }

  /** Why this choice is no answer, if so. */
  protected refusal(_chosen: readonly Row[]): string | undefined {
    return undefined;
  }

  confirm() {
    this.answer(this.chosen);
  }

  private answer(chosen: readonly Row[]) {
    const refusal = this.refusal(chosen);
    if (refusal) DvToast.showNormal(refusal);
    else this.finish(chosen);
  }

  chooseNone() {
    this.finish([]);
  }

  protected finish(chosen: readonly Row[]) {
    this.route.close(chosen);
  }

  /** Where the page itself tells the server what was chosen. It then closes with this result; a failure leaves it open, for another try. */
  protected tell(request: ApiRequest<unknown>, result: unknown = true, done = S.loaded.do_ok) {
    return this.once(async () => {
      const response = await sendOnce(this, () => this.send(request));
      if (!response) return;
      this.route.outcome ||= mayBeDone(response); // whoever has opened the page looks what has come of it
      if (response.code !== '1') return;
      DvToast.showSuccess(done);
      this.route.close(result);
    });
  }
}
