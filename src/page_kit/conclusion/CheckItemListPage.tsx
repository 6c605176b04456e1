import { page } from '@/core_kit/pages/page';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { CheckItemListController } from './CheckItemListController';
import { CheckItemsView } from './CheckItemsView';

/** The items of a group, whatever the kind of the check. */
export const CheckItemListPage = page(CheckItemListController, ({ controller: { title, items } }) => (
  <DvScaffold head={<DvHeadBar title={title} />}>
    <CheckItemsView items={items} />
  </DvScaffold>
));
