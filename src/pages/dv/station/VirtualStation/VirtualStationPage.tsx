/*
 * Shows the boxes that report by 4G in a table. The controller holds them as one record, which the
 * table draws and refreshes by pulling. While no data is there the table gets null, and the
 * failure view takes the place of the empty one only once failure is no longer undefined; a
 * failure of null therefore counts as one too.
 */
import { DvPageController } from '@/core_kit/pages/DvPageController';
import { page } from '@/core_kit/pages/page';
import type { LmtReportEntity } from '@/entity/report/LmtReportEntity';
import { StationApi } from '@/network/api/StationApi';
import { LmtTable } from '@/page_kit/record/LmtTable';
import { OneRecord } from '@/page_kit/record/OneRecord';
import { RecordFailure } from '@/page_kit/record/PulledRecordView';
import { S } from '@/resources/S';
import { DvHeadBar } from '@/ui_kit/DvHeadBar/DvHeadBar';
import { DvScaffold } from '@/ui_kit/DvScaffold/DvScaffold';
import style from './VirtualStationPage.module.css';

/**
 * Adds nothing to the base but the record, which gets the controller as its owner and the request
 * as a function, so that it can be sent again.
 */
class VirtualStationController extends DvPageController {
  readonly boxes = new OneRecord<LmtReportEntity>(this, () => StationApi.get4gMainStationInfo());
}

/** The boxes that report by 4G, without a main station. */
export const VirtualStationPage = page(VirtualStationController, ({ controller: { boxes } }) => (
  <DvScaffold head={<DvHeadBar title={S.loaded.main_station_detail} />}>
    <h2 class={style.title}>{S.loaded.join_station}</h2>
    <LmtTable
      report={boxes.data ?? null}
      onRefresh={() => boxes.refresh()}
      empty={boxes.failure !== undefined && <RecordFailure record={boxes} />}
    />
  </DvScaffold>
));
