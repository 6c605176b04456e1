/*
 * Draws the list of message kinds, with the shared message row for each, and binds it to its
 * controller. A kind counts as unread only when hasNoRead is '1', so a missing value shows it as
 * read.
 */
import unknown from 'assets/images/common/messageTile.svg';
import { DvImage } from '@/core_kit/DvImage';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { MsgRow } from '../MsgBatch/MsgRow';
import { MsgCenterController } from './MsgCenterController';

const Group = ({ row, controller }: CardProps<MsgCenterController>) => (
  <MsgRow
    controller={controller}
    row={row}
    isUnread={row.hasNoRead === '1'}
    icon={<DvImage imgKey={row.msgTypeIcon} placeholder={unknown} width={35} height={35} radius={4} />}
    title={row.msgType}
    time={row.lastMsgTime}
    text={row.lastMsgContent}
    lines={2}
  />
);

/** The user's messages by kind, with the latest of each. */
export const MsgCenterPage = listPage(MsgCenterController, Group);
