/*
 * Answers the partner firm's after-sales requests from three lists kept for the store: companies,
 * serviceOrders and feedbacks. Handlers push, unshift and splice these lists in place, so a later
 * request sees a change only because it gets the same array. Position carries meaning: the first
 * company is the one the user works for, and new orders and feedback go to the front. A case
 * written through add becomes an order, and a complaint becomes feedback as well. An upload
 * answers with a bare path, which the preview request later turns into a full address.
 */
import { Answer, type Call, get, open, Page, post, refuse } from '../area';
import { day, minute, toMinute } from '../store/Clock';
import { nextAfter } from '../store/numbers';
import { kept, type Store } from '../store/Store';
import { inLanguage } from '../words';

export interface ServiceContact {
  id: string;
  name: string;
  phone: string;
  duty: string;
  email: string;
  addresses: object[];
}
/** A customer of the partner firm. */
export interface Company {
  id: string;
  name: string;
  address: string;
  status: string;
  contacts: ServiceContact[];
}
interface ServiceOrder {
  id: string;
  no: string;
  machineNo: string;
  /** "0" repair, "1" commissioning, "2" maintenance, "4" complaint. */
  kind: string;
  /**
   * Holds the text that is shown; listOf derives from it which of the three lists the order is in,
   * so a new status lands in list "0" unless listOf is changed too.
   */
  status: string;
  description: string;
  at: number;
  /**
   * Missing as long as nobody has been sent; the list then leaves out both name and phone.
   */
  engineer?: [name: string, phone: string];
  contact?: ServiceContact;
  paths: string[];
}
interface Feedback {
  at: number;
  text: string;
  paths: string[];
  reply?: string;
  replyPaths?: string[];
}

const agencyOf = ({ names: { service } }: Store) => ({
  serviceName: service.agency,
  serviceAgenciesID: 'FW0769',
  salesName: service.sales,
  salesOrgID: 'XS44',
});
const kindNames: Record<string, string> = { '0': '维修', '1': '调试', '2': '保养', '4': '投诉' };
const ended = '关闭';
const toEvaluate = '已完成-未评价';

/** Whose the machines are, which the firm knows of whoever asks. */
const customersOf = ({ names }: Store) =>
  names.service.companies.map(([name, address], n) => ({ id: ['HY0032', 'NX0107'][n]!, name, address }));

/** Those that the user is bound to. He works for the first one now. */
export const companies = kept((store): Company[] => {
  const [first, second] = customersOf(store);
  const reached = [
    ['13800138000', 'chen.zhiyuan@example.com'],
    ['13900139002', 'he.yuzhen@example.com'],
    ['13700137003', ''],
  ] as const;
  // Contacts are matched by position with the phone and e-mail pairs above, so a fourth contact in
  // the names would need a fourth pair.
  const contacts = store.names.service.contacts.map(([name, duty, address], n) => {
    const [phone, email] = reached[n]!;
    // Ids run 901, 902, 903 in the order of the names. An empty address gives an empty list, not a
    // list with an empty entry.
    return { id: String(901 + n), name, phone, duty, email, addresses: address ? [address] : [] };
  });
  return [
    { ...first!, status: '已认证', contacts },
    { ...second!, status: '待认证', contacts: [] },
  ];
});

/**
 * Each entry's position also picks the problem text of the same index, so both lists must keep the
 * same order. The last two entries are the closed ones, which the older orders repeat.
 */
const stories: [kind: string, status: string][] = [
  ['0', '未派工'],
  ['0', '受理中'],
  ['2', '已派工'],
  ['1', '进行中'],
  ['0', toEvaluate],
  ['1', toEvaluate],
  ['4', toEvaluate],
  ['0', ended],
  ['2', ended],
];

