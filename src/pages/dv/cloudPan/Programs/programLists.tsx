/*
 * Defines two lists of programs, one of the latest uploads and one that is walked folder by folder
 * and can be searched. Both draw a program with `ProgramRow`, whose tap opens its details. In the
 * second, a tap on a folder changes the place in `folders`, and the next request reads its id from
 * there.
 */
import { isFolder, type LsCloudPanEntity, type ProgramFileEntity } from '@/entity/cloudPan/CloudFileEntities';
import { ProgramApi } from '@/network/api/ProgramApi';
import { FolderPath, Folders } from '@/page_kit/list/Folders';
import { ListController } from '@/page_kit/list/ListController';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { EnteredSearch } from '@/page_kit/list/Search';
import { FileRow } from '@/page_kit/record/FileRow';
import { S } from '@/resources/S';
import { pushProgramDetails } from '@/router/CloudPanRoute';

const ProgramRow = ({ row: { fileId, fileName, person, machineName, time } }: { row: ProgramFileEntity }) => (
  <FileRow name={fileName} aside={person} onTap={() => pushProgramDetails(fileName, fileId)}>
    <span>{machineName}</span>
    <span>{time}</span>
  </FileRow>
);

class RecentProgramsController extends ListController<ProgramFileEntity> {
  readonly title = S.loaded.recent_upload_label;
  readonly lists = new RecordLists<ProgramFileEntity>(this, (pageIndex) => this.send(ProgramApi.getRecent(pageIndex)));
}
export const RecentPrograms = listPage(RecentProgramsController, ProgramRow);

/**
 * `restart` is given to `folders` as its callback. The request reads `folders.here` and the search
 * text when it is sent, not when the field is made, so it fits the folder that is open by then.
 */
class ProgramDiskController extends ListController<LsCloudPanEntity> {
  readonly title = S.loaded.program_cloud_pan;
  override readonly search = new EnteredSearch('searchContent');
  readonly folders = new Folders({ id: '', name: S.loaded.root_path }, this.restart);
  readonly lists = new RecordLists<LsCloudPanEntity>(this, (pageIndex, _, { searchContent }) =>
    this.send(ProgramApi.getFiles(pageIndex, this.folders.here.id, searchContent ?? '')),
  );

  /**
   * The answer is the reverse of what `climb` returns: when `climb` gives true, this gives false.
   */
  override onBack() {
    return !this.folders.climb();
  }
}
function DiskRow({ row, controller }: CardProps<ProgramDiskController>) {
  if (!isFolder(row)) return <ProgramRow row={row} />;
  const { fileId, fileName, fileNum } = row;
  // The count is text, so an empty folder is told by '0' and shows no number; '7' shows as it is.
  const count = fileNum === '0' ? null : fileNum;
  return <FileRow isFolder name={fileName} aside={count} onTap={() => controller.folders.open(fileId, fileName)} />;
}
export const ProgramDisk = listPage(ProgramDiskController, DiskRow, FolderPath);
