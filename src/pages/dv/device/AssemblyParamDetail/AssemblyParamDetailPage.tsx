/*
 * Shows a menu of stations above the names and values recorded for the chosen one. A choice in the
 * menu goes to the controller, which reads the parameters again, and RecordView hands the result
 * to the refresh list as rows.
 */
import { page } from '@/core_kit/pages/page';
import type { ParamDetailEntity } from '@/entity/device/ParamDetailEntity';
import { RecordView } from '@/page_kit/record/RecordView';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvRefreshList } from '@/ui_kit/DvRefreshList/DvRefreshList';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import { PullDownMenuSimple } from '@/ui_kit/PullDownMenu/PullDownMenuSimple';
import { AssemblyParamDetailController } from './AssemblyParamDetailController';
import style from './AssemblyParamDetailPage.module.css';

/**
 * Takes its entity wrapped in row, as DvRefreshList is given this component to draw its rows with.
 */
const Param = ({ row: { name, value } }: { row: ParamDetailEntity }) => (
  <div class={style.row}>
    <span class={style.name}>{name}</span>
    <span class={style.value}>{value}</span>
  </div>
);

/** What the stations of a production line recorded for a task. */
export const AssemblyParamDetailPage = page(AssemblyParamDetailController, ({ controller }) => {
  // Stations are not required for the menu: rows that were read by dataId alone still get it above
  // them.
  const { stations, chosen, params } = controller;
  return (
    <DvScaffold head={<DvHeadBar title={S.loaded.param_detail} />}>
      {(stations.length > 0 || params.data?.length) && (
        <PullDownMenuSimple options={stations} value={chosen} onChange={(station) => controller.choose(station)} />
      )}
      <RecordView record={params}>{(all) => <DvRefreshList rows={all} row={Param} />}</RecordView>
    </DvScaffold>
  );
});
