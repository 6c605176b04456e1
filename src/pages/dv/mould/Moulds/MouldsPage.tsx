/*
 * Builds the mould list page by joining the controller that supplies the rows with a card for each
 * row; a tap runs the controller's detail action through perform, with that row.
 */
import { perform } from '@/page_kit/action/Action';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { ArchiveRow } from '@/page_kit/picker/ArchiveRow';
import { DefaultPicUtil } from '@/page_kit/record/DefaultPicUtil';
import { MouldsController } from './MouldsController';

const MouldRow = ({ row, controller }: CardProps<MouldsController>) => (
  <ArchiveRow
    imgKey={row.picUrl}
    pictures={row.allMoldPic}
    noPicture={DefaultPicUtil.getDefaultMoldPic()}
    name={row.name}
    text={row.no}
    onTap={() => perform(controller, controller.detail, row)}
  />
);

export const MouldsPage = listPage(MouldsController, MouldRow);
