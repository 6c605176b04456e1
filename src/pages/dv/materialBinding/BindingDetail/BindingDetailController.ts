/*
 * Reads one binding when the page opens and offers to edit or delete it. Subclasses say how it is
 * requested, which rows describe it, and what editing and deletion do; the menu adds texts, icons
 * and the question to these. The menu and stillOffers both depend on the record having been read.
 */
import deleteIcon from 'assets/images/common/delete.svg';
import editIcon from 'assets/images/common/edit.svg';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import type { MaterialTagEntity } from '@/entity/material/MaterialTagEntity';
import type { ApiRequest } from '@/network/Api';
import type { Acting, Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { S } from '@/resources/S';
import type { DvFormEntity } from '@/ui_kit/DvForm/DvFormEntity';

/** What was bound to a task or to a bucket, by whom and when. */
export abstract class BindingDetailController<Binding extends { labels: MaterialTagEntity[] | null }, Args extends object>
  extends DvPageController<Args>
  implements Acting
{
  readonly rights = new Rights(this, 'materialBinding');
  /**
   * The request is wrapped in a function because a subclass sets its own fields, such as its key,
   * after this one.
   */
  readonly binding = new OneRecord(this, () => this.request());
  protected abstract request(): ApiRequest<Binding>;
  protected abstract editing(binding: Binding): Pick<Action, 'right' | 'open'>;
  protected abstract readonly removal: Pick<Action, 'right' | 'run'>;
  /** What stands above the labels. */
  abstract rowsOf(binding: Binding): DvFormEntity[];

  override onInit() {
    void this.binding.read();
  }

  get menu(): Action[] {
    const { edit, delete: remove, delete_determine: question } = S.loaded;
    const { data } = this.binding;
    // Editing needs the record, so nothing is offered before it is there.
    if (!data) return [];
    return [
      { text: edit, icon: editIcon, ...this.editing(data) },
      { text: remove, icon: deleteIcon, question, closes: true, ...this.removal },
    ];
  }

  reload() {
    return this.binding.refresh();
  }
  stillOffers() {
    return Boolean(this.binding.data);
  }
}
