/*
 * Shows the facts of a production record as pairs of name and value that can be folded away.
 * `factsOf` puts the pairs together: plan and order come first, followed by those that suit the
 * account's system type. Whether the list is open is kept in the component alone, and it starts
 * open.
 */
import arrow from 'assets/images/common/down.svg';
import { useState } from 'preact/hooks';
import { AccountUtils } from '@/account/AccountUtils';
import { DvIcon } from '@/core_kit/DvIcon';
import { DvInkWell } from '@/core_kit/DvInkWell';
import type { ProductionRecordEntity } from '@/entity/choose/ProductionRecordEntity';
import { S } from '@/resources/S';
import style from './RecordFacts.module.css';

type Fact = [name: string, value: string | null];

function factsOf(record: ProductionRecordEntity): Fact[] {
  const t = S.loaded;
  const spec: Fact = [t.type_spec, record.specification];
  // The names also serve as keys when the pairs are drawn, so they should differ within one list.
  const own: Record<string, Fact[]> = {
    IMM: [[t.mold_no, record.mouldNo], [t.mold_name, record.mouldName], [t.one_mold_output_label, record.singleModeOutput], spec],
    CNC: [
      [t.procedure_name, record.procedureName],
      [t.procedure_no, record.procedureNo],
      [t.work_order_type_label, record.processType],
      spec,
    ],
    ASSEMBLY: [[t.work_center_label, record.workCenterName], spec],
  };
  // Each system type needs its entry in `own`: for one without, the lookup gives undefined, and
  // spreading that throws.
  return [[t.plan_no, record.planNo], [t.order_number, record.orderNo], ...own[AccountUtils.getSystemType()]!];
}

/** What a production record was about. It folds away, so that the reports have the screen. */
export function RecordFacts({ record }: { record: ProductionRecordEntity }) {
  const [isOpen, setOpen] = useState(true);
  return (
    <section class={style.facts}>
      {isOpen && (
        <dl class={style.pairs}>
          {factsOf(record).map(([name, value]) => (
            <div key={name}>
              <dt>{name}</dt>
              <dd>{value}</dd>
            </div>
          ))}
        </dl>
      )}
      <DvInkWell class={style.fold} aria-label={S.loaded.detail_label} aria-expanded={isOpen} onTap={() => setOpen(!isOpen)}>
        <DvIcon src={arrow} class={`${style.arrow} ${isOpen ? style.open : ''}`} />
      </DvInkWell>
    </section>
  );
}
