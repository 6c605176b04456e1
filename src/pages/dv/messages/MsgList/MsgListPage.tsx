/*
 * Draws the messages of one kind in the shared message row, without an icon. Anything but '1' in
 * hasRead shows as unread, a missing value too.
 */
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { MsgRow } from '../MsgBatch/MsgRow';
import { MsgListController } from './MsgListController';

const Message = ({ row, controller }: CardProps<MsgListController>) => (
  <MsgRow
    controller={controller}
    row={row}
    isUnread={row.hasRead !== '1'}
    title={row.msgType}
    time={row.msgTime}
    text={row.msgContent}
    lines={3}
  />
);

/** The messages of one kind. */
export const MsgListPage = listPage(MsgListController, Message);
