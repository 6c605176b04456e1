import type { CardProps } from '@/page_kit/list/ListView';
import { msgBatchPage } from '../MsgBatch/msgBatchPage';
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
export const MsgListPage = msgBatchPage(MsgListController, Message);
