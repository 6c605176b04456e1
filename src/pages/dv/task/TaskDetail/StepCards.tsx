/*
 * Draws one card for each step of the task, with its quantities, its progress and a button to its
 * records. The button's page and its label both depend on whether the step is the packing step,
 * and the task number is passed in because the steps are not asked for it.
 */
import type { TaskProcessListEntity } from '@/entity/task/TaskProcessListEntity';
import { S } from '@/resources/S';
import { goTaskCrossStationRecordPage, goTaskPackingRecordPage } from '@/router/TaskRoute';
import { DvHorizontalProgressBar } from '@/ui_kit/DvHorizontalProgressBar/DvHorizontalProgressBar';
import { DvUnderlineButton } from '@/ui_kit/DvUnderlineButton/DvUnderlineButton';
import style from './StepCards.module.css';

/** What the server calls the step in which products are packed. */
const packing = '系统';

/** The steps of an assembly task with their figures; each leads to the products that have passed it. */
export function StepCards({ steps, taskNo }: { steps: TaskProcessListEntity[]; taskNo: string | null }) {
  const { collection_number_label, report_work_number_label, packing_record, pass_station_record } = S.loaded;
  return (
    <div class={style.cards}>
      {steps.map(({ procedureId, procedureNo, procedureName, finishQty, actInstockNum, finishPercent }) => {
        // Compared with the step's number, not its name, and only an exact match counts; another
        // number leads to the station records.
        const isPacking = procedureNo === packing;
        // Both pages take the task number and the step's id, so one handler serves either.
        const open = isPacking ? goTaskPackingRecordPage : goTaskCrossStationRecordPage;
        // The bar needs a number, so the percentage is converted: '45.5' gives 45.5, while null or
        // a text that is no number gives 0. The text beside the bar prints the value as it came.
        return (
          <section key={procedureId} class={style.card}>
            <h3 class={style.name}>{procedureName}</h3>
            <p class={style.fact}>
              <span>{collection_number_label}</span>
              {finishQty}
            </p>
            <p class={style.fact}>
              <span>{report_work_number_label}</span>
              {actInstockNum}
            </p>
            <p class={style.fact}>
              <DvHorizontalProgressBar label={procedureName} value={Number(finishPercent) || 0} class={style.bar} />
              {finishPercent}%
            </p>
            <DvUnderlineButton onTap={() => void open(taskNo, procedureId)}>
              {isPacking ? packing_record : pass_station_record}
            </DvUnderlineButton>
          </section>
        );
      })}
    </div>
  );
}
