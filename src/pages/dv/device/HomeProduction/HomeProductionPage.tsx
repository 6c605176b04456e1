/*
 * Draws a machine's production records: the filter menu, the product search and the table, all fed
 * by one controller. The filters get the controller's restart as their callback, so a changed
 * filter has the list read anew.
 */
import { useState } from 'preact/hooks';
import { page } from '@/core_kit/pages/page';
import { RecordTable } from '@/page_kit/list/RecordTable';
import { S } from '@/resources/S';
import { DvSearchBar } from '@/ui_kit/DvSearchBar/DvSearchBar';
import { PullDownMenu } from '@/ui_kit/PullDownMenu/PullDownMenu';
import { HomeProductionController } from './HomeProductionController';

function ProductSearch({ onSubmit }: { onSubmit: (text: string) => void }) {
  // Typing changes only this text; the list is searched on submit, or with an empty string on
  // cancel.
  const [text, setText] = useState('');
  return (
    <DvSearchBar
      hint={S.loaded.search_product_record}
      value={text}
      onChange={setText}
      onSubmit={onSubmit}
      onCancel={() => onSubmit('')}
    />
  );
}

/** The tab with the production records of a machine. */
export const HomeProductionPage = page(HomeProductionController, ({ controller }) => (
  <>
    <PullDownMenu columns={controller.filters.map((filter) => filter.column(controller.restart))} />
    <ProductSearch onSubmit={(text) => controller.searchFor(text)} />
    <RecordTable lists={controller.lists} />
  </>
));
