/*
 * Makes a row of each folder or program and joins the rows with the path of the folders into a
 * page. Only a program shows when it was last updated.
 */
import { FolderPath } from '@/page_kit/list/Folders';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { FileRow } from '@/page_kit/record/FileRow';
import { ChooseProgramController, isFolder } from './ChooseProgramController';

const Row = ({ row: file, controller }: CardProps<ChooseProgramController>) => (
  <FileRow name={file.name} isFolder={isFolder(file)} onTap={() => controller.tap(file)}>
    {!isFolder(file) && file.lastUpdateTime}
  </FileRow>
);

export const ChooseProgramPage = listPage(ChooseProgramController, Row, FolderPath);
