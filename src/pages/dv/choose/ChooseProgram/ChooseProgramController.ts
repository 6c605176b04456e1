/*
 * Shows one folder of the program disk at a time and closes the page with the program that is
 * tapped. The open folder is the shared state: a tap on a folder changes it, and the list asks the
 * server for its content.
 */
import type { FileItemEntity } from '@/entity/choose/FileItemEntity';
import { ChooseProcessApi } from '@/network/api/ChooseProcessApi';
import { Folders } from '@/page_kit/list/Folders';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { EnteredSearch } from '@/page_kit/list/Search';
import { S } from '@/resources/S';
import type { ChooseProgramArgs } from '@/router/TaskRoute';

export const isFolder = ({ type }: FileItemEntity) => type === '1';

/** Lets the user look through the folders of the program disk for a program. */
export class ChooseProgramController extends ListController<FileItemEntity, ChooseProgramArgs> {
  readonly title = S.loaded.program_network_disk;
  override readonly search = new EnteredSearch('searchContent');
  /**
   * restart is handed over as a bare function, so it has to work without being called on the
   * controller.
   */
  readonly folders = new Folders({ id: '0', name: S.loaded.root_path }, this.restart);
  readonly lists = new RecordLists<FileItemEntity>(this, (pageIndex, _, asked) => {
    // The folder is looked up at each request, so further pages come from the one that is open.
    // Its id is sent as programId.
    const query = {
      ...asked,
      programId: this.folders.here.id,
      productId: this.getArg('productId'),
      machineId: this.getArg('machineId'),
      procedureId: this.getArg('procedureId'),
    };
    return this.send(ChooseProcessApi.getProgramDiskList(query, pageIndex));
  });

  tap(file: FileItemEntity) {
    if (isFolder(file)) this.folders.open(file.id, file.name);
    else this.route.close(file);
  }
}
