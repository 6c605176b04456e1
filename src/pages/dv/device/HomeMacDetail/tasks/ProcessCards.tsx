/*
 * Draws a card for each production step, with two counts, a progress bar and a link to the step's
 * records. The link hands the step and the task number to onTapSeeStationCrossRecord, whatever its
 * label says.
 */
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { ProcessEntity } from '@/entity/device/HomeMacDetailEntity';
import { S } from '@/resources/S';
import { DvHorizontalProgressBar } from '@/ui_kit/DvHorizontalProgressBar/DvHorizontalProgressBar';
import { Caption } from './Caption';
import { onTapSeeStationCrossRecord } from './taskLinks';
import style from './ProcessCards.module.css';

interface Props {
  step: ProcessEntity;
  taskNo: string | null;
}

function ProcessCard({ step, taskNo }: Props) {
  // The bar needs a number while the text beside it is printed as it came: "40.5" gives a bar of
  // 40.5 and the text "40.5%". Text that is no number leaves the bar at 0.
  const { procedureName, finishQty, actInstockNum, finishPercent, isReport, isPacking } = step;
  const { collection_number_label, report_work_number_label, packing_record, pass_station_record } = S.loaded;
  // Stands in for a missing count: "0" if isReport is set, "-" otherwise. A count of 0 is kept, as
  // ?? replaces just null and undefined.
  const none = isReport ? '0' : '-';
  return (
    <li class={style.card}>
      <h4 class={style.name}>{procedureName}</h4>
      <div class={style.panel}>
        <p>
          <span>{collection_number_label}</span>
          <b>{finishQty ?? none}</b>
        </p>
        <p>
          <span>{report_work_number_label}</span>
          <b>{actInstockNum ?? none}</b>
        </p>
        <p>
          <DvHorizontalProgressBar label={procedureName} class={style.bar} value={Number(finishPercent) || 0} color="#73d13d" />
          {finishPercent}%
        </p>
      </div>
      <DvInkWell class={style.link} onTap={() => onTapSeeStationCrossRecord(step, taskNo)}>
        {isPacking ? packing_record : pass_station_record}
      </DvInkWell>
    </li>
  );
}

/** The steps of a product's way through an assembly plant, side by side. */
export const ProcessCards = ({ steps, taskNo }: { steps: ProcessEntity[]; taskNo: string | null }) => (
  <section>
    <Caption text={S.loaded.procedure_detail} />
    <ul class={style.cards}>
      {steps.map((step, i) => (
        <ProcessCard key={i} step={step} taskNo={taskNo} />
      ))}
    </ul>
  </section>
);
