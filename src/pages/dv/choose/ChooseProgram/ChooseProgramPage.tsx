import folder from 'assets/images/cloudpan/folder.png';
import program from 'assets/images/cloudpan/wenjian.png';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import { page } from '@/core_kit/pages/page';
import type { FileItemEntity } from '@/entity/choose/FileItemEntity';
import { RecordListsView } from '@/page_kit/list/RecordListsView';
import { S } from '@/resources/S';
import { DvBreadCrumbs } from '@/ui_kit/DvBreadCrumbs/DvBreadCrumbs';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvSearchBar } from '@/ui_kit/DvSearchBar/DvSearchBar';
import { ChooseProgramController, isFolder } from './ChooseProgramController';
import style from './ChooseProgramPage.module.css';

interface RowProps {
  row: FileItemEntity;
  onTap: (file: FileItemEntity) => void;
}

const FileRow = ({ row: file, onTap }: RowProps) => (
  <DvInkWell guarded class={style.row} onTap={() => onTap(file)}>
    <DvIcon src={isFolder(file) ? folder : program} class={style.icon} />
    <span class={style.texts}>
      <span class={style.name}>{file.name}</span>
      {!isFolder(file) && <span class={style.time}>{file.lastUpdateTime}</span>}
    </span>
  </DvInkWell>
);

export const ChooseProgramPage = page(ChooseProgramController, ({ controller }) => {
  const { path, files, searchText, type, search, tap, goUp } = controller;
  return (
    <DvScaffold head={<DvHeadBar title={S.loaded.program_network_disk} />}>
      <DvSearchBar value={searchText} onChange={type} onSubmit={search} onCancel={search} />
      <div class={style.path}>
        <DvBreadCrumbs titles={path.map(({ title }) => title)} onTap={goUp} />
      </div>
      <RecordListsView lists={files} row={FileRow} shared={{ onTap: tap }} />
    </DvScaffold>
  );
});
