import { Loading } from '@/core_kit/overlay/Loading';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { ApiRequest } from '@/network/Api';
import type { ApiResponse } from '@/network/ApiResponse';
import type { DvFormEntity, FormValues, Rows } from '@/ui_kit/DvForm/DvFormEntity';
import { DvFormUtil } from '@/ui_kit/DvForm/DvFormUtil';
import type { Acting, Action } from '../action/Action';
import type { Rights } from '../action/Rights';
import { collect } from './collect';
import { LookUps } from './LookUps';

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
  readonly lookUps = new LookUps();
  /** The record could not be read that the rows are made of; what the server said of it, if anything. */
  loadFailure?: string | null;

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
    this.update();
    return record;
  }
  readonly loadAgain = () => {
    this.loadFailure = undefined;
    this.update();
    this.onInit();
  };

  /** Sends what the user has filled in: for the `run` of an action. One that asks something in between joins the same steps anew. */
  protected async submit<T>(send: (values: FormValues) => Promise<ApiResponse<T> | undefined>) {
    const values = (await this.isComplete()) && (await this.collect());
    return values ? send(values) : undefined;
  }

  /** Says what is missing in these rows, once nothing is being looked up any more. */
  protected async isComplete(rows = this.rows) {
    await this.lookUps.settled().finally(Loading.hold());
    return DvFormUtil.isComplete(this, rows);
  }

  /** What is sent; nothing when a picture could not be uploaded. */
  protected async collect() {
    const values = await collect(this.rows);
    if (!values) this.update(); // the pictures say which
    return values;
  }

  /** What an action has changed does not touch what the user has typed. */
  reload() {
    this.update();
  }
}
