/*
 * Walks through the folders of the disk and ends in one of two ways, depending on `forWho`. For a
 * backup the page closes with the current folder as its result and sends nothing; otherwise the
 * server is asked to move the files there. The list, the title and the buttons all take the
 * current folder from `folders.here`, so what is shown is also where things go.
 */
import type { ProcessParamFolderEntity } from '@/entity/cloudPan/CloudFileEntities';
import { CloudPanApi } from '@/network/api/CloudPanApi';
import { mayBeDone } from '@/network/ApiResponse';
import { type Action, renew } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { Folders } from '@/page_kit/list/Folders';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import type { ChooseFolderArgs } from '@/router/CloudPanRoute';
import { addFolder, rootFolder } from '../addFolder';

/** Lets the user go to a folder of the disk: to move files there, or to choose it for a new one. */
export class ChooseFolderController extends ListController<ProcessParamFolderEntity, ChooseFolderArgs> {
  private readonly isForBackup = this.getArg('forWho') === 'forBackup';
  override readonly rights = new Rights(this, 'workArtParams');
  readonly folders = new Folders(rootFolder(), this.restart);
  readonly lists = new RecordLists<ProcessParamFolderEntity>(this, () => this.send(CloudPanApi.getFolders(this.folders.here.id)));

  get title() {
    return this.isForBackup ? S.loaded.choose_folder_hint : S.loaded.move_to(this.folders.here.name);
  }

  override get foot(): Action[] {
    const { new_create_folder, backup_to_current_folder, move, move_confirm_hint } = S.loaded;
    const { here } = this.folders;
    return [
      { text: new_create_folder, color: 'lineGrey', right: 'addDir', done: '', run: () => this.addFolder() },
      this.isForBackup
        ? { text: backup_to_current_folder, does: () => this.route.close(here) }
        : {
            text: move,
            question: move_confirm_hint,
            done: '',
            closes: true,
            // Goes to the folder for which these buttons were made. Without `moveFiles` an empty
            // string is sent.
            run: () => this.send(CloudPanApi.move(this.getArg('moveFiles') ?? '', here.id)),
          },
    ];
  }

  /** Not until files are moved does it matter to whoever has opened the page; unless that shows the folder. */
  private readonly addFolder = async () => {
    // Read before the wait, so that the comparison with `fromFolderId` below is about the folder
    // in which the new one was made, wherever the user has gone since.
    const { id } = this.folders.here;
    const response = await addFolder(this, id);
    // Goes on whenever the folder may have been made, not just when that is certain, so that the
    // list is read again in doubt too.
    if (!mayBeDone(response)) return undefined;
    if (id === this.getArg('fromFolderId')) this.route.outcome = true;
    void renew(this, this.reload());
    return undefined;
  };
}
