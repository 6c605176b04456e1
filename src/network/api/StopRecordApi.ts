/*
 * Builds the requests about machine stops and lets callers adjust each one by `options`. These are
 * spread last, after the method's own settings, so they win over `masked` and the like. `pathOf`
 * gives the path for `imm` and for other plants, each with its own version. Open stops come from
 * `getStopRecordList` and are ended by `stopEndRecord`; new ones start from a `NewStop`. Only
 * `getMachineStopRecordList` waits for its answer here, because it has to unwrap a page.
 */
import { GetAllTheReasonsForDowntimeEntity } from '@/entity/stop/GetAllTheReasonsForDowntimeEntity';
import { GetMacIfStopNoEndEntity } from '@/entity/stop/GetMacIfStopNoEndEntity';
import { GetMachineStopRecordEntity } from '@/entity/stop/GetMachineStopRecordEntity';
import { GetShutdownScreeningEntity } from '@/entity/stop/GetShutdownScreeningEntity';
import { GetStopRecordListEntity } from '@/entity/stop/GetStopRecordListEntity';
import { StopDetails } from '@/entity/stop/StopDetails';
import { StopRainbowBarDataEntity } from '@/entity/stop/StopRainbowBarDataEntity';
import { StopRecordListEntity } from '@/entity/stop/StopRecordListEntity';
import { StopStartRecordEntity } from '@/entity/stop/StopStartRecordEntity';
import { Api, type Path, type RequestOptions } from '../Api';

/**
 * The two versions are independent: "v4" and "v2" for `POST/stopStartRecord` give
 * `v4/POST/stopStartRecord` and `nimbra_cnc_info_manage/v2/{type}/POST/stopStartRecord`. With "v3"
 * alone, the other plants stay at v1.
 */
const pathOf = (operation: string, imm = 'v2', other = 'v1'): Path => ({
  imm: `${imm}/${operation}`,
  other: `nimbra_cnc_info_manage/${other}/{type}/${operation}`,
});
/**
 * Spread before `options`, so that a caller can still turn the loading display off or delay it.
 */
const masked = { showLoading: true, showLoadingDelay: 0 };

interface StopsQuery {
  page: number;
  /** Ids joined by commas; none stands for all machines. */
  macId?: string;
  /** "0" this shift, "1" the last one, "2" a day, "3" seven days, "4" from `startTime` to `endTime`. */
  timeType?: string;
  /**
   * Belongs to `timeType` "4", together with `endTime`.
   */
  startTime?: string;
  endTime?: string;
}

/**
 * Serves both start methods; they differ in path and in the answer, one entity or a list.
 */
export interface NewStop {
  /** Ids joined by commas. */
  machineId: string;
  stopReasonId: string;
  remark: string;
  /** The values of the plant's own fields, as JSON. */
  customs: string;
}

/** Times in which machines stand still. */
export const StopRecordApi = {
  // The copy gives the interface a plain object type, which TypeScript accepts where an index
  // signature is asked for; an interface it would refuse.
  downtimeRecord: (query: StopsQuery, options?: RequestOptions) =>
    Api.get(pathOf('GET/downtimeRecord'), StopRecordListEntity.list, { query: { ...query }, ...options }),

  stopRainbowBarData: (
    query: { machineId: string; timeType: string; customStartTime?: string; customEndTime?: string },
    options?: RequestOptions,
  ) => Api.get(pathOf('GET/stopRainbowBarData'), StopRainbowBarDataEntity, { query, ...options }),

  /** The stops that have not ended, of one machine or of all. */
  getStopRecordList: (macId: string | null, options?: RequestOptions) =>
    Api.get(pathOf('GET/getStopRecordList'), GetStopRecordListEntity.list, { query: { macId }, ...options }),
  // Missing ids go out as empty texts, so both fields are in the form even for an incomplete
  // entry.
  stopEndRecord: ({ stopId, machineId }: GetStopRecordListEntity, options?: RequestOptions) =>
    Api.post(pathOf('POST/stopEndRecord', 'v3'), undefined, {
      form: { stopId: stopId ?? '', machineId: machineId ?? '' },
      ...masked,
      ...options,
    }),

  getShutdownScreening: (options?: RequestOptions) =>
    Api.get(pathOf('GET/getShutdownScreening'), GetShutdownScreeningEntity, options),
  // Sets no `showLoadingDelay`, unlike the calls with `masked`.
  shutdownScreening: (
    form: Record<'isItNecessary' | 'stopReasonIds' | 'lowerStopTime' | 'upperStopTime' | 'isSelectAll', string>,
    options?: RequestOptions,
  ) => Api.post(pathOf('POST/shutdownScreening'), undefined, { form, showLoading: true, ...options }),

  getAllTheReasonsForDowntime: (options?: RequestOptions) =>
    Api.get(pathOf('GET/getAllTheReasonsForDowntime'), GetAllTheReasonsForDowntimeEntity.list, options),
  fillOutTheReasonsForDowntime: (form: { recordId: string; reasonId: string; note: string | null }, options?: RequestOptions) =>
    Api.post(pathOf('POST/fillOutTheReasonsForDowntime'), undefined, { form, ...masked, ...options }),

  // With `isMulti`, both versions rise by one: v2 to v3 for `imm`, v1 to v2 for the others.
  getMacIfStopNoEnd: (macId: string, isMulti: boolean, options?: RequestOptions) =>
    Api.get(isMulti ? pathOf('GET/getMacIfStopNoEnd', 'v3', 'v2') : pathOf('GET/getMacIfStopNoEnd'), GetMacIfStopNoEndEntity, {
      query: { macId },
      ...masked,
      ...options,
    }),
  stopStartRecord: (stop: NewStop, options?: RequestOptions) =>
    Api.post(pathOf('POST/stopStartRecord', 'v3'), StopStartRecordEntity, { form: { ...stop }, ...masked, ...options }),
  // Expect a list here, even if `machineId` holds a single id.
  stopStartRecordForMulti: (stop: NewStop, options?: RequestOptions) =>
    Api.post(pathOf('POST/stopStartRecord', 'v4', 'v2'), StopStartRecordEntity.list, {
      form: { ...stop },
      ...masked,
      ...options,
    }),

  /** The stops that people have entered, of one machine or of all. */
  async getMachineStopRecordList(indexPage: number, machineId: string | null, options?: RequestOptions) {
    const path = pathOf('GET/getMachineStopRecordList');
    // A rejected request passes on to the caller, as nothing here catches it.
    const response = await Api.get(path, GetMachineStopRecordEntity.list, { query: { indexPage, machineId }, ...options });
    // The first entry holds the page. The defaults apply to undefined only, not to null. For
    // `indexPage` 2 and an empty list, `currentPage` is 2 and `generalPage` 0.
    const { data, pageIndex: currentPage = indexPage, pageCount: generalPage = 0 } = response.data?.[0] ?? {};
    // Turns missing data into null, so callers have one empty case to test.
    return { ...response, data: data ?? null, currentPage, generalPage };
  },
  /** `isHandStop`: somebody has entered it. */
  stopDetails: (downtimeId: string, isHandStop: boolean, options?: RequestOptions) =>
    Api.get(pathOf(isHandStop ? 'GET/handStopDetails' : 'GET/stopDetails'), StopDetails, {
      query: { downtimeId },
      ...masked,
      ...options,
    }),
};
