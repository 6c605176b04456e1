import { kept } from './Store';

/** A D-Avu: the boxes at the machines report to it. */
export interface MainStation {
  id: string;
  /** Printed on it. */
  code: string;
  name: string;
  isOnline: boolean;
  /** Keys of the object store, with commas between. */
  pictures: string;
  /** What its form sends beside that, under the names that it has there. */
  form: Record<string, string>;
}

export const mainStations = kept(({ names }): MainStation[] =>
  names.mainStations.map((name, n) => ({
    id: `MS${n + 1}`,
    code: `DA-00${n + 1}`,
    name,
    isOnline: n !== 2,
    pictures: n ? '' : 'drawn/gauge/210.png',
    form: {
      frequence: String(431 + n),
      ipType: String(n % 2),
      ip: `192.168.10.${n + 2}`,
      subnet: '255.255.255.0',
      gateway: '192.168.10.1',
      mac: `00:1E:C0:4A:7F:0${n + 1}`,
      note: n ? '' : names.mainStationNote,
    },
  })),
);
