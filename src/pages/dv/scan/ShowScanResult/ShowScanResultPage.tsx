import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import style from './ShowScanResultPage.module.css';

/** Shows the text of a code that the system does not know. */
export const ShowScanResultPage = page(DvPageController<{ text: string }>, ({ controller }) => (
  <DvScaffold head={<DvHeadBar title={S.loaded.scan_result} />}>
    <p class={style.text}>{controller.getArg('text')}</p>
  </DvScaffold>
));
