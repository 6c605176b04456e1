import { type Call, get, Page, post, refuse } from '../area';
import { day, hour, minute, toMinute } from '../store/Clock';
import { State } from '../store/Machine';
import { kept, type Store } from '../store/Store';

interface Note {
  time: number;
  title: string;
  text: string;
  /** The consultation that a tap opens, in place of the message. */
  consultation?: string;
}

interface Kind {
  id: string;
  name: string;
  icon: string;
  /** How many of the latest nobody has read. */
  unread: number;
  notes: (store: Store, now: number) => Note[];
}

const machinesOf = ({ plants }: Store) => [...plants.IMM.machines, ...plants.CNC.machines];

const kinds: Kind[] = [
  {
    id: '11',
    name: '设备告警',
    icon: 'drawn/alarm-light/5.png',
    unread: 3,
    notes: (store, now) =>
      machinesOf(store).flatMap((machine) =>
        machine
          .stretches(now - day, now)
          .filter(({ state, from, to }) => state === State.fault && to < now && from > now - day)
          .map(({ from, to }) => ({
            time: to,
            title: `${machine.name} 故障停机`,
            text: `${machine.group.name} ${machine.name} 于 ${toMinute(from).slice(-5)} 报警停机，${Math.ceil((to - from) / minute)} 分钟后恢复生产，请填写停机原因。`,
          })),
      ),
  },
  {
    id: '12',
    name: '任务提醒',
    icon: 'drawn/clipboard-check/150.png',
    unread: 2,
    notes: (store, now) =>
      machinesOf(store)
        .flatMap(({ tasks }) => tasks)
        .filter(({ endedAt }) => endedAt < now && endedAt > now - day)
        .map(({ no, machine, product, quantity, finished, endedAt }) => ({
          time: endedAt,
          title: `任务 ${no} 已完成`,
          text: `${machine.name} 生产的${product.name}已完成 ${finished} 件（计划 ${quantity} 件），请安排下一个任务并做好换模准备。`,
        })),
  },
  {
    id: '13',
    name: '品质异常',
    icon: 'drawn/shield-alert/30.png',
    unread: 1,
    notes: ({ plants: { IMM } }, now) =>
      ['表面缩水', '浇口飞边', '尺寸超差', '熔接痕明显'].map((fault, n) => ({
        time: now - (n * 7 + 1) * hour - n * 11 * minute,
        title: `${IMM.products[n]!.name}巡检不合格`,
        text: `${IMM.machines[n * 5 + 2]!.name} 生产的${IMM.products[n]!.name}（${IMM.products[n]!.no}）巡检发现${fault}，抽检 20 件，不合格 ${n + 2} 件。请隔离该批产品，并于 2 小时内提交处理意见。`,
      })),
  },
  {
    id: '14',
    name: '工艺咨询',
    icon: 'drawn/message-question/210.png',
    unread: 1,
    notes: (_, now) => [
      {
        time: now - 3 * hour,
        title: '咨询已回复',
        text: '您提交的“PA66+GF30 产品表面浮纤”已有工程师回复，点击查看解决方案。',
        consultation: '7002',
      },
      {
        time: now - 2 * day,
        title: '咨询已受理',
        text: '您提交的“PA66+GF30 产品表面浮纤”已受理，工程师将在一个工作日内回复。',
        consultation: '7002',
      },
    ],
  },
  {
    id: '15',
    name: '模具保养',
    icon: 'drawn/wrench/260.png',
    unread: 0,
    notes: ({ plants: { IMM } }, now) =>
      IMM.moulds.slice(3, 12).map(({ no, product }, n) => ({
        time: now - (n + 1) * day + n * 13 * minute,
        title: `模具 ${no} 需要保养`,
        text: `${product.name}模具 ${no} 累计 ${(n + 5) * 10} 万模次，已到二级保养周期。`,
      })),
  },
  {
    id: '16',
    name: '系统通知',
    icon: '',
    unread: 0,
    notes: (_, now) => [
      {
        time: now - 6 * day,
        title: '系统升级通知',
        text: '系统将于本周日 02:00–04:00 升级。\n\n升级期间：\n1. 设备数据照常采集，升级后自动补传；\n2. 报工、送检等操作暂停，请提前完成。\n\n给您带来不便，敬请谅解。',
      },
    ],
  },
];

const messages = kept((store) => {
  const now = store.clock.now();
  return kinds.flatMap(({ notes, unread, ...kind }) =>
    notes(store, now)
      .sort((a, b) => b.time - a.time)
      .map((note, n) => ({ ...note, kind, id: `52${kind.id}000${1000 - n}`, isRead: n >= unread })),
  );
});

/** What the ids in a field name, be they of messages or of kinds. */
function named(call: Call, field: string, idOf: (message: ReturnType<typeof messages>[number]) => string) {
  const ids = call.need(field).split(',');
  const found = messages(call.store).filter((message) => ids.includes(idOf(message)));
  return found.length ? found : refuse('消息不存在');
}
const byId = (call: Call, field: string) => named(call, field, ({ id }) => id);
const byKind = (call: Call, field: string) => named(call, field, ({ kind }) => kind.id);

function remove({ store }: Call, gone: ReturnType<typeof messages>) {
  const all = messages(store);
  all.splice(0, all.length, ...all.filter((message) => !gone.includes(message)));
}

export default [
  get('v2/GET/getQtyUnreadMsg', ({ store }) => ({ unReadQty: messages(store).filter(({ isRead }) => !isRead).length })),

  get('v2/GET/getPushMsgGroup', ({ store }) =>
    kinds.flatMap(({ id, name, icon }) => {
      const all = messages(store).filter(({ kind }) => kind.id === id);
      const [last] = all;
      if (!last) return [];
      return {
        msgTypeId: Number(id),
        msgType: name,
        msgTypeIcon: icon,
        lastMsgId: last.id,
        lastMsgTitle: last.title,
        lastMsgContent: last.text,
        lastMsgTime: toMinute(last.time),
        hasNoRead: all.some(({ isRead }) => !isRead) ? 1 : 0,
      };
    }),
  ),
  get('v3/GET/getPushMsgUnderGroup', (call) => {
    const id = call.need('msgTypeId');
    const rows = messages(call.store)
      .filter(({ kind }) => kind.id === id)
      .map(({ id, kind, title, text, time, isRead, consultation }) => ({
        msgId: id,
        msgTypeId: Number(kind.id),
        msgType: kind.name,
        msgTypeIcon: kind.icon,
        msgTitle: title,
        msgContent: text,
        msgTime: toMinute(time),
        hasRead: isRead ? 1 : 0,
        goType: consultation ? 2 : 0,
        relativeId: consultation,
      }));
    return new Page(rows, call.need('pageIndex'));
  }),
  get('v2/GET/getPushMsgDetail', (call) => {
    const [message] = byId(call, 'msgId');
    message!.isRead = true;
    return { msgId: message!.id, msgTitle: message!.title, msgContent: message!.text, msgTime: toMinute(message!.time) };
  }),

  post('v2/POST/setMsgToReadOfType', (call) => byKind(call, 'msgTypeId').forEach((message) => (message.isRead = true))),
  post('v2/POST/setAMessageToRead', (call) => byId(call, 'msgId').forEach((message) => (message.isRead = true))),
  post('v2/POST/deleteMsgWithCategary', (call) => remove(call, byKind(call, 'msgTypeIds'))),
  post('v2/POST/deleteMessage', (call) => remove(call, byId(call, 'msgIds'))),
];
