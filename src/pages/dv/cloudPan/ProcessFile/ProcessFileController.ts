/*
 * Holds one document for its detail page and offers to edit or delete it. The document is read
 * when the page starts, and the menu depends on the result of that reading.
 */
import deleteIcon from 'assets/images/common/delete.svg';
import editIcon from 'assets/images/common/edit.svg';
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { ProcessFileApi } from '@/network/api/ProcessFileApi';
import type { Acting, Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { S } from '@/resources/S';
import { goAddProcessFilePage } from '@/router/CloudPanRoute';

/** A document about how something is made, used or looked after. */
export class ProcessFileController extends DvPageController<{ craftId: string }> implements Acting {
  /**
   * Declared before `document`, whose request uses it, and shared by reading, editing and
   * deleting.
   */
  private readonly craftId = this.getArgOrParams('craftId') ?? null;
  readonly rights = new Rights(this, 'workArtFile');
  readonly document = new OneRecord(this, () => ProcessFileApi.getDetail(this.craftId));

  override onInit() {
    void this.document.read();
  }

  /**
   * Empty until there is data, so a document that is still being read or could not be read can be
   * neither edited nor deleted.
   */
  get menu(): Action[] {
    const { edit, delete: remove, confirm_delete_work_file_hint } = S.loaded;
    if (!this.document.data) return [];
    return [
      { text: edit, icon: editIcon, right: 'edit', open: () => goAddProcessFilePage(this.craftId) },
      {
        text: remove,
        icon: deleteIcon,
        right: 'delete',
        question: confirm_delete_work_file_hint,
        done: '',
        closes: true,
        run: () => this.send(ProcessFileApi.delete(this.craftId)),
      },
    ];
  }

  /**
   * Reads the same record again, with the loading sign shown.
   */
  reload() {
    return this.document.refresh({ showLoading: true });
  }
}
