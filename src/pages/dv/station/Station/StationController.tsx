/*
 * Serves three uses of one form: viewing a main station, editing it and adding a new one. The
 * route's name decides at construction between adding and the other two. A new station gets its
 * empty rows at once; a known one is read first, and its values are filled into the same rows,
 * with its parameters and boxes added below. Editing only lifts readOnly on that form. Saving goes
 * through submit in both cases, which hands over the values for the call that adds or updates.
 */
import { DvToast } from '@/core_kit/DvToast';
import { NavigateNativeUtil } from '@/core_kit/host/NavigateNativeUtil';
import type { MainStationDetailEntity } from '@/entity/station/MainStationEntities';
import { StationApi } from '@/network/api/StationApi';
import type { Action } from '@/page_kit/action/Action';
import { Rights } from '@/page_kit/action/Rights';
import { codeRow } from '@/page_kit/form/codeRow';
import { fill } from '@/page_kit/form/fill';
import { FormController } from '@/page_kit/form/FormController';
import { ScanCodeUtils } from '@/page_kit/scan/ScanCodeUtils';
import { ScanParseUtil } from '@/page_kit/scan/ScanParseUtil';
import { S } from '@/resources/S';
import { choiceOf, edit, gap, header, own, pictures, radio, type Rows, select } from '@/ui_kit/DvForm/DvFormEntity';
import { DvTable } from '@/ui_kit/DvTable/DvTable';
import { narrow, TextInputFormatUtils } from '@/ui_kit/DvTextFiled/TextInputFormatUtils';

/**
 * Gives a falsy value both for a scan without text and for a code that is no main station. Only
 * the second brings a toast, as in the first there is nothing to complain about.
 */
async function scanStation() {
  const label = await ScanCodeUtils.scanText();
  const code = label && ScanParseUtil.parseMainStationQrCode(label);
  if (label && !code) DvToast.showNormal(S.loaded.not_main_station);
  return code;
}

/** A main station and the boxes that report to it, which "Edit" turns into a form; and the same form for a new one. */
export class StationController extends FormController<{ stationId: string | null; stationCode: string | null }> {
  /**
   * Has to stay above the other fields: title and readOnly are computed from it while the object
   * is being built.
   */
  private readonly isNew = this.route.name === '/AddMainStation';
  private readonly stationId = this.getArgOrParams('stationId') ?? null;
  private readonly stationCode = this.getArgOrParams('stationCode') ?? null;
  readonly title = this.isNew ? S.loaded.add_main_station : S.loaded.main_station_detail;
  override readonly rights = new Rights(this, 'mainStationManage');
  override readOnly = !this.isNew;
  form?: Rows;

  override onInit() {
    if (this.isNew) this.form = this.stationRows();
    else void this.readStation();
  }
  private async readStation() {
    const station = await this.load(StationApi.getMainStationDetail(this.stationId, this.stationCode));
    // Without a station the form stays undefined, and the menu therefore stays empty.
    if (!station) return;
    this.form = this.knownRows(station);
    this.update();
  }

