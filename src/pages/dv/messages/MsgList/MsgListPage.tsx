import { page } from '@/core_kit/pages/page';
import type { GetPushMsgUnderGroupEntity } from '@/entity/home/GetPushMsgUnderGroupEntity';
import { DvSelfLoadingList } from '@/ui_kit/DvRefreshList/DvSelfLoadingList';
import { MsgBatchScaffold } from '../MsgBatch/MsgBatchScaffold';
import { MsgRow } from '../MsgBatch/MsgRow';
import { MsgListController } from './MsgListController';

interface RowProps {
  row: GetPushMsgUnderGroupEntity;
  isBatchMode: boolean;
}

const Message = ({ row, isBatchMode }: RowProps) => (
  <MsgRow
    isBatchMode={isBatchMode}
    isChosen={row.isChosen}
    isUnread={row.hasRead !== '1'}
    title={row.msgType}
    time={row.msgTime}
    text={row.msgContent}
    lines={3}
  />
);

/** The messages of one kind. */
export const MsgListPage = page(MsgListController, ({ controller }) => (
  <MsgBatchScaffold controller={controller} title={controller.title}>
    <DvSelfLoadingList
      rows={controller.rows}
      rowKey="msgId"
      row={Message}
      shared={{ isBatchMode: controller.isBatchMode }}
      onTapRow={(message) => controller.onItemTap(message)}
      onRefresh={() => controller.onRefresh()}
      onLoad={controller.messages.loadMore}
      hasMore={controller.messages.hasMore}
    />
  </MsgBatchScaffold>
));
