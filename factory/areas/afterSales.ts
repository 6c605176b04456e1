import { Answer, type Call, get, open, Page, post, refuse } from '../area';
import { day, minute, toMinute } from '../store/Clock';
import { kept } from '../store/Store';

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
  status: string;
  description: string;
  at: number;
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

const agency = { serviceName: '东莞长安服务站', serviceAgenciesID: 'FW0769' };
const sales = { salesName: '华南销售部', salesOrgID: 'XS44' };
const kindNames: Record<string, string> = { '0': '维修', '1': '调试', '2': '保养', '4': '投诉' };
const ended = '关闭';
const toEvaluate = '已完成-未评价';

/** Whose the machines are, which the firm knows of whoever asks. */
const customers = [
  { id: 'HY0032', name: '宏远精密塑胶有限公司', address: '广东省东莞市长安镇振安东路 88 号' },
  { id: 'NX0107', name: '南溪玩具（苏州）有限公司', address: '江苏省苏州市吴中区越溪街道 6 号' },
] as const;

/** Those that the user is bound to. He works for the first one now. */
export const companies = kept((): Company[] => [
  {
    ...customers[0],
    status: '已认证',
    contacts: [
      {
        id: '901',
        name: '陈志远',
        phone: '13800138000',
        duty: '设备主管',
        email: 'chen.zhiyuan@example.com',
        addresses: [{ country: '中国', province: '广东省', city: '东莞市', district: '长安镇', address: '振安东路 88 号' }],
      },
      {
        id: '902',
        name: '何玉珍',
        phone: '13900139002',
        duty: '车间主任',
        email: 'he.yuzhen@example.com',
        addresses: [{ country: '中国', province: '广东省', city: '东莞市', district: '虎门镇', address: '连升北路 12 号 3 栋' }],
      },
      { id: '903', name: '冯大勇', phone: '13700137003', duty: '维修工', email: '', addresses: [] },
    ],
  },
  { ...customers[1], status: '待认证', contacts: [] },
]);

const stories: [kind: string, status: string, description: string][] = [
  ['0', '未派工', '开模时有异响，锁模压力不稳定'],
  ['0', '受理中', '射胶时螺杆打滑，产品缺料'],
  ['2', '已派工', '年度保养，请检查液压油'],
  ['1', '进行中', '新机到厂，请安排调试'],
  ['0', toEvaluate, '温控第三段不加热'],
  ['1', toEvaluate, '机械手与主机联机调试'],
  ['4', toEvaluate, '上门时间比约定晚了一天'],
  ['0', ended, '安全门行程开关失灵'],
  ['2', ended, '季度保养'],
];

/** The latest first. */
export const serviceOrders = kept((store) =>
  Array.from({ length: 34 }, (_, n): ServiceOrder => {
    const [kind, status, description] = stories[Math.min(n, 7 + (n % 2))]!;
    return {
      id: String(8800 - n),
      no: `GD${202700 - n}`,
      machineNo: `BR-2023-${store.plants.IMM.machines[n]!.id}`,
      kind,
      status,
      description,
      at: store.clock.now() - n * 3 * day - 90 * minute,
      engineer: n ? ['罗建国', '13600136010'] : undefined,
      contact: companies(store)[0]!.contacts[n % 3],
      paths: n % 3 ? [] : ['drawn/person-1/210.png', 'drawn/mould/30.png'],
    };
  }),
);

export const feedbacks = kept(({ clock }): Feedback[] => [
  {
    at: clock.now() - 6 * day,
    text: '希望控制面板的字体再大一些，戴手套时按键容易按错。',
    paths: ['drawn/mould/200.png'],
    reply: '感谢您的建议，新版面板已支持大字体，服务站会在下次保养时为您升级。',
    replyPaths: ['drawn/mould/120.png', 'drawn/mould/140.png'],
  },
  ...Array.from({ length: 12 }, (_, n) => ({
    at: clock.now() - (20 + n * 9) * day,
    text: n % 2 ? '配件到货很快，谢谢。' : '建议把常用易损件放在服务站备货。',
    paths: [],
    reply: n ? '已转相关部门处理。' : undefined,
  })),
]);

