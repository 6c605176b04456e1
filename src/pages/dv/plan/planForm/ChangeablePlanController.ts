import removeIcon from 'assets/images/common/delete.svg';
import editIcon from 'assets/images/common/edit.svg';
import type { Values } from '@/network/Api';
import type { ApiResponse } from '@/network/ApiResponse';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { filled } from '@/page_kit/form/collect';
import { FormController } from '@/page_kit/form/FormController';
import { S } from '@/resources/S';

/** Shows a plan, or a work centre's share of one. "Edit" turns what the page shows into a form, "Save" turns it back. */
export abstract class ChangeablePlanController<Args extends object> extends FormController<Args> {
  readonly title = S.loaded.plan_detail;
  override readonly rights = new Rights(this, 'planOrder');
  override readOnly = true;
  protected readonly hasMenu: boolean = true;
  protected readonly closesOnceSaved: boolean = false;
  protected readonly savedText?: string;
  /** Why it cannot be edited, if so. */
  protected readonly editRefusal: string | false = false;
  /** Once it has come: whether it may still be changed, and not only deleted. */
  protected mayChange?: boolean;

  protected abstract readonly deletion: Partial<Action>;
  /** Reads the plan; false when that fails. */
  abstract override onInit(): Promise<boolean>;
  protected abstract sendValues(values: Values): Promise<ApiResponse<unknown>>;

  override get menu(): Action[] {
    if (this.mayChange === undefined || !this.readOnly || !this.hasMenu) return [];
    const remove: Action = { text: S.loaded.delete, right: 'delete', closes: true, ...this.deletion };
    if (!this.mayChange) return [remove];
    return [
      { text: S.loaded.edit, icon: editIcon, right: 'edit', refusal: () => this.editRefusal, does: () => this.beginToEdit() },
      { ...remove, icon: removeIcon },
    ];
  }
  get actions(): Action[] {
    const run = () => this.submit((values) => this.sendValues(filled(values, this.storedRecord)));
    return this.readOnly ? [] : [{ text: S.loaded.save_label, closes: this.closesOnceSaved, done: this.savedText, run }];
  }

  protected beginToEdit() {
    this.readOnly = false;
    this.update();
  }
  override reload() {
    this.readOnly = true;
    this.mayChange = undefined;
    this.update();
    return this.onInit();
  }
}
