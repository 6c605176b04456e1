import { DvToast } from '@/core_kit/DvToast';
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import type { MachineRecordEntity } from '@/entity/equipment/MachineArchiveEntities';
import { codeRow } from '@/page_kit/form/codeRow';
import { ScanCodeUtils } from '@/page_kit/scan/ScanCodeUtils';
import { ScanParseUtil } from '@/page_kit/scan/ScanParseUtil';
import { S } from '@/resources/S';
import { goChooseMainStation } from '@/router/StationRoute';
import { clear, type EditRow, radio, select, storedChoice } from '@/ui_kit/DvForm/DvFormEntity';
import { chosen } from './archiveRows';
import type { MachineForm } from './MachineKind';

const lettersAndDigits = (text: string) => text.replace(/[^a-z\d]/gi, '').slice(0, 14);

/** The box that collects a machine's data, by its number or its label, of which `take` is told all. */
export function cardRow(page: MachineForm, rest: Partial<EditRow>, take?: (label: string) => void) {
  const scan = async () => {
    const label = await ScanCodeUtils.scanText();
    if (!label) return undefined;
    const id = ScanParseUtil.getZAveId(label);
    const { scan_second_station_text, please_scan_second_station_text } = S.loaded;
    if (id) take?.(label);
    else DvToast.showNormal(ScanParseUtil.isDAvu(label) ? scan_second_station_text : please_scan_second_station_text);
    return id;
  };
  return codeRow(page, S.loaded.acquisitionCode, { required: true, formatter: lettersAndDigits, ...rest, scan });
}

interface Box {
  /** What the number of the box is sent as. */
  key: string;
  /** There is none. */
  hidden: () => boolean;
  needsStation?: boolean;
}

/** A box with the main station that it reports to. One with 4G needs none. */
export function boxRows(page: MachineForm, machine: MachineRecordEntity | undefined, { key, hidden, needsStation }: Box) {
  const t = S.loaded;
  const virtualStation = { id: null, name: t.dummy_station };
  const is4G = () => type.value === '1';
  const setType = (value: string | null) => {
    type.value = value;
    if (is4G()) station.value = virtualStation;
    else if (station.value === virtualStation) station.value = null;
  };
  const card = cardRow(page, { key, hidden }, (label) => {
    clear(station);
    setType(ScanParseUtil.isFourGBox(label) ? '1' : '0');
  });
  const type = radio(
    t.box_type_label,
    [
      { id: '0', name: t.not_four_g_label },
      { id: '1', name: t.four_g_label },
    ],
    { key: 'isFourG', value: machine?.isFourG ?? '0', hidden, onChange: setType, required: needsStation },
  );
  const station = chosen(
    t.main_station_label,
    'stationCode',
    is4G() ? virtualStation : storedChoice(machine?.stationName, machine?.stationCode),
    goChooseMainStation,
    { hidden, readOnly: is4G, required: () => Boolean(needsStation) && !is4G() },
  );
  const openParameters = async () => {
    if (card.value) NavigateNativeUtil.openNativePage('BLE', { stationCode: card.value });
    else DvToast.showNormal(t.public_input_hint(t.acquisitionCode));
    return undefined;
  };
  return {
    card,
    type,
    station,
    /** The phone's own page changes these, for a machine that is there. */
    parameters: select(t.update_box_parame, openParameters, { hint: '', hidden }),
    /** The machine is to have no box. */
    remove() {
      clear(card, station);
      setType('0');
    },
  };
}
