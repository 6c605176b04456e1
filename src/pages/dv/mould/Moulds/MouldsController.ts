/*
 * Lists the moulds of the factory, to be searched, reached by letter, opened or added to. One
 * request without a page number brings the list, and search and letters both work on fields of its
 * rows.
 */
import addIcon from 'assets/images/partner/add.svg';
import { ArchivedMoldEntity } from '@/entity/mould/MoldArchiveEntities';
import { MouldArchiveApi } from '@/network/api/MouldArchiveApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { Letters } from '@/page_kit/list/Letters';
import { ListController } from '@/page_kit/list/ListController';
import { PhoneCopy } from '@/page_kit/list/PhoneCopy';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { PhoneSearch } from '@/page_kit/list/Search';
import { S } from '@/resources/S';
import { goMoldAddManagePage, goMoldEditManagePage } from '@/router/MouldRoute';

/** All moulds of the factory. */
export class MouldsController extends ListController<ArchivedMoldEntity, { title?: string }> {
  /**
   * Only a missing title falls back to the standard one; an empty string stays empty.
   */
  readonly title = this.getArg('title') ?? S.loaded.mold_files_label;
  override readonly rights = new Rights(this, 'moldManage');
  /**
   * Offers both name and number, so the user can look for a mould by either.
   */
  override readonly search = new PhoneSearch<ArchivedMoldEntity>(({ name, no }) => [name, no]);
  override readonly letters = new Letters<ArchivedMoldEntity>('id', ({ name }) => name);
  readonly lists = new RecordLists<ArchivedMoldEntity>(this, () => this.send(MouldArchiveApi.getMoldList()), undefined, {
    copy: new PhoneCopy('mold', ArchivedMoldEntity),
  });

  readonly detail: Action<ArchivedMoldEntity> = {
    text: S.loaded.mold_detail,
    // Only the id goes along, so the page opened does not get its record from this list.
    open: ({ id }) => goMoldEditManagePage({ mouldId: id }),
  };
  override get menu(): Action[] {
    // Adding is tied to the right 'add' within 'moldManage'.
    return [{ text: S.loaded.mold_add, icon: addIcon, right: 'add', open: goMoldAddManagePage }];
  }
}