/** The latest first. */
export const serviceOrders = kept((store) =>
  Array.from({ length: 34 }, (_, n): ServiceOrder => {
    const { problems, engineer } = store.names.service;
    // Orders 0 to 6 each take their own story, and all older ones take one of the two closed
    // stories. For n = 5 this is min(5, 8) = 5; for n = 12 it is min(12, 7) = 7; for n = 13 it is
    // min(13, 8) = 8.
    const story = Math.min(n, 7 + (n % 2));
    const [kind, status] = stories[story]!;
    return {
      id: String(8800 - n),
      no: `GD${202700 - n}`,
      machineNo: `BR-2023-${store.plants.IMM.machines[n]!.id}`,
      kind,
      status,
      description: problems[story]!,
      at: store.openedAt - n * 3 * day - 90 * minute,
      engineer: n > 1 ? [engineer, '13600136010'] : undefined,
      contact: companies(store)[0]!.contacts[n % 3],
      paths: n % 3 ? [] : ['drawn/person-1/210.png', 'drawn/mould/30.png'],
    };
  }),
);

export const feedbacks = kept(({ openedAt, names }): Feedback[] => {
  // The first entry is the one shown with pictures and a reply; at least two more must follow it,
  // because the older feedback takes turns between them.
  const [first, ...others] = names.service.feedback;
  return [
    {
      at: openedAt - 6 * day,
      text: first![0],
      paths: ['drawn/mould/200.png'],
      reply: first![1],
      replyPaths: ['drawn/mould/120.png', 'drawn/mould/140.png'],
    },
    ...Array.from({ length: 12 }, (_, n) => {
      const [text, reply] = others[n % 2]!;
      // Ages grow from 20 days by 9 at a time, which keeps the list in order, latest first. Only n
      // = 0, the newest of these, has no reply yet.
      return { at: openedAt - (20 + n * 9) * day, text, paths: [], reply: n ? reply : undefined };
    }),
  ];
});

/** Under the names that the service uses. */
const written = (store: Store, { id, name, address, status, contacts }: Company, user: { name: string; phone: string }) => ({
  accId: id,
  corporateName: name,
  address,
  authentcationStatus: status,
  name: user.name,
  contact: user.phone,
  ...agencyOf(store),
  conList: contacts.map((contact) => ({
    accContId: contact.id,
    name: contact.name,
    contact: contact.phone,
    duty: contact.duty,
    email: contact.email,
    authentcationStatus: '1',
    mailingaddress: JSON.stringify(contact.addresses),
    detailedAddress: '',
  })),
});

/**
 * Ends the request with a refusal if the id is unknown, so callers can use the result without a
 * check.
 */
const companyOf = ({ store }: Call, id: string) => companies(store).find((company) => company.id === id) ?? refuse('企业不存在');
const orderOf = ({ store, params }: Call) => serviceOrders(store).find(({ id }) => id === params.id) ?? refuse('工单不存在');
const pathsOf = (pictures?: { path: string }[]) => (pictures ?? []).map(({ path }) => path);

/** A case that the app has written. */
function add({ store, params, need, json }: Call) {
  // Both fields must be present for the case to be accepted, but their values are not stored.
  need('caseStatus');
  need('caseSource');
  // The first orders have ids up to 8800 and the list only grows, so this counts on without
  // repeats: with 34 orders the next id is 8835.
  const id = String(8801 + serviceOrders(store).length);
  const paths = pathsOf(json.wdfwqdz);
  const text = need('faultDescription');
  // The fields are read while the new order is being put together, so a missing caseType refuses
  // the request before the list changes. The machine number loses the leading M that the scan
  // request puts before it: "MBR-2023-7" becomes "BR-2023-7", the form the other orders use. A
  // contact id that no company has leaves the order without a contact.
  serviceOrders(store).unshift({
    id,
    no: `GD${id}`,
    machineNo: (params.machineID ?? '').replace(/^M/, ''),
    kind: need('caseType'),
    status: '未派工',
    description: text,
    at: store.clock.now(),
    contact: companies(store)
      .flatMap(({ contacts }) => contacts)
      .find((contact) => contact.id === params.contactID),
    paths,
  });
  // Handed back for the complaint request, which stores the same text and pictures as feedback.
  return { text, paths };
}

/**
 * Closed orders are in list "2", those waiting for a review in "1", and every other status in "0".
 * An order sent out a second time after a bad review therefore returns to "0".
 */
