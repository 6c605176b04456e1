/*
 * Draws one report of work as a tappable card: product, state tag, machine, task, person and time,
 * with the counted figures below. It holds no state, and what a tap does is up to the caller.
 */
import machine from 'assets/images/marks/machine.svg';
import task from 'assets/images/marks/number.svg';
import person from 'assets/images/marks/person.svg';
import time from 'assets/images/marks/time.svg';
import type { ReportRecordEntity } from '@/entity/reportWork/ReportEntities';
import { FigureRow } from '@/page_kit/record/FigureRow';
import { S } from '@/resources/S';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';

/**
 * The state is compared as text: "0" is waiting and "1" is checked. Whatever else comes, null
 * included, gets the grey tag for not passed.
 */
function StateTag({ state }: { state: string | null }) {
  const { wait_check_label, check_done_label, fix_no_pass } = S.loaded;
  if (state === '0') return <DvTagView text={wait_check_label} color="#faad14" />;
  return state === '1' ? <DvTagView text={check_done_label} color="#73d13d" /> : <DvTagView text={fix_no_pass} color="#595959" />;
}

/** Who has reported how much. */
export function ReportCard({ row, onTap }: { row: ReportRecordEntity; onTap: () => unknown }) {
  const { report_work_qualified_number, report_work_bad_number, product_user } = S.loaded;
  // Without a product name the reporter's name becomes the title, and then stands on the card
  // twice. A missing reporter or time turns into empty text.
  return (
    <DvCard
      title={row.productName ?? row.reportPerson}
      tags={<StateTag state={row.checkStatus} />}
      facts={[
        [
          [machine, row.machineName],
          [task, row.taskNo],
        ],
        [
          [person, row.reportPerson ?? ''],
          [time, row.reportingTime ?? ''],
        ],
      ]}
      onTap={onTap}
    >
      <FigureRow
        figures={[
          [report_work_qualified_number, row.reportQualifiedQty, '#3a559b'],
          [report_work_bad_number, row.qtyDefectiveProducts, '#ec403b'],
          [product_user, row.productionPersonnel],
        ]}
      />
    </DvCard>
  );
}
