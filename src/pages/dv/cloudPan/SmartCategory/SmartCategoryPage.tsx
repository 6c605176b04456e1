/*
 * Draws two short lists, people and machines, out of a single request. `OneRecord` holds the
 * answer, `PulledRecordView` hands it to the page, and `Categories` draws each half under a
 * heading. The heading leads to the full list of its kind, whereas a row leads to the files of
 * that one person or machine.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import type { CategoryEntity } from '@/entity/cloudPan/SmartCategoryEntity';
import { CloudPanApi } from '@/network/api/CloudPanApi';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { PulledRecordView } from '@/page_kit/record/PulledRecordView';
import { S } from '@/resources/S';
import { BackupsOf, goPersonDeviceListPage } from '@/router/CloudPanRoute';
import { DvSelectItemView } from '@/ui_kit/DvSelectItemView/DvSelectItemView';
import { categoryKinds, CategoryRow } from './categoryKinds';

class SmartCategoryController extends DvPageController {
  readonly categories = new OneRecord(this, CloudPanApi.getCategories);
}

/**
 * With null for `first` the heading stays and only the rows are missing, so the full list can
 * still be reached.
 */
const Categories = ({ kind, first }: { kind: BackupsOf; first: CategoryEntity[] | null }) => (
  <>
    <DvSelectItemView
      title={categoryKinds[kind].title()}
      hint={S.loaded.see_all}
      onTap={() => void goPersonDeviceListPage(kind)}
    />
    {first?.map((category) => (
      <CategoryRow key={category.id} category={category} kind={kind} />
    ))}
  </>
);

/** Who has made backups lately, and of which machines. */
export const SmartCategoryPage = page(SmartCategoryController, ({ controller }) => (
  <PulledRecordView record={controller.categories}>
    {({ uploadPerson, deviceName }) => (
      <>
        <Categories kind={BackupsOf.person} first={uploadPerson} />
        <Categories kind={BackupsOf.machine} first={deviceName} />
      </>
    )}
  </PulledRecordView>
));
