/*
 * Frames the entry of stops with a head bar and either one part or two tabs. With isHome only the
 * start part is shown, without tabs. Each part is a page of its own that PartView loads and shows
 * within this one.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import { PartView } from '@/page_kit/PartView';
import { S } from '@/resources/S';
import type { AddStopRecordArgs } from '@/router/StopRoute';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvTabBarPageView } from '@/ui_kit/DvTabBarPageView/DvTabBarPageView';
import { AddStopStartPage } from './AddStopStartPage';
import style from './AddStopRecordPage.module.css';

/**
 * The positions match the tab titles below: 0 begins a stop, 1 ends one. The first part is already
 * imported, the second is fetched only when its function is called.
 */
const parts = [() => ({ AddStopStartPage }), () => import('./AddStopEndPage')];

/** Begins a stop; where no machine is given, stops can be ended too. */
export const AddStopRecordPage = page(DvPageController<AddStopRecordArgs>, ({ controller }) => {
  const part = (tab: number, shown: boolean, own?: string) => (
    <PartView whole={controller} load={parts[tab]!} shown={shown} class={own} />
  );
  return (
    <div class={style.page}>
      <DvHeadBar title={S.loaded.stop_entry} />
      {controller.getArg('isHome') ? (
        part(0, true, style.only)
      ) : (
        <DvTabBarPageView titles={[S.loaded.stop_start_label, S.loaded.stop_end_label]} page={part} />
      )}
    </div>
  );
});
