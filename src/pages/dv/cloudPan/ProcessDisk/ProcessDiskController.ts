import { isFolder, type ProcessParamListEntity } from '@/entity/cloudPan/CloudFileEntities';
import { CloudPanApi } from '@/network/api/CloudPanApi';
import type { ApiResponse } from '@/network/ApiResponse';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { sendText } from '@/page_kit/action/sendAnswer';
import { Folders } from '@/page_kit/list/Folders';
import { ListController } from '@/page_kit/list/ListController';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { chosenOnes, HeldTicks } from '@/page_kit/list/Ticks';
import { S } from '@/resources/S';
import { goBatchMoveFilesPage } from '@/router/CloudPanRoute';
import { DvDialog } from '@/ui_kit/DvDialog/DvDialog';
import { addFolder, rootFolder } from '../addFolder';
import { openBackup } from '../BackupRow';
import { FolderSearch } from './FolderSearch';

type File = ProcessParamListEntity;

const idsOf = (files: File[]) => files.flatMap(({ fileId }) => fileId || []).join();

/** The folders in which people keep the parameters of machines. */
export class ProcessDiskController extends ListController<File> {
  readonly title = S.loaded.work_art_cloud_pan;
  override readonly rights = new Rights(this, 'workArtParams');
  override readonly search = new FolderSearch('searchContent');
  override readonly ticks = new HeldTicks<File>(this, ({ fileId }) => fileId);
  readonly folders = new Folders(rootFolder(), this.restart);
  readonly lists = new RecordLists<File>(this, (pageIndex, _, { searchContent }) =>
    this.send(CloudPanApi.getFiles(pageIndex, this.folders.here.id, searchContent ?? '')),
  );
  /** Files that have been deleted since the list was read. */
  private readonly deleted = new Set<string | null>();

  readonly addFolder: Action = {
    text: S.loaded.new_create_folder,
    right: 'addDir',
    done: '',
    run: () => addFolder(this, this.folders.here.id),
  };

  override lastLine() {
    return this.ticks.isOn ? undefined : S.loaded.long_press_batch_operation;
  }
  override shows({ fileId }: File) {
    return !this.deleted.has(fileId);
  }

  open(file: File) {
    if (isFolder(file)) this.folders.open(file.fileId, file.fileName);
    else void openBackup(file);
  }
  /** A long press begins to tick, and a second one ends that. */
  hold(file: File) {
    if (this.ticks.isOn) this.ticks.end();
    else this.ticks.begin(file);
  }

  override onBack() {
    return !this.ticks.end() && !this.folders.climb();
  }

  private get files() {
    return (this.lists.get('')?.rows ?? []).filter((file) => this.shows(file));
  }
  /** In the order of the list, and without what it has lost meanwhile. */
  get ticked() {
    return this.files.filter(this.ticks.has);
  }
  get areAllTicked() {
    return this.ticked.length > 0 && this.ticked.length === this.files.length;
  }
  readonly tickAll = () => this.ticks.set(this.areAllTicked ? [] : this.files);

  /** What can be done with the ticked files, and whether there are as many as it needs. */
  get operations(): { action: Action; isReady: boolean }[] {
    const { rename, move, delete: remove } = S.loaded;
    const count = this.ticked.length;
    return [
      { isReady: count === 1, action: { text: rename, right: 'rename', done: '', run: this.with(this.rename) } },
      { isReady: count > 0, action: { text: move, right: 'batchMove', open: this.with(this.move) } },
      { isReady: count > 0, action: { text: remove, right: 'delete', done: '', run: this.with(this.delete) } },
    ];
  }

  /** The ticks have served their purpose as soon as something is done with the files. */
  private with<T>(work: (files: File[]) => Promise<T>) {
    return async () => {
      const files = this.ticked;
      this.ticks.end();
      return files.length ? work(files) : undefined; // a tap waits for a list that is being read: they may have gone with that
    };
  }
  private readonly rename = ([file]: File[]) => {
    const { input_folder_name, input_file_name, folder_name_not_empty, file_name_not_empty } = S.loaded;
    const [title, emptyHint] = isFolder(file!)
      ? [input_folder_name, folder_name_not_empty]
      : [input_file_name, file_name_not_empty];
    return sendText(title, { value: file!.fileName, emptyHint }, (name) => this.send(CloudPanApi.rename(file!.fileId, name)));
  };
  private readonly move = (files: File[]) => goBatchMoveFilesPage(idsOf(files), this.folders.here.id);
  private readonly delete = async (files: File[]): Promise<ApiResponse<unknown> | undefined> => {
    const title = chosenOnes(files.map(({ fileName }) => fileName));
    if (!(await DvDialog.showConfirmDialog(S.loaded.delete_file_or_folder_hint, { title }))) return undefined;
    const response = await this.send(CloudPanApi.delete(idsOf(files)));
    if (response.code === '1') for (const { fileId } of files) this.deleted.add(fileId);
    return response;
  };
}
