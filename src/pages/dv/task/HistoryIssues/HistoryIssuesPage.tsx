/*
 * Draws each issue with the card that suits its tab. The casts rest on the controller filling a
 * tab with one kind of row only. What is neither 'defects' nor 'unqualified' is taken for a
 * repair, so a further tab would need a line of its own.
 */
import type { DefectRecordEntity } from '@/entity/defect/DefectRecordEntity';
import type { EndedMoldFixEntity, UnqualifiedListEntity } from '@/entity/task/HistoryIssueEntities';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { HistoryIssuesController } from './HistoryIssuesController';
import { DefectCard, RepairCard, UnqualifiedCard } from './issueCards';

function IssueCard({ row, tab, controller }: CardProps<HistoryIssuesController>) {
  if (tab === 'defects') return <DefectCard issue={row as DefectRecordEntity} />;
  if (tab === 'unqualified') return <UnqualifiedCard issue={row as UnqualifiedListEntity} />;
  return <RepairCard issue={row as EndedMoldFixEntity} processType={controller.processType} />;
}

export const HistoryIssuesPage = listPage(HistoryIssuesController, IssueCard);
