import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { goContentShowSetPage } from '@/router/DisplaySettingsRoute';
import { goDeviceShowPage } from '@/router/HomeRoute';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { DvSelectItemView } from '@/ui_kit/DvSelectItemView/DvSelectItemView';

/** Leads to what the machine list shows. */
export const ShowSetListPage = page(DvPageController, () => (
  <DvScaffold head={<DvHeadBar title={S.loaded.show_set} />}>
    <DvSelectItemView title={S.loaded.show_content_set} onTap={goContentShowSetPage} />
    <DvSelectItemView title={S.loaded.show_device_set} onTap={goDeviceShowPage} />
  </DvScaffold>
));
