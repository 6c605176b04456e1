import unknown from 'assets/images/common/ic_default_radius_hui.png';
import { DvImage } from '@/core_kit/DvImage';
import { page } from '@/core_kit/pages/page';
import type { GetPushMsgGroupEntity } from '@/entity/home/GetPushMsgGroupEntity';
import { S } from '@/resources/S';
import { DvSelfLoadingList } from '@/ui_kit/DvRefreshList/DvSelfLoadingList';
import { MsgBatchScaffold } from '../MsgBatch/MsgBatchScaffold';
import { MsgRow } from '../MsgBatch/MsgRow';
import { MsgCenterController } from './MsgCenterController';

interface RowProps {
  row: GetPushMsgGroupEntity;
  isBatchMode: boolean;
}

const Group = ({ row, isBatchMode }: RowProps) => (
  <MsgRow
    isBatchMode={isBatchMode}
    isChosen={row.isChosen}
    isUnread={row.hasNoRead === '1'}
    icon={<DvImage imgKey={row.msgTypeIcon} placeholder={unknown} width={35} height={35} radius={4} />}
    title={row.msgType}
    time={row.lastMsgTime}
    text={row.lastMsgContent}
    lines={2}
  />
);

/** The user's messages by kind, with the latest of each. */
export const MsgCenterPage = page(MsgCenterController, ({ controller }) => (
  <MsgBatchScaffold controller={controller} title={S.loaded.msg_center_text}>
    <DvSelfLoadingList
      rows={controller.rows}
      rowKey="msgTypeId"
      row={Group}
      shared={{ isBatchMode: controller.isBatchMode }}
      onTapRow={(group) => controller.onItemTap(group)}
      onRefresh={() => controller.onRefresh()}
    />
  </MsgBatchScaffold>
));
