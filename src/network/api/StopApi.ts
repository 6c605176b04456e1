/*
 * Builds the requests about machine stops: records and their bar chart, stops still open, the
 * filter for them, reasons, and starting or ending a stop by hand. Paths come from `infoPath`, and
 * the entity passed along decides how an answer is parsed. Before a start, `getMacIfStopNoEnd` can
 * tell whether a machine has a stop still open; `isMulti` there goes with the start method for
 * several machines. Nothing is kept between calls.
 */
import { listOrNone } from '@/entity/fields';
import { GetAllTheReasonsForDowntimeEntity } from '@/entity/stop/GetAllTheReasonsForDowntimeEntity';
import { GetMacIfStopNoEndEntity } from '@/entity/stop/GetMacIfStopNoEndEntity';
import { GetShutdownScreeningEntity } from '@/entity/stop/GetShutdownScreeningEntity';
import { StopDetails } from '@/entity/stop/StopDetails';
import { GetMachineStopRecordEntity, GetStopRecordListEntity, StopRecordListEntity } from '@/entity/stop/StopEntities';
import { StopRainbowBarDataEntity } from '@/entity/stop/StopRainbowBarDataEntity';
import { StopStartRecordEntity } from '@/entity/stop/StopStartRecordEntity';
import { Api, type Values } from '../Api';
import { convert } from '../convert';
import { atOnce } from './atOnce';
import { infoPath } from './infoPath';

/** Times in which machines stand still. */
export const StopApi = {
  /** `timeType` is "0" for this shift, "1" the last one, "2" a day, "3" seven days, "4" from `startTime` to `endTime`. */
  downtimeRecord: (query: Values) => Api.get(infoPath('GET/downtimeRecord'), listOrNone(StopRecordListEntity), { query }),
  stopRainbowBarData: (query: Values) => Api.get(infoPath('GET/stopRainbowBarData'), StopRainbowBarDataEntity, { query }),

  /** The stops that have not ended, of one machine or of all. */
  getStopRecordList: (machineId: string | null) =>
    Api.get(infoPath('GET/getStopRecordList'), GetStopRecordListEntity.list, { query: { macId: machineId } }),
  // Takes an entry of `getStopRecordList` as it is. A missing id goes out as an empty text, not as
  // null.
  stopEndRecord: ({ stopId, machineId }: GetStopRecordListEntity) =>
    Api.post(infoPath('POST/stopEndRecord', 'v3'), undefined, {
      form: { stopId: stopId ?? '', machineId: machineId ?? '' },
      ...atOnce,
    }),

  getShutdownScreening: () => Api.get(infoPath('GET/getShutdownScreening'), GetShutdownScreeningEntity),
  // All five values are required by the type and go out as text, so a caller changing one must
  // send the other four too.
  shutdownScreening: (
    form: Record<'isItNecessary' | 'stopReasonIds' | 'lowerStopTime' | 'upperStopTime' | 'isSelectAll', string>,
  ) => Api.post(infoPath('POST/shutdownScreening'), undefined, { form, showLoading: true, isRepeatable: true }),

  getAllTheReasonsForDowntime: () => Api.get(infoPath('GET/getAllTheReasonsForDowntime'), GetAllTheReasonsForDowntimeEntity.list),
  fillOutTheReasonsForDowntime: (form: { recordId: string; reasonId: string; note: string | null }) =>
    Api.post(infoPath('POST/fillOutTheReasonsForDowntime'), undefined, { form, ...atOnce, isRepeatable: true }),

  // `isMulti` changes the version of the path only; both answers are parsed alike.
  getMacIfStopNoEnd: (machineId: string, isMulti: boolean) =>
    Api.get(
      isMulti ? infoPath('GET/getMacIfStopNoEnd', 'v3', 'v2') : infoPath('GET/getMacIfStopNoEnd'),
      GetMacIfStopNoEndEntity,
      {
        query: { macId: machineId },
        ...atOnce,
      },
    ),
  stopStartRecord: (stop: Values) =>
    Api.post(infoPath('POST/stopStartRecord', 'v3'), StopStartRecordEntity, { form: stop, ...atOnce }),
  // Answers with a list, where `stopStartRecord` gives a single entity.
  stopStartRecordForMulti: (stop: Values) =>
    Api.post(infoPath('POST/stopStartRecord', 'v4', 'v2'), StopStartRecordEntity.list, {
      form: stop,
      ...atOnce,
    }),

  /** The stops that people have entered, of one machine or of all. */
  getMachineStopRecordList: (indexPage: number, machineId: string | null) =>
    convert(
      Api.get(infoPath('GET/getMachineStopRecordList'), GetMachineStopRecordEntity.list, { query: { indexPage, machineId } }),
      (response) => {
        // The page comes wrapped in a list of one: `[{ data: [a, b], pageCount: 3 }]` becomes data
        // `[a, b]` and `generalPage` 3. An empty list or no answer gives null and 0.
        const { data = null, pageCount: generalPage = 0 } = response.data?.[0] ?? {};
        // The spread goes first, so that the unwrapped `data` replaces the wrapping list.
        return { ...response, data, generalPage };
      },
    ),
  /** `isHandStop`: somebody has entered it. */
  stopDetails: (stopId: string, isHandStop: boolean) =>
    Api.get(infoPath(isHandStop ? 'GET/handStopDetails' : 'GET/stopDetails'), StopDetails, {
      query: { downtimeId: stopId },
      ...atOnce,
    }),
};
