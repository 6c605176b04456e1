/*
 * Draws each earlier feedback as a card with its time and text. A tap hands the whole record on to
 * the detail page, which therefore needs no request of its own.
 */
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { S } from '@/resources/S';
import { goRepairFeedbackDetailPage } from '@/router/AfterSalesRoute';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { Lines } from '../Lines';
import { FeedbackHistoryController } from './FeedbackHistoryController';

const Card = ({ row: feedback }: CardProps<FeedbackHistoryController>) => (
  <DvCard title={`${S.loaded.bk_feedback_time}  ${feedback.date ?? ''}`} onTap={() => goRepairFeedbackDetailPage(feedback)}>
    <Lines of={[[S.loaded.bk_feedback_content, feedback.content]]} />
  </DvCard>
);

export const FeedbackHistoryPage = listPage(FeedbackHistoryController, Card);
