/*
 * Draws one production record of a batch report as a card: machine and product in the title, plan
 * and time below it, then three figures. It keeps no state of its own. A tap on the icon only
 * calls `onRemove`, and whoever holds the list takes the record out.
 */
import remove from 'assets/images/common/remove.svg';
import plan from 'assets/images/marks/number.svg';
import time from 'assets/images/marks/time.svg';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { GetBatchDetailsProductionInfoEntity as Batch } from '@/entity/reportWork/ReportEntities';
import { S } from '@/resources/S';
import { DvCard } from '@/ui_kit/DvCard/DvCard';
import { DvTagView } from '@/ui_kit/DvTagView/DvTagView';
import style from './BatchCard.module.css';

/** One of the production records that are reported on together. */
export function BatchCard({ batch, onRemove }: { batch: Batch; onRemove: () => void }) {
  const t = S.loaded;
  // A missing product leaves no slash behind the machine. The name also goes into the label of the
  // remove button, so that a screen reader can tell the buttons of several cards apart.
  const name = (batch.machineName ?? '') + (batch.productName ? `/${batch.productName}` : '');
  return (
    <DvCard
      title={name}
      tags={
        <>
          {batch.tour && <DvTagView text={batch.tour} color="#0a84ff" />}
          <DvInkWell class={style.remove} aria-label={`${t.delete} ${name}`} onTap={onRemove}>
            <DvIcon src={remove} class={style.icon} />
          </DvInkWell>
        </>
      }
      facts={[
        [
          [plan, batch.planId ?? ''],
          [time, batch.workTime ?? ''],
        ],
      ]}
    >
      <p class={style.figures}>
        <span>{t.task_qty_1 + (batch.shotNum ?? '0')}</span>
        <span>
          {t.report_work_qualified_number_1}
          <b>{batch.standardNum ?? '0'}</b>
        </span>
        <span>{t.remaining_number3 + (batch.remainderNum ?? '0')}</span>
      </p>
    </DvCard>
  );
}
