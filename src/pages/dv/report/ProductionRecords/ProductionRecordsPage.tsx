/*
 * Shows the production records as a table under filters and a search bar. The same content serves
 * two places: within a machine's page it is returned bare, otherwise it is wrapped in a scaffold,
 * with a head bar if the controller allows one.
 */
import { useState } from 'preact/hooks';
import { page } from '@/core_kit/pages/page';
import { ActionMenu } from '@/page_kit/action/ActionMenu';
import { AboveTable } from '@/page_kit/list/AboveTable';
import { RecordTable } from '@/page_kit/list/RecordTable';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvSearchBar } from '@/ui_kit/DvSearchBar/DvSearchBar';
import { PullDownMenu } from '@/ui_kit/PullDownMenu/PullDownMenu';
import { ProductionRecordsController } from './ProductionRecordsController';

function ProductSearch({ onSubmit, onCancel }: { onSubmit: (text: string) => void; onCancel: () => void }) {
  // What is typed stays in here; the controller hears of it only on submit or cancel, so the table
  // isn't asked for anew with each letter.
  const [text, setText] = useState('');
  return (
    <DvSearchBar hint={S.loaded.search_product_record} value={text} onChange={setText} onSubmit={onSubmit} onCancel={onCancel} />
  );
}

/** What the machines have produced, as a page, or as the tab of one machine. */
export const ProductionRecordsPage = page(ProductionRecordsController, ({ controller }) => {
  const { title, outer, hasHead, filters, lists, menu, restart } = controller;
  const records = (
    <>
      <AboveTable>
        <PullDownMenu columns={filters.map((filter) => filter.column(restart))} />
        <ProductSearch
          onSubmit={(text) => controller.searchFor(text.trim())}
          onCancel={() => controller.searchFor(outer ? '' : undefined)}
        />
      </AboveTable>
      <RecordTable lists={lists} />
    </>
  );
  // The outer page already gives the frame, so a tab must not bring a scaffold of its own.
  if (outer) return records;
  // These show only with the head bar; without it, the controller's extra filter column offers the
  // same arranging of columns.
  const actions = <ActionMenu page={controller} actions={menu} />;
  return <DvScaffold head={hasHead && <DvHeadBar title={title} actions={actions} />}>{records}</DvScaffold>;
});
