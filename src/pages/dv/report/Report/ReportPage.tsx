import { useRef } from 'preact/hooks';
import { listPage } from '@/page_kit/list/listPage';
import { Headline } from '../Headline';
import { RankingHead } from '../RankingHead';
import { ReportLineView } from '../ReportLineView';
import { OneReportController } from './OneReportController';

/** The figures above the tabs. While others are on their way, they are hidden and keep their room: no tab moves under a finger. */
function Figures({ controller: { hasRankings, headline } }: { controller: OneReportController }) {
  const last = useRef(headline);
  last.current = headline ?? last.current;
  return hasRankings && <Headline figures={[]} {...last.current} isOld={!headline} />;
}

export const ReportPage = listPage(OneReportController, ReportLineView, Figures, RankingHead);
