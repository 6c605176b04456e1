import type { DefectRecordEntity } from '@/entity/defect/DefectRecordEntity';
import type { EndedMoldFixEntity, UnqualifiedListEntity } from '@/entity/task/HistoryIssueEntities';
import { type CardProps, listPage } from '@/page_kit/list/listPage';
import { HistoryIssuesController } from './HistoryIssuesController';
import { DefectCard, RepairCard, UnqualifiedCard } from './issueCards';

function IssueCard({ row, tab, controller }: CardProps<HistoryIssuesController>) {
  if (tab === 'defects') return <DefectCard of={row as DefectRecordEntity} />;
  if (tab === 'unqualified') return <UnqualifiedCard of={row as UnqualifiedListEntity} />;
  return <RepairCard of={row as EndedMoldFixEntity} processType={controller.processType} />;
}

export const HistoryIssuesPage = listPage(HistoryIssuesController, IssueCard);
