/*
 * Lists, shows, adds, changes and deletes main stations, and tells about machines whose boxes
 * report without one. The stations lie in one array of the store, which adding and deleting change
 * in place. Nothing but an equal code ties a machine's box to its station, and that match is made
 * anew when a station's detail is asked for. Adding and updating write the sent fields in the same
 * way.
 */
import { type Call, get, post, refuse } from '../area';
import { type MainStation, mainStations } from '../store/mainStations';
import { nextAfter } from '../store/numbers';
import { keysOf, namedIn } from '../store/sentForms';
import { inUsersLanguage } from '../words';
import { formOf } from './machineArchive';

const path = (operation: string, version: string) => `{${version},nimbra_cnc_info_manage/v1/{cnc,assembly}}/${operation}`;
const stationOf = ({ store, need }: Call) =>
  mainStations(store).find(({ id }) => id === need('stationId')) ?? refuse('主站不存在');

/** What is not sent stays as it was. */
function write({ need, params, store }: Call, station: MainStation) {
  station.name = need('stationName');
  station.code = need('stationCode');
  // The value is not used here; the call insists that the field is sent.
  need('frequence');
  if (params.pics !== undefined) station.pictures = keysOf(params.pics);
  // The names looked for in the request are the keys of the first station's form.
  Object.assign(station.form, namedIn(params, Object.keys(mainStations(store)[0]!.form)));
}

export default inUsersLanguage([
  get(path('GET/getMainStations', 'v2'), ({ store }) =>
    mainStations(store).map(({ id, code, name, isOnline }) => ({
      stationId: id,
      stationCode: code,
      stationName: name,
      status: isOnline ? '在线' : '离线',
      statusColor: isOnline ? '#34c759' : '#8c8c8c',
      pointColor: isOnline ? '#34c759' : '#bfbfbf',
    })),
  ),
  get(path('GET/getMainStationDetail', 'v3'), (call) => {
    const { plant, store } = call;
    const { id, code, name, pictures, form } = stationOf(call);
    // Pairs each machine with its box's form, so that boxes can be filtered by station code while
    // the machine's name stays at hand.
    const boxes = plant.machines.map((machine) => ({ machine, box: formOf(store, machine) }));
    // The form is spread first, so the fixed fields win over form fields of the same name.
    // Splitting an empty `pictures` gives one empty string, which flatMap drops: "" becomes [],
    // "a,b" two entries.
    return {
      ...form,
      stationId: id,
      stationName: name,
      mainStationNo: code,
      pics: pictures.split(',').flatMap((ossKey) => (ossKey ? { ossKey } : [])),
      zAve: boxes
        .filter(({ box }) => box.stationCode === code)
        .map(({ machine, box }) => ({ zAveName: machine.name, zAveCode: box.acquisitionCode, zAveVersion: box.version })),
    };
  }),
  post(path('POST/addMainStation', 'v2'), (call) => {
    // The new station joins the list after it has been written, so a request refused for a missing
    // name or code leaves no half-filled station behind.
    const all = mainStations(call.store);
    const station = { id: nextAfter('MS', all, 'id'), code: '', name: '', isOnline: false, pictures: '', form: {} };
    write(call, station);
    all.push(station);
  }),
  // The right to it is known by its older path.
  post(path('POST/updateMainStationDetail', 'v2,v3'), (call) => write(call, stationOf(call))),
  post(path('POST/deleteMainStation', 'v3'), (call) => {
    const all = mainStations(call.store);
    // stationOf refuses an unknown id before splice runs; with an index of -1 splice would take
    // out the last station.
    all.splice(all.indexOf(stationOf(call)), 1);
  }),

  // Some boxes need no main station: they report by themselves.
  get(path('GET/existFourGMainStation', 'v1'), ({ type }) => ({ isFourG: type === 'IMM' ? '1' : '0' })),
  get(path('GET/get4gMainStationInfo', 'v1'), ({ plant, store }) => ({
    reportCate: ['设备名称', '采集卡', '程序版本号', '信号'].map((title) => ({ title })),
    reportData: plant.machines.slice(0, 12).map((machine, n) => {
      const { acquisitionCode, version } = formOf(store, machine);
      const cells = [acquisitionCode, version, n % 5 ? '强' : '弱'];
      // Cells follow the order of reportCate, whose first title is covered by `name`. The signal
      // is weak where n divides by 5, so of twelve machines n = 0, 5 and 10 show 弱, and the test
      // on i keeps the red to that third cell.
      return { name: machine.name, data: cells.map((value, i) => ({ value, color: i === 2 && !(n % 5) ? '#ff453a' : '' })) };
    }),
  })),
]);
