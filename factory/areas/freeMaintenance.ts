/*
 * Serves the cases of maintenance that the plant puts to the partner firm. A scanned machine
 * number gives the account details of the form, uploaded files are answered with their paths, and
 * the submitted form becomes a case in the list kept for the store. The list and the details read
 * that same list, so a new case shows up at once.
 */
import { type Call, get, post, refuse } from '../area';
import { day, toMinute } from '../store/Clock';
import { kept } from '../store/Store';
import { inLanguage } from '../words';

/** What the plant has asked the partner firm to maintain. */
interface FreeCase {
  id: string;
  machineNo: string;
  /** The firm's code: "1" accepted, "2" done, "3" waits. */
  status: string;
  createdAt: number;
  /**
   * The form as it was sent, by the names of its fields; the details read single fields from it,
   * and a field not sent is undefined there.
   */
  written: Record<string, string | undefined>;
}
const statusNames: Record<string, string> = { '1': '已受理', '2': '已完成', '3': '待受理' };

const cases = kept(({ plants, openedAt, names: { service } }) => {
  // The inner default lets an empty list leave both fields undefined instead of throwing.
  const [[customerName, repairAddress] = []] = service.companies;
  const [[contacts] = []] = service.contacts;
  const { machines } = plants.IMM;
  // One seeded case for each status, nine days apart and the latest first: n = 0 gives case 500,
  // waiting since 9 days, and n = 3 gives case 503, done, from 36 days ago. It takes the first
  // four machines, so the plant must have that many.
  return ['3', '1', '2', '2'].map((status, n): FreeCase => ({
    id: `${500 + n}`,
    machineNo: `BR-2023-${machines[n]!.id}`,
    status,
    createdAt: openedAt - (n + 1) * 9 * day,
    written: {
      customerName,
      repairAddress,
      contacts,
      phone: '13800138000',
      faultDescription: service.problems[n % 2 ? 0 : 8],
    },
  }));
});
const caseOf = ({ store, need }: Call) => cases(store).find(({ id }) => id === need('caseID')) ?? refuse('工单不存在');

/**
 * In the list, a `state` of "1" asks for the done cases; another value gets those waiting or
 * accepted.
 */
export default [
  get('v1/GET/getFreeMaintenanceList', (call) =>
    cases(call.store)
      .filter(({ status }) => (status === '2') === (call.need('state') === '1'))
      .map(({ id, machineNo, status, createdAt, written }) => ({
        caseID: id,
        machineEquipmentCode: machineNo,
        indName: `GD${id}`,
        status,
        statusValue: inLanguage(call, statusNames[status]),
        createdDate: toMinute(createdAt),
        description: written.faultDescription,
      })),
  ),
  get('v1/GET/getFreeMaintenanceDetails', (call) => {
    const { id, machineNo, written } = caseOf(call);
    return {
      serviceOrderNo: `GD${id}`,
      machineEquipmentCode: machineNo,
      corporateName: written.customerName,
      repairAddress: written.repairAddress,
      otherContacts: written.contacts,
      otherTel: written.phone,
      faultDescription: written.faultDescription,
      wdfwqdz: written.file,
    };
  }),
  get('v1/GET/getDeviceScanInfo', ({ store, need }) => {
    const number = need('machineNumber');
    const { companies, place } = store.names.service;
    if (!number.startsWith('BR-')) refuse('未找到该设备');
    // The `M` put before the number here is taken off again when the case is submitted.
    return {
      accountName: companies[0]![0],
      accountAlias: 'HY0032',
      accountAddress: place[0],
      registrationAddressName: place[1],
      machineID: `M${number}`,
    };
  }),
  post('v1/POST/uploadFile', ({ need, origin }) => ({
    path: need('file')
      .split(',')
      .map((key) => `${origin}/oss/${key}`)
      .join(),
  })),
  post('v1/POST/caseSubmit', ({ store, need, params }) => {
    // The id is worked out before the case goes in: with the four seeded ones the first new case
    // is 604. `faultDescription` stands after the spread, so it must come through `need`.
    cases(store).unshift({
      id: `${600 + cases(store).length}`,
      machineNo: need('machineId').replace(/^M/, ''),
      status: '3',
      createdAt: store.clock.now(),
      written: { ...params, faultDescription: need('faultDescription') },
    });
  }),
];
