import { page } from '@/core_kit/pages/page';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { CheckItemListController } from './CheckItemListController';
import { CheckItemsView } from './CheckItemsView';

/** The items of a group, in a spot check or in maintenance. */
export const CheckItemListPage = page(CheckItemListController, ({ controller: { title, items } }) => (
  <DvScaffold head={<DvHeadBar title={title} />}>
    <CheckItemsView of={items} />
  </DvScaffold>
));
