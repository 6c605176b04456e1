/*
 * Lists uploaded parameter files page by page, and a tap on a row opens its detail page. The
 * controller holds the title, the search and the lists; listPage joins it with Row, which draws
 * one file.
 */
import machine from 'assets/images/marks/machine.svg';
import time from 'assets/images/marks/time.svg';
import type { MoldParamEntity } from '@/entity/cloudPan/CloudFileEntities';
import { MoldParamApi } from '@/network/api/MoldParamApi';
import { ListController } from '@/page_kit/list/ListController';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { RecordLists } from '@/page_kit/list/RecordLists';
import { EnteredSearch } from '@/page_kit/list/Search';
import { FileRow } from '@/page_kit/record/FileRow';
import { S } from '@/resources/S';
import { goMoldParamDetailPage } from '@/router/CloudPanRoute';
import { DvIconTagView } from '@/ui_kit/DvIconTagView/DvIconTagView';

/** The files in which machines have uploaded all parameters of a mould. */
class MoldParamsController extends ListController<MoldParamEntity> {
  readonly title = S.loaded.mold_param_file;
  override readonly none = S.loaded.mold_param_file_empty_hint;
  override readonly search = new EnteredSearch('name');
  /**
   * The text of the search arrives under 'name', the key given to EnteredSearch above, so the two
   * must stay the same. Without a search, an empty string is sent.
   */
  readonly lists = new RecordLists<MoldParamEntity>(this, (pageIndex, _, { name }) =>
    this.send(MoldParamApi.getFiles(pageIndex, name ?? '')),
  );
}

/**
 * The upload time is renamed here because `time` is already the imported icon.
 */
const Row = ({ row: { fileId, fileName, person, machineName, time: uploadTime } }: CardProps<MoldParamsController>) => (
  <FileRow name={fileName} aside={person} onTap={() => goMoldParamDetailPage(fileId)}>
    <DvIconTagView icon={machine} text={machineName} />
    <DvIconTagView icon={time} text={uploadTime} />
  </FileRow>
);

export const MoldParamsPage = listPage(MoldParamsController, Row);
