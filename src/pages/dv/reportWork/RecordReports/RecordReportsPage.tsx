/*
 * Puts the page for one production record together: `Head` shows its card with the amounts and the
 * folding facts, and `ListedReport` draws each report. Both the list and the record come from the
 * controller.
 */
import machine from 'assets/images/marks/machine.svg';
import time from 'assets/images/marks/time.svg';
import { differenceOf } from '@/page_kit/amount/decimals';
import { listPage } from '@/page_kit/list/listPage';
import { DefaultPicUtil } from '@/page_kit/record/DefaultPicUtil';
import { FigureRow } from '@/page_kit/record/FigureRow';
import { RecordTags } from '@/page_kit/record/RecordTags';
import { S } from '@/resources/S';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { ListedReport } from '../ListedReport';
import { RecordFacts } from './RecordFacts';
import { RecordReportsController } from './RecordReportsController';

/**
 * The record is taken from the controller at each drawing, because `readAround` replaces the
 * object; a copy kept here would go on showing the old figures.
 */
function Head({ controller: { record } }: { controller: RecordReportsController }) {
  const t = S.loaded;
  // This is a text. One such as "-20" means that more was made than planned: it loses its sign and
  // appears as 20 in red under another label, while "15" is shown as what remains.
  const left = differenceOf(record.taskQty, record.actInstockNum);
  const color = record.productColor ? `[${record.productColor}]` : '';
  return (
    <>
      <DvCard
        title={`${color}${record.productName ?? ''}${record.productQty ? ` | ${record.productQty}` : ''}`}
        tags={<RecordTags record={record} />}
        picture={record.picUrl}
        pictures={record.allProductPic}
        noPicture={DefaultPicUtil.getDefaultProductPic()}
        facts={[
          [
            [machine, record.machineName ?? ''],
            [time, record.productionFinishTime ?? ''],
          ],
        ]}
      >
        <FigureRow
          figures={[
            [t.task_qty, record.taskQty],
            [t.report_work_qualified_number, record.recentQualifiedQty, '#3a559b'],
            [t.report_work_bad_number, record.recentInferiorQty, '#ec403b'],
            left.startsWith('-') ? [t.over_number_text2, left.slice(1), '#ec403b'] : [t.remaining_number2, left],
          ]}
        />
      </DvCard>
      <RecordFacts record={record} />
    </>
  );
}

export const RecordReportsPage = listPage(RecordReportsController, ListedReport, Head);
