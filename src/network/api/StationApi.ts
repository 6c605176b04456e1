/*
 * Builds the requests that list, show, add, change and delete main stations, and two more about
 * 4G. A station's `stationId` ties them together: changing and deleting go by it alone. No list is
 * kept here.
 */
import { entity, flagOrFalse } from '@/core_kit/json/entity';
import { LmtReportEntity } from '@/entity/report/LmtReportEntity';
import { MainStationDetailEntity, MainStationListEntity } from '@/entity/station/MainStationEntities';
import { Api, type Values } from '../Api';
import { atOnce } from './atOnce';
import { infoPath } from './infoPath';

/** The main stations, which collect what the boxes at the machines report. */
export const StationApi = {
  getMainStations: () => Api.get(infoPath('GET/getMainStations'), MainStationListEntity.list),
  getMainStationDetail: (stationId: string | null, stationCode: string | null) =>
    Api.get(infoPath('GET/getMainStationDetail', 'v3'), MainStationDetailEntity, { query: { stationId, stationCode } }),
  // Not marked repeatable, unlike the change below, since each sending asks for a new station.
  addMainStation: (form: Values) => Api.post(infoPath('POST/addMainStation'), undefined, { form, ...atOnce }),
  // `stationId` comes after the spread, so the argument wins over one that the form may hold.
  updateMainStationDetail: (stationId: string | null, form: Values) =>
    Api.post(infoPath('POST/updateMainStationDetail', 'v3'), undefined, {
      form: { ...form, stationId },
      isRepeatable: true,
      ...atOnce,
    }),
  deleteMainStation: (stationId: string | null) =>
    Api.post(infoPath('POST/deleteMainStation', 'v3'), undefined, { form: { stationId }, ...atOnce }),

  /** Whether there are boxes that report by 4G, without a main station. */
  existFourGMainStation: () =>
    Api.get(infoPath('GET/existFourGMainStation', 'v1'), entity({ isFourG: flagOrFalse }), { showErrorMsg: false }),
  get4gMainStationInfo: () => Api.get(infoPath('GET/get4gMainStationInfo', 'v1'), LmtReportEntity),
};
