import { DvPageController } from '@/core_kit/pages/DvPageController';
import { dropTrembleFromNow } from '@/core_kit/pages/tremble';
import type { FileItemEntity } from '@/entity/choose/FileItemEntity';
import { ChooseProcessApi } from '@/network/api/ChooseProcessApi';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { S } from '@/resources/S';
import type { ChooseProgramArgs } from '@/router/TaskRoute';

export const isFolder = ({ type }: FileItemEntity) => type === '1';

/** Lets the user look through the folders of the program disk for a program. */
export class ChooseProgramController extends DvPageController<ChooseProgramArgs> {
  /** From the outermost folder to the one that shows. */
  path = [{ title: S.loaded.root_path, id: '0' }];
  searchText = '';
  private searched = '';

  readonly files = new RecordLists<FileItemEntity>(this, (pageIndex) => {
    const query = {
      programId: this.path.at(-1)!.id,
      searchContent: this.searched,
      productId: this.getArg('productId'),
      machineId: this.getArg('machineId'),
      procedureId: this.getArg('procedureId'),
    };
    return this.send(ChooseProcessApi.getProgramDiskList(query, pageIndex));
  });

  readonly type = (text: string) => {
    this.searchText = text;
    this.update();
  };

  /** Looks for what has been typed, in this folder and in those that are opened next. */
  readonly search = () => {
    this.searched = this.searchText;
    this.files.restart();
  };

  readonly tap = (file: FileItemEntity) => {
    if (!isFolder(file)) return this.route.close(file);
    this.path = [...this.path, { title: file.name ?? '', id: file.id ?? '' }];
    dropTrembleFromNow(); // other files lie under the finger
    this.files.restart();
  };

  readonly goUp = (place: number) => {
    this.path = this.path.slice(0, place + 1);
    this.files.restart();
  };
}
