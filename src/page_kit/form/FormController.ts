import { DvToast } from '@/core_kit/DvToast';
import { untilBack } from '@/core_kit/overlay/untilBack';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ApiRequest } from '@/network/Api';
import type { ApiResponse } from '@/network/ApiResponse';
import { S } from '@/resources/S';
import type { DvFormEntity, FormValues, Rows } from '@/ui_kit/DvForm/DvFormEntity';
import { DvFormUtil } from '@/ui_kit/DvForm/DvFormUtil';
import type { Acting, Action } from '../action/Action';
import type { Rights } from '../action/Rights';
import { Questions } from '../Questions';
import { collect, keepStored, Stored } from './collect';
import { filledIn } from './filledIn';
import { mayDropEdits } from './mayDropEdits';

/** A page to fill in. */
export abstract class FormController<Args extends object = object> extends DvPageController<Args> implements Acting {
  abstract readonly title: string;
  /** None until the record has come that the rows are made of. */
  abstract readonly form?: Rows;
  /** The buttons below the form. */
  abstract readonly actions: Action[];
  readonly rights?: Rights;
  /** The form only shows what it holds, until an action such as "Edit" changes that. */
  readOnly = false;
  readonly questions = new Questions(this);
  /** The record could not be read that the rows are made of; what the server said of it, if anything. */
  loadFailure?: string | null;
  /** In a form that changes a record: what is gone by the end is taken away, and not only left out. */
  protected storedRecord?: Stored;
  /** What the server has made of the form, as long as the page of it has not opened. */
  private submitted?: ApiResponse<any>;

  override onBack(): boolean | Promise<boolean> {
    return !this.hasEdits || mayDropEdits();
  }

  /** The actions in the head bar. */
  get menu(): Action[] {
    return [];
  }

  /** In the order in which they are drawn and checked. What is not among them is not sent. */
  get rows(): DvFormEntity[] {
    return Object.values(this.form ?? {});
  }

  /** Reads the record that the rows are made of. Without it the page offers another try, which begins with `onInit`. */
  protected async load<T>(request: ApiRequest<T>) {
    const { code, msg, data } = await this.send(request, { showLoading: true });
    const record = code === '1' ? data : null;
    if (record === null) this.loadFailure = msg;
    else {
      this.storedRecord ??= new Stored();
      this.hasEdits = false;
    }
    this.update();
    return record;
  }
  override update() {
    if (this.readOnly) this.hasEdits = false; // what can be chosen all the same saves itself
    if (this.storedRecord) keepStored(this.storedRecord, this.rows);
    super.update();
  }
  readonly loadAgain = () => {
    this.loadFailure = undefined;
    this.update();
    this.onInit();
  };

  /** Sends what the user has filled in: for the `run` of an action. One that asks something in between joins the same steps anew. */
  protected async submit<T>(send: (values: FormValues) => Promise<ApiResponse<T> | undefined>) {
    if (this.submitted) return this.submitted as ApiResponse<T>;
    const values = (await this.isComplete()) && (await this.collect());
    const response = values ? await send(values) : undefined;
    if (response?.code === '1') this.hasEdits = false;
    return response;
  }

  /**
   * Goes on to the page of what has just been submitted. Where a weak network keeps that page away, the form can't be changed any more, and
   * a further tap makes nothing twice: it opens the page. A form that stays below that page can be sent anew afterwards.
   */
  protected goOn<T>(made: ApiResponse<T>, open: (data: T) => Promise<unknown>) {
    this.route.outcome = true;
    this.submitted = made;
    const wait = (isWaiting: boolean) => {
      if (!isWaiting) this.submitted = undefined;
      this.readOnly = isWaiting;
      this.update();
    };
    open(made.data!).then(
      () => wait(false),
      () => wait(true),
    );
  }

  /**
   * Says what is missing in these rows, once nothing is being looked up that they need. Back gives up the wait, and keeps the form. What an
   * answer has chosen meanwhile, the user sees before it is sent.
   */
  protected async isComplete(rows = this.rows) {
    const before = new Map(rows.map((row) => [row, filledIn(row)]));
    const isSettled = await untilBack(this.questions.settled());
    if (!isSettled || !DvFormUtil.isComplete(this, rows)) return false;
    const unseen = rows.find((row) => filledIn(row) !== (before.get(row) ?? ''));
    if (!unseen) return true;
    DvToast.showNormal(S.loaded.filled_meanwhile_hint);
    unseen.element?.scrollIntoView({ block: 'center' });
    return false;
  }

  /** What is sent; nothing when a picture could not be uploaded. */
  protected async collect(inBackground?: boolean) {
    const values = await collect(this.rows, inBackground, this.storedRecord);
    this.update(); // the pictures say which have arrived
    return values;
  }

  /** What an action has changed does not touch what the user has typed. */
  async reload(): Promise<boolean | undefined> {
    this.update();
    return true;
  }

  /** What the page only shows is read anew; what the user types stays. */
  lookAgain(): Promise<boolean | undefined> {
    return this.readOnly ? this.reload() : Promise.resolve(true);
  }

  stillOffers(text: string) {
    return [...this.menu, ...this.actions].some((action) => action.text === text);
  }
}