/** Under the names that the service uses. */
const written = ({ id, name, address, status, contacts }: Company, user: { name: string; phone: string }) => ({
  accId: id,
  corporateName: name,
  address,
  authentcationStatus: status,
  name: user.name,
  contact: user.phone,
  ...agency,
  ...sales,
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

const companyOf = ({ store }: Call, id: string) => companies(store).find((company) => company.id === id) ?? refuse('企业不存在');
const orderOf = ({ store, params }: Call, id = params.id) =>
  serviceOrders(store).find((order) => order.id === id) ?? refuse('工单不存在');
const pathsOf = (pictures?: { path: string }[]) => (pictures ?? []).map(({ path }) => path);

/** A case that the app has written. */
function add({ store, params, need, json }: Call) {
  need('caseStatus');
  need('caseSource');
  const id = String(8801 + serviceOrders(store).length);
  const paths = pathsOf(json.wdfwqdz);
  const text = need('faultDescription');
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
  return { text, paths };
}

const listOf = (status: string) => (status === ended ? '2' : status === toEvaluate ? '1' : '0');
const files = (path: string) => `/oss/partner/${path}`;
const done = (data: object) => new Answer({ code: '20000', data });

/** The partner firm's service for its machines, and the file service beside it. */
export default [
  get('v1/account/accountInfo', ({ store, user }) => companies(store).map((company) => written(company, user))),
  post('v1/account/contactAuthentication', ({ store, need, params }) => {
    need('machineID');
    need('contactaddress');
    const id = String(companies(store).length + 1);
    companies(store).push({
      id: `RZ${id}`,
      name: params.customerwrite ?? need('customerName'),
      address: params.addresswrite ?? params.addressInfo ?? '',
      status: '待认证',
      contacts: [{ id: `RZ${id}-1`, name: need('contactname'), phone: need('contactphone'), duty: '', email: '', addresses: [] }],
    });
  }),
  post('v1/account/enterpriseInfo', (call) => {
    const all = companies(call.store);
    const company = companyOf(call, call.need('accId'));
    all.splice(all.indexOf(company), 1);
    if (call.need('state') === '1') all.unshift(company);
  }),
  post('v1/account/operationContactInfo', (call) => {
    const { need, params, json } = call;
    const change = {
      phone: params.contactInformation ?? '',
      duty: params.responseibilities ?? '',
      email: params.mailbox ?? '',
      ...(json.contactAddList && { addresses: json.contactAddList }),
    };
    if (need('state') === '0') {
      const { contacts } = companyOf(call, need('accId'));
      contacts.push({ id: String(950 + contacts.length), name: need('contactName'), addresses: [], ...change });
      return;
    }
    const { contacts } = companyOf(call, need('accountId'));
    Object.assign(contacts.find(({ id }) => id === need('cemId')) ?? refuse('联系人不存在'), change);
  }),
  get('v1/device/deviceScanInfo/:code', ({ store, need }) => {
    const code = need('code');
    const machine = store.plants.IMM.machines.find(({ id }) => code === `BR-2023-${id}`) ?? refuse('未找到该设备');
    const owner = customers[machine.group.name === '二车间' ? 1 : 0];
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
      serviceAgenciesID: agency.serviceAgenciesID,
      serviceAgenciesName: agency.serviceName,
      salesOrgName: sales.salesName,
    };
  }),

  get('v1/case/list/', ({ store, need }) => {
    const rows = serviceOrders(store)
      .filter(({ status }) => listOf(status) === need('state'))
      .map(({ id, no, machineNo, kind, status, description, at, engineer }) => ({
        caseID: id,
        IndName: no,
        machineEquipmentCode: machineNo,
        caseType: kind,
        caseTypeValue: kindNames[kind],
        status: listOf(status),
        statusValue: status,
        sourceValue: 'APP 报修',
        createdDate: toMinute(at),
        description,
        mainPersonal: engineer?.[0],
        mainPhone: engineer?.[1],
      }));
    return new Page(rows, need('startCode'), 10);
  }),
  get('v1/case/detail/:id', (call) => {
    const { no, kind, machineNo, contact, description, paths } = orderOf(call);
    const [company] = companies(call.store);
    const { addresses = [] } = contact ?? {};
    return {
      serviceOrderNo: no,
      repairTypeValue: kindNames[kind],
      corporateName: company?.name,
      salesOrganizationValue: sales.salesName,
      machineEquipmentCode: machineNo,
      machineModel: 'BR-200T',
      serviceOrganizationValue: agency.serviceName,
      onSiteContact: contact?.name,
      onSiteContactTelephone: contact?.phone,
      repairAddress: Object.values(addresses[0] ?? {}).join(''),
      faultDescription: description,
      wdfwqdz: paths.map((path) => ({ path })),
    };
  }),
  post('v1/case/caseSubmit', (call) => void add(call)),
  post('v1/case/servicePoReviewInfo', (call) => {
    orderOf(call).status = call.need('isDispatchTwice') === '1' ? '二次派工-不满意' : ended;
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
    feedbacks(store).unshift({ at: store.clock.now(), text: need('hlhjy'), paths: JSON.parse(params.scwdfwq ?? '[]') });
  }),
  post('v1/feedbackInfo/complain', (call) => {
    feedbacks(call.store).unshift({ at: call.store.clock.now(), ...add(call) });
  }),

  open.post('/bk-service/fileForSF/uploadLayUiFile', async ({ files: [file], need, cloud }) => {
    for (const name of ['workSpace', 'personCase', 'serviceOrder']) need(name);
    if (!file) refuse('请选择文件');
    const path = `${need('workSpace')}/${cloud.objects.size}/${file.name}`;
    cloud.objects.set(files(path), { type: file.type, bytes: new Uint8Array(await file.arrayBuffer()) });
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