const listOf = (status: string) => (status === ended ? '2' : status === toEvaluate ? '1' : '0');
/**
 * Gives the key of an uploaded file in the cloud and also its path on the server. Upload and
 * preview must both go through it, or a preview would point to nothing.
 */
const files = (path: string) => `/oss/partner/${path}`;
const done = (data: object) => new Answer({ code: '20000', data });

/** The partner firm's service for its machines, and the file service beside it. */
export default [
  get('v1/account/accountInfo', ({ store, user }) => companies(store).map((company) => written(store, company, user))),
  post('v1/account/contactAuthentication', ({ store, need, params }) => {
    // These two must be sent but are not kept.
    need('machineID');
    need('contactaddress');
    const all = companies(store);
    const id = nextAfter('RZ', all, 'id');
    // A new company goes to the end, so the one the user works for stays first. A name or address
    // written by hand wins over a chosen one, and customerName is required only if customerwrite
    // is absent.
    all.push({
      id,
      name: params.customerwrite ?? need('customerName'),
      address: params.addresswrite ?? params.addressInfo ?? '',
      status: '待认证',
      contacts: [{ id: `${id}-1`, name: need('contactname'), phone: need('contactphone'), duty: '', email: '', addresses: [] }],
    });
  }),
  post('v1/account/enterpriseInfo', (call) => {
    const all = companies(call.store);
    const company = companyOf(call, call.need('accId'));
    // The company is taken out in either case. State "1" then puts it in front, which makes it the
    // current one without listing it twice; with another state the user is simply no longer bound
    // to it.
    all.splice(all.indexOf(company), 1);
    if (call.need('state') === '1') all.unshift(company);
  }),
  post('v1/account/operationContactInfo', (call) => {
    const { need, params, json } = call;
    // Texts that are not sent become empty, also when an existing contact is changed. Addresses
    // are left alone unless the request brings a list.
    const change = {
      phone: params.contactInformation ?? '',
      duty: params.responseibilities ?? '',
      email: params.mailbox ?? '',
      ...(json.contactAddList && { addresses: json.contactAddList }),
    };
    // State "0" adds a contact and any other state changes one. The two forms name the company
    // differently, accId here and accountId below.
    if (need('state') === '0') {
      const { contacts } = companyOf(call, need('accId'));
      // The empty address list stands before the change so that addresses from the request replace
      // it. The id follows the number of contacts: with three present it is 953.
      contacts.push({ id: String(950 + contacts.length), name: need('contactName'), addresses: [], ...change });
      return;
    }
    const { contacts } = companyOf(call, need('accountId'));
    // The name is not part of the change, so an edit keeps it.
    Object.assign(contacts.find(({ id }) => id === need('cemId')) ?? refuse('联系人不存在'), change);
  }),
  get('v1/device/deviceScanInfo/:code', ({ store, need }) => {
    const code = need('code');
    // The code must have the form that the orders use as machine number, such as "BR-2023-"
    // followed by the machine's id.
    const machine = store.plants.IMM.machines.find(({ id }) => code === `BR-2023-${id}`) ?? refuse('未找到该设备');
    // Machines of the second group belong to the second customer, all others to the first. This
    // reads customersOf and not companies, so the owner stays the same when the user switches or
    // drops a company.
    const owner = customersOf(store)[machine.group === store.plants.IMM.groups[1] ? 1 : 0]!;
    const { serviceAgenciesID, serviceName, salesName } = agencyOf(store);
    return {
      machineID: `M${code}`,
      machineNumber: code,
      machineModel: `BR-${machine.model}`,
      dateOfProduction: '2023-06-18',
      ccbmid: `CC${machine.id}`,
      WORKCODE: `WC${machine.id}`,
      fenchang: '一分厂',
      XIPD: '中小型机',
      accountid: owner.id,
      account: owner.name,
      accountName: owner.name,
      address: owner.address,
      CustomerService: 'KF08',
      serviceAgenciesID,
      serviceAgenciesName: serviceName,
      salesOrgName: salesName,
    };
  }),

  get('v1/case/list/', (call) => {
    const { store, need } = call;
    const rows = serviceOrders(store)
      .filter(({ status }) => listOf(status) === need('state'))
      .map(({ id, no, machineNo, kind, status, description, at, engineer }) => ({
        caseID: id,
        IndName: no,
        machineEquipmentCode: machineNo,
        caseType: kind,
        caseTypeValue: inLanguage(call, kindNames[kind]),
        status: listOf(status),
        statusValue: inLanguage(call, status),
        sourceValue: inLanguage(call, 'APP 报修'),
        createdDate: toMinute(at),
        description,
        mainPersonal: engineer?.[0],
        mainPhone: engineer?.[1],
      }));
    return new Page(rows, need('startCode'), 10);
  }),
  get('v1/case/detail/:id', (call) => {
    const { no, kind, machineNo, contact, description, paths } = orderOf(call);
    const { store } = call;
    // Can be undefined once the user has dropped every company, hence the optional access below.
    const [company] = companies(store);
    const { serviceName, salesName } = agencyOf(store);
    const { addresses = [] } = contact ?? {};
    return {
      serviceOrderNo: no,
      repairTypeValue: inLanguage(call, kindNames[kind]),
      corporateName: company?.name,
      salesOrganizationValue: salesName,
      machineEquipmentCode: machineNo,
      machineModel: 'BR-200T',
      serviceOrganizationValue: serviceName,
      onSiteContact: contact?.name,
      onSiteContactTelephone: contact?.phone,
      repairAddress: store.names.address(Object.values(addresses[0] ?? {})),
      faultDescription: description,
      wdfwqdz: paths.map((path) => ({ path })),
    };
  }),
  post('v1/case/caseSubmit', (call) => void add(call)),
  post('v1/case/servicePoReviewInfo', (call) => {
    const order = orderOf(call);
    // An order can be reviewed once: either outcome below replaces the status that this check asks
    // for.
    if (order.status !== toEvaluate) refuse('工单已评价');
    order.status = call.need('isDispatchTwice') === '1' ? '二次派工-不满意' : ended;
  }),

  get('v1/feedbackInfo/historicalFeedbackInfo/:page/:size', ({ store, need }) => {
    const rows = feedbacks(store).map(({ at, text, paths, reply, replyPaths }) => ({
      FEEDBACKDATE: toMinute(at).slice(0, 10),
      HLHJY: text,
      SCWDFWQ: paths,
      HF: reply,
      HFSCWDFWQ: replyPaths,
    }));
    return new Page(rows, need('page'), Number(need('size')));
  }),
  post('v1/feedbackInfo/submit', ({ store, need, params }) => {
    need('source');
    // The pictures arrive as JSON text here, unlike those of a case, and none sent means an empty
    // list.
    feedbacks(store).unshift({ at: store.clock.now(), text: need('hlhjy'), paths: JSON.parse(params.scwdfwq ?? '[]') });
  }),
  post('v1/feedbackInfo/complain', (call) => {
    // add runs before the feedback is inserted, so a complaint that it refuses leaves neither an
    // order nor feedback behind.
    feedbacks(call.store).unshift({ at: call.store.clock.now(), ...add(call) });
  }),

  open.post('/bk-service/fileForSF/uploadLayUiFile', async ({ files: [file], need, cloud }) => {
    // All three fields are required, though only workSpace goes into the path.
    for (const name of ['workSpace', 'personCase', 'serviceOrder']) need(name);
    if (!file) refuse('请选择文件');
    // The number of stored objects is part of the path, so files of the same name uploaded one
    // after another do not overwrite each other.
    const path = `${need('workSpace')}/${cloud.objects.size}/${file.name}`;
    cloud.objects.set(files(path), { type: file.type, bytes: new Uint8Array(await file.arrayBuffer()) });
    // Answers without the "/oss/partner/" prefix, because the preview request adds it to each path
    // it gets.
    return done({ resultForSF: { path } });
  }),
  open.post('/bk-service/fileForSF/preViewForSF', ({ need, origin }) =>
    done({
      preViewList: need('path')
        .split(';')
        .map((path) => origin + files(path)),
    }),
  ),
];
