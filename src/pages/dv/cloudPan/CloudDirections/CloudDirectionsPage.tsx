/*
 * Reads the explanations for one task and shows a general section first, then one section for each
 * explanation, the recent ones before the best. Sorting also drops other types, and emptiness is
 * judged after that. An answer with nothing but other types therefore shows the same empty view as
 * an empty answer.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import type { CloudExplainEntity } from '@/entity/cloudPan/CloudExplainEntity';
import { CloudPanApi } from '@/network/api/CloudPanApi';
import { FigureRow } from '@/page_kit/record/FigureRow';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { PulledRecordView } from '@/page_kit/record/PulledRecordView';
import { titled } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import { DvEmptyView } from '@/ui_kit/DvEmptyView/DvEmptyView';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import style from './CloudDirectionsPage.module.css';

class CloudDirectionsController extends DvPageController<{ taskNo: string | null }> {
  /**
   * The task number may come as an argument or as a parameter of the address. Without either, the
   * request is made with null.
   */
  readonly explanations = new OneRecord(this, () => CloudPanApi.explain(this.getArgOrParams('taskNo') ?? null));
}

/**
 * Orders by type and keeps the server's order within a type. A 'best' A, a 'recent' B and an
 * 'other' C come out as B, A; C is left out.
 */
const inOrder = (all: CloudExplainEntity[]) =>
  ['recent', 'best'].flatMap((type) => all.filter(({ fileType }) => fileType === type));

function Explanation({ explanation }: { explanation: CloudExplainEntity }) {
  const t = S.loaded;
  // `badRate` gets its percent sign below only if it has a value: '1.5' becomes '1.5%', while null
  // stays null and leaves no lone sign.
  const { fileType, badRate, workNum, avgCycle, standCycle, planNo, taskNo, backupDate } = explanation;
  // Two cases are enough because `inOrder` lets only 'recent' and 'best' through. A further type
  // added there would appear here under the title of the best.
  const [title, note] =
    fileType === 'recent'
      ? [t.recently_produced_label, t.recently_produced_note_label]
      : [t.historical_optimal_label, t.historical_optimal_show_label];
  // The average cycle stands before the slash and the standard one after it, in its own style: 32
  // and 30 show as 32/30. A null leaves its side of the slash blank.
  const cycle = (
    <>
      {avgCycle}/<i class={style.standard}>{standCycle}</i>
    </>
  );
  return (
    <section class={style.explanation}>
      <h2>{title}</h2>
      <p>{note}</p>
      <h3>{titled(t.process_details_label)}</h3>
      <DvDetailsItemView title={t.plan_no} value={planNo} />
      <DvDetailsItemView title={t.task_no} value={taskNo} />
      <DvDetailsItemView title={t.process_update_time_label} value={backupDate} />
      <div class={style.figures}>
        <FigureRow
          figures={[
            [t.scrap_rate, badRate && `${badRate}%`, 'var(--fault)'],
            [t.production_modulus_label, workNum, 'var(--active)'],
            [t.average_cycle_label, cycle, 'var(--active)'],
          ]}
        />
      </div>
    </section>
  );
}

/** Why the system recommends what it recommends for a task. */
export const CloudDirectionsPage = page(CloudDirectionsController, ({ controller: { explanations } }) => (
  <DvScaffold head={<DvHeadBar title={S.loaded.description_label} />}>
    <PulledRecordView record={explanations}>
      {(all) =>
        inOrder(all).length > 0 ? (
          <>
            <section class={style.explanation}>
              <h2>{S.loaded.system_recommend_label}</h2>
              <p>{S.loaded.system_recommend_note_label}</p>
            </section>
            {inOrder(all).map((explanation) => (
              <Explanation key={explanation} explanation={explanation} />
            ))}
          </>
        ) : (
          <DvEmptyView />
        )
      }
    </PulledRecordView>
  </DvScaffold>
));
