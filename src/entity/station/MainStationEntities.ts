import { entity, listOf, text, type RecordOf } from '@/core_kit/json/entity';

/** A D-Avu, to which the boxes at the machines report, as the list shows it. */
export const MainStationListEntity = entity({
  stationId: text,
  /** Printed on it. */
  stationCode: text,
  stationName: text,
  status: text,
  statusColor: text,
  pointColor: text,
});
export type MainStationListEntity = RecordOf<typeof MainStationListEntity>;

/** A box that reports to it. */
const ZAve = entity({ zAveName: text, zAveCode: text, zAveVersion: text });

/** The same with all that is known of it, under the names by which its form sends it. */
export const MainStationDetailEntity = entity({
  stationName: text,
  /** Its form calls it `stationCode`. */
  mainStationNo: text,
  frequence: text,
  /** "0" for a fixed address, "1" for one that it is given. */
  ipType: text,
  ip: text,
  subnet: text,
  gateway: text,
  mac: text,
  note: text,
  pics: listOf(entity({ ossKey: text })),
  zAve: listOf(ZAve),
});
export type MainStationDetailEntity = RecordOf<typeof MainStationDetailEntity>;
