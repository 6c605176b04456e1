import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';

/** Pages that the partner firm has not filled yet: of its shop, of what it does without paper, and of freight. */
export const BlankPage = page(DvPageController, ({ controller: { route } }) => (
  <DvScaffold head={<DvHeadBar title={route.name.startsWith('/FreightInfoPage') ? S.loaded.freightDescription : ''} />} />
));
