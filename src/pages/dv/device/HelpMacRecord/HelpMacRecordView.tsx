/*
 * Draws a titled page around a list whose rows, refresh, loading of more and end all come from the
 * `records` of the controller handed in; the view itself keeps no state.
 */
import type { HelpMacRecordEntity } from '@/entity/helpMac/HelpMacRecordEntity';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvSelfLoadingList } from '@/ui_kit/DvRefreshList/DvSelfLoadingList';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import type { HelpMacRecordController } from './HelpMacRecordController';
import style from './HelpMacRecordView.module.css';

const Row = ({ row: { content, time } }: { row: HelpMacRecordEntity }) => (
  <div class={style.row}>
    <span class={style.content}>{content}</span>
    <time>{time}</time>
  </div>
);

/**
 * `refresh` and `loadMore` are passed on without their object, so they must work without `this`.
 */
export const HelpMacRecordView = ({ controller: { title, records } }: { controller: HelpMacRecordController }) => (
  <DvScaffold head={<DvHeadBar title={title} />}>
    <DvSelfLoadingList
      rows={records.rows}
      row={Row}
      onRefresh={records.refresh}
      onLoad={records.loadMore}
      hasMore={records.hasMore}
    />
  </DvScaffold>
);
