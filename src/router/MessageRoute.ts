/*
 * Opens the list for one message type, or a single message, by id; null ids are passed on.
 */
import { Navigator } from '@/core_kit/pages/Navigator';

export const goMsgListPage = (msgTypeId: string | null, title: string | null) =>
  Navigator.push('/MsgListPage', { msgTypeId, title });
export const goMsgDetailPage = (msgId: string | null) => Navigator.push('/MsgDetailPage', { msgId });
