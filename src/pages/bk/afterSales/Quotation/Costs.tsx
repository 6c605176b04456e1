/*
 * Shows the three fees of a quotation and, below them, its parts. The quotation brings the columns
 * of the table along, so both header and cells are built from that list.
 */
import { text } from '@/core_kit/json/entity';
import type { QuotationEntity } from '@/entity/afterSales/PurchaseEntities';
import { S } from '@/resources/S';
import { DvTable } from '@/ui_kit/DvTable/DvTable';
import style from './Costs.module.css';

/** What is charged beside the parts, and the parts as a table. */
export function Costs({ of: { installation, packaging, logistics, columns, parts } }: { of: QuotationEntity }) {
  const { install_price, pack_price, logistics_price } = S.loaded;
  // Goes by the columns, not by the part: with the keys 'name' and 'count', a part { count: 2,
  // name: 'belt', x: 1 } gives the belt first, then the 2, and x is left out.
  const cellsOf = (part: Record<string, unknown>) => (columns ?? []).map(({ key }) => ({ text: text.read(part[key ?? '']) }));
  const fees = [
    [install_price, installation],
    [pack_price, packaging],
    [logistics_price, logistics],
  ] as const;
  // The table needs at least one column and one part; otherwise the fees stand alone.
  return (
    <div>
      <dl class={style.fees}>
        {fees.map(([caption, fee]) => (
          <div key={caption} class={style.fee}>
            <dt>{caption}</dt>
            <dd>{fee}</dd>
          </div>
        ))}
      </dl>
      {columns?.length && parts?.length ? (
        <DvTable
          onPage
          columns={columns.map(({ title }) => ({ title, width: 88 }))}
          rows={parts as Record<string, unknown>[]}
          cellsOf={cellsOf}
          resizable={{ min: 88, max: 200 }}
        />
      ) : null}
    </div>
  );
}
