/*
 * Shows the folders inside the current one, along with the path to it. A tap on a row goes into
 * that folder and does not choose it; choosing is left to the buttons at the foot.
 */
import { FolderPath } from '@/page_kit/list/Folders';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { FileRow } from '@/page_kit/record/FileRow';
import { ChooseFolderController } from './ChooseFolderController';

const Row = ({ row: { id, name, createTime }, controller }: CardProps<ChooseFolderController>) => (
  <FileRow isFolder name={name} onTap={() => controller.folders.open(id, name)}>
    {createTime}
  </FileRow>
);

export const ChooseFolderPage = listPage(ChooseFolderController, Row, FolderPath);
