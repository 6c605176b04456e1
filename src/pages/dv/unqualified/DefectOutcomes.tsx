/*
 * Draws a row for each defect, with the passed count as its value and the failed count beside it
 * in a style of its own.
 */
import type { ConclusionsDetailEntity } from '@/entity/unqualified/UnqualifiedEntities';
import { figured } from '@/resources/punctuation';
import { S } from '@/resources/S';
import { DvDetailsItemView } from '@/ui_kit/DvDetailsItemView/DvDetailsItemView';
import style from './DefectOutcomes.module.css';

/** How many pieces of each defect have passed after all, and how many have not. */
export const DefectOutcomes = ({
  defects,
}: {
  /**
   * Null is ruled out, so callers pass an empty list instead, which draws no rows.
   */
  defects: NonNullable<ConclusionsDetailEntity['unqualifiedDefectiveDetailModels']>;
}) => (
  <div>
    {defects.map(({ defective, standNum, defectiveNum }, i) => (
      <DvDetailsItemView key={i} title={defective} value={figured(S.loaded.qualified, standNum)}>
        <span class={style.failed}>{figured(S.loaded.no_qualified, defectiveNum)}</span>
      </DvDetailsItemView>
    ))}
  </div>
);