  /**
   * The key of a row ties it to a property of the station: fill puts the value in by it. The rows
   * are built anew at each call, so no values carry over.
   */
  private stationRows() {
    const t = S.loaded;
    // Some keyboards of this kind have a comma in place of the point.
    const onlyNumbers = (text: string) =>
      narrow(text)
        .replaceAll(',', '.')
        .replace(/[^\d.]/g, '');
    // Shared by the three address rows. The formatter turns commas into points before it drops all
    // else but digits and points, so '10,5a' becomes '10.5'; the other way round the comma would
    // be lost.
    const address = { input: 'decimal', clearable: true, formatter: onlyNumbers } as const;
    return {
      name: edit(t.main_station_name, { key: 'stationName', required: true, clearable: true }),
      // That of a new station only counts as it is printed.
      code: this.isNew
        ? select(t.main_station_code, async () => choiceOf(await scanStation()) ?? undefined, {
            required: true,
            hint: t.scan_code,
            missing: t.public_input_hint(t.main_station_code),
            // The row holds a choice, not a text, so its id is taken out here. It is sent under
            // the same name, stationCode, that the row for a known station has as its key.
            send: (code) => ({ stationCode: code?.id }),
          })
        : codeRow(this, t.main_station_code, { key: 'stationCode', required: true, scan: scanStation }),
      frequency: edit(t.freq, {
        key: 'frequence',
        required: true,
        clearable: true,
        input: 'numeric',
        formatter: TextInputFormatUtils.numbers,
      }),
      ipType: radio(
        t.ip_type,
        [
          { id: '0', name: t.fixed },
          { id: '1', name: t.dynamics },
        ],
        { key: 'ipType' },
      ),
      ip: edit(t.ip_address, { key: 'ip', ...address }),
      subnet: edit(t.sub_net_code, { key: 'subnet', ...address }),
      gateway: edit(t.gate_way, { key: 'gateway', ...address }),
      mac: edit(t.mac_address, { key: 'mac', clearable: true, formatter: (text) => text.replace(/[^a-z\d.:-]/gi, '') }),
      note: edit(t.remarks, { key: 'note', multiline: true, clearable: true }),
      pictures: pictures(t.picture, 'mainStation', { key: 'pics', hideCount: true }),
    };
  }

  private knownRows(station: MainStationDetailEntity): Rows {
    const t = S.loaded;
    // The server calls the code mainStationNo here, but the row's key is stationCode. It is set
    // after the spread, so it wins over a stationCode in the station. The three named rows are
    // taken out to stand before the gap, and the rest keep their order.
    const { name, code, frequency, ...rest } = fill(this.stationRows(), { ...station, stationCode: station.mainStationNo });
    // Set by hand because the server's pictures carry an ossKey, while the row wants type and
    // imgKey. A missing list becomes an empty one.
    rest.pictures.value = (station.pics ?? []).map(({ ossKey }) => ({ type: 'oss', imgKey: ossKey ?? '' }));
    // This select serves as a button: it opens a native page and returns undefined, so no choice
    // comes of it.
    const openParameters = async () => {
      NavigateNativeUtil.openNativePage('BLE', { stationCode: this.stationCode ?? station.mainStationNo });
      return undefined;
    };
    // Made once from the station as read; editing the form does not change the table.
    const boxes = (station.zAve ?? []).map(({ zAveName, zAveCode, zAveVersion }) => ({
      cells: [{ text: zAveName }, { text: zAveCode }, { text: zAveVersion }],
    }));
    const titles = [t.device_name, t.capture_card, t.version_no].map((title) => ({ title }));
    return {
      info: header(t.main_station_info),
      name,
      code,
      frequency,
      gap: gap(),
      ...rest,
      parameters: select(t.update_box_parame, openParameters, { hint: '' }),
      joined: header(t.join_station),
      boxes: own(() => <DvTable onPage isFirstFixed={false} columns={titles} rows={boxes} />),
    };
  }

  override get menu(): Action[] {
    const { edit: change, save_label, save_success } = S.loaded;
    // A new station is saved through actions instead, and a known one has nothing to edit until it
    // has been read.
    if (this.isNew || !this.form) return [];
    if (this.readOnly) return [{ text: change, right: 'edit', does: () => this.edit() }];
    // Uses the stationId with which the page was opened to say which station is updated; the form
    // supplies just the values.
    const save = () => this.submit((values) => this.send(StationApi.updateMainStationDetail(this.stationId, values)));
    return [{ text: save_label, right: 'edit', run: save, done: save_success, closes: true }];
  }
  private edit() {
    this.readOnly = false;
    // Draws the page again, and the menu then offers saving in place of editing.
    this.update();
  }

  get actions(): Action[] {
    const save = () => this.submit((values) => this.send(StationApi.addMainStation(values)));
    return this.isNew ? [{ text: S.loaded.renovate_submit, run: save, closes: true }] : [];
  }
}
