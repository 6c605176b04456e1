import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';

/** Old links still lead here. Tasks are chosen elsewhere, and this page is empty. */
export const ChooseTaskPage = page(DvPageController, () => <DvScaffold head={<DvHeadBar title={S.loaded.choose_task} />} />);
