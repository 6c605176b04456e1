import { type Call, get, Page, post, refuse } from '../area';
import { day, hour, minute, toMinute } from '../store/Clock';
import { State } from '../store/Machine';
import { kept, type Store } from '../store/Store';
import { inLanguage } from '../words';

interface Note {
  time: number;
  message: [title: string, text: string];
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
            message: store.names.messages.alarm(
              machine.name,
              machine.group.name,
              toMinute(from).slice(-5),
              Math.ceil((to - from) / minute),
            ),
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
        .filter(({ endedAt = 0 }) => endedAt > now - day)
        .map(({ no, machine, product, quantity, finished, endedAt = now }) => ({
          time: endedAt,
          message: store.names.messages.taskDone(no, machine.name, product.name, finished, quantity),
        })),
  },
  {
    id: '13',
    name: '品质异常',
    icon: 'drawn/shield-alert/30.png',
    unread: 1,
    notes: ({ plants: { IMM }, names: { messages } }, now) =>
      messages.badFaults.map((fault, n) => {
        const { name, no } = IMM.products[n]!;
        return {
          time: now - (n * 7 + 1) * hour - n * 11 * minute,
          message: messages.bad(name, no, IMM.machines[n * 5 + 2]!.name, fault, n + 2),
        };
      }),
  },
  {
    id: '14',
    name: '工艺咨询',
    icon: 'drawn/message-question/210.png',
    unread: 1,
    notes: ({ names: { messages } }, now) => [
      { time: now - 3 * hour, message: messages.answered, consultation: '7002' },
      { time: now - 2 * day, message: messages.accepted, consultation: '7002' },
    ],
  },
  {
    id: '15',
    name: '模具保养',
    icon: 'drawn/wrench/260.png',
    unread: 0,
    notes: ({ plants: { IMM }, names: { messages, mould } }, now) =>
      IMM.moulds.slice(3, 12).map(({ no, product }, n) => ({
        time: now - (n + 1) * day + n * 13 * minute,
        message: messages.care(no, mould(product.name), (n + 5) * 100_000),
      })),
  },
  {
    id: '16',
    name: '系统通知',
    icon: '',
    unread: 0,
    notes: ({ names: { messages } }, now) => [{ time: now - 6 * day, message: messages.upgrade }],
  },
];

const messages = kept((store) => {
  const now = store.clock.now();
  return kinds.flatMap(({ notes, unread, ...kind }) =>
    notes(store, now)
      .sort((a, b) => b.time - a.time)
      .map(({ message: [title, text], ...note }, n) => ({
        ...note,
        title,
        text,
        kind,
        id: `52${kind.id}000${1000 - n}`,
        isRead: n >= unread,
      })),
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

  get('v2/GET/getPushMsgGroup', (call) =>
    kinds.flatMap(({ id, name, icon }) => {
      const all = messages(call.store).filter(({ kind }) => kind.id === id);
      const [last] = all;
      if (!last) return [];
      return {
        msgTypeId: Number(id),
        msgType: inLanguage(call, name),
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
        msgType: inLanguage(call, kind.name),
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
