/*
 * Builds each plant's messages afresh on every call from stops, tasks, defects, mould care and a
 * few fixed notes, and stores only what users did with them. The notes of each kind are sorted and
 * numbered by allOf, then messages drops what the user deleted and adds whether the rest was read.
 * The handlers list, group or mark the result. Marks are found by user id and message id, so a
 * message has to get the same id on every call.
 */
import { type Call, get, Page, post, refuse } from '../area';
import { defectReasons, mouldName, shotsOf } from '../store/catalogue';
import { day, hour, minute, toMinute } from '../store/Clock';
import { State } from '../store/Machine';
import { maintenances } from '../store/maintenances';
import { type Plant, type PlantType, plantTypes } from '../store/Plant';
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
  /** How many of the latest nobody had read at first. */
  unread: number;
  /** Other plants have no such messages. */
  only?: PlantType;
  /** From the day before the start until now. */
  notes: (plant: Plant, start: number, store: Store) => Note[];
}

/** Of fewer bad pieces at once, nobody is told. */
const manyDefects: Record<PlantType, number> = { IMM: 500, CNC: 15, ASSEMBLY: 15 };

const kinds: Kind[] = [
  {
    id: '11',
    name: '设备告警',
    icon: 'drawn/alarm-light/5.png',
    unread: 3,
    notes: ({ ledger, names }, start) =>
      ledger.stops({ from: start - day }).flatMap(({ machine: { name, group }, state, from, to }) => {
        // A fault that still lasts has no end and is left out, since the message carries the end
        // as its time and the length in minutes. A fault of 90 seconds is given as 2 minutes.
        if (state !== State.fault || !to) return [];
        const minutes = Math.round((to - from) / minute);
        return { time: to, message: names.messages.alarm(name, group.name, toMinute(from).slice(-5), minutes) };
      }),
  },
  {
    id: '12',
    name: '任务提醒',
    icon: 'drawn/clipboard-check/150.png',
    unread: 2,
    // A task that has not ended counts as ended at 0, which lies before the limit, so it makes no
    // message.
    notes: ({ tasks, names }, start) =>
      tasks.flatMap(({ no, machine, product, quantity, finished, endedAt: time = 0 }) =>
        time > start - day ? { time, message: names.messages.taskDone(no, machine.name, product.name, finished, quantity) } : [],
      ),
  },
  {
    id: '13',
    name: '品质异常',
    icon: 'drawn/shield-alert/30.png',
    unread: 1,
    notes: ({ ledger, names }, start) =>
      ledger.in(ledger.defects, { from: start - day }).flatMap(({ task: { product, machine }, reasonId, time, ...defect }) => {
        // A report lowered from 20 to 5 pieces keeps its message where atFirst holds the 20.
        // Otherwise the message would vanish and the later ones of its kind would move down a
        // number.
        const pieces = defect.atFirst ?? defect.pieces; // what has been said stays as it was
        // A report may give none.
        const reason = defectReasons(names, product.type).find(({ id }) => id === reasonId)?.name ?? '-';
        // The limit itself is told: in a CNC plant 15 pieces make a message and 14 do not.
        if (pieces < manyDefects[product.type]) return [];
        return { time, message: names.messages.bad(product.name, product.no, machine.name, reason, pieces) };
      }),
  },
  {
    id: '14',
    name: '工艺咨询',
    icon: 'drawn/message-question/210.png',
    unread: 1,
    only: 'IMM',
    // Times are set back from the start, so both notes are already past when the store opens.
    notes: ({ names: { messages } }, start) => [
      { time: start - 3 * hour, message: messages.answered, consultation: '7002' },
      { time: start - 2 * day, message: messages.accepted, consultation: '7002' },
    ],
  },
  {
    id: '15',
    name: '模具保养',
    icon: 'drawn/wrench/260.png',
    unread: 0,
    only: 'IMM',
    notes: (plant, _, store) =>
      maintenances(store).flatMap(({ target, plan, due, object }) => {
        // The message is dated eight hours after the care falls due and is held back until the
        // clock gets there. The shots in its text are asked for at that time, not for now.
        const time = due + 8 * hour;
        const mould = plant.moulds.find(({ id }) => id === object.id);
        // Before it goes into the store, whoever brings it there knows.
        if (target !== 'mold' || !mould || plan.name !== plant.names.carePlans.mould[0] || time > store.clock.now()) return [];
        return { time, message: plant.names.messages.care(mould.no, mouldName(mould), shotsOf(plant, mould, time)) };
      }),
  },
  {
    id: '16',
    name: '系统通知',
    icon: '',
    unread: 0,
    notes: ({ names: { messages } }, start) => [{ time: start - 6 * day, message: messages.upgrade }],
  },
];

/** Those of one kind of plant; of each kind of message, the latest first. */
const allOf = (store: Store, type: PlantType) =>
  kinds
    .filter(({ only = type }) => only === type)
    .flatMap((kind) => {
      // Oldest first, because both the ids and the first unread ones are counted from that end.
      const notes = kind.notes(store.plants[type], store.openedAt, store).sort((a, b) => a.time - b.time);
      // Of 10 notes up to the opening with 3 unread, this is 7: positions 0 to 6 were read, and 7
      // onwards, with all later notes, were not. With fewer notes than unread it turns negative
      // and none counts as read.
      const readAtFirst = notes.filter(({ time }) => time <= store.openedAt).length - kind.unread;
      return notes
        .map(({ message: [title, text], ...note }, n) => {
          // The id joins the kind, the plant's index and the position: the third note of kind 11
          // in the plant at index 0 is 52110001003. A later note takes the next number and leaves
          // earlier ids alone.
          const id = `52${kind.id}${plantTypes.indexOf(type)}00${1001 + n}`;
          return { ...note, title, text, kind, id, wasRead: n < readAtFirst };
        })
        .toReversed();
    });

/** What each user has done with a message since then, by the ids of both. */
const done = kept(() => new Map<string, 'read' | 'deleted'>());

/** Those of the user. */
function messages({ store, type, user }: Call) {
  return allOf(store, type).flatMap((message) => {
    // A message the user has not touched has no entry and falls back on wasRead.
    const own = done(store).get(`${user.id} ${message.id}`);
    return own === 'deleted' ? [] : { ...message, isRead: own === 'read' || message.wasRead };
  });
}
type Message = ReturnType<typeof messages>[number];

function mark({ store, user }: Call, all: Message[], as: 'read' | 'deleted') {
  // A message has one mark per user, and 'deleted' replaces 'read'. As the lists passed in come
  // from messages, which omits deleted ones, a deleted message is never set back to read.
  for (const { id } of all) done(store).set(`${user.id} ${id}`, as);
}

/** What the ids in a field name, be they of messages or of kinds. */
function named(call: Call, field: string, idOf: (message: Message) => string) {
  // The field may hold several ids separated by commas. Unknown ones are ignored as long as one
  // matches; if none does, the call is refused, as for a kind whose messages are all deleted.
  const ids = call.need(field).split(',');
  const found = messages(call).filter((message) => ids.includes(idOf(message)));
  return found.length ? found : refuse('消息不存在');
}
const byId = (call: Call, field: string) => named(call, field, ({ id }) => id);
const byKind = (call: Call, field: string) => named(call, field, ({ kind }) => kind.id);

export default [
  get('v2/GET/getQtyUnreadMsg', (call) => ({ unReadQty: messages(call).filter(({ isRead }) => !isRead).length })),

  get('v2/GET/getPushMsgGroup', (call) => {
    const own = messages(call);
    return kinds.flatMap(({ id, name, icon }) => {
      // Within a kind the latest message stands first, so the first entry is the one to preview. A
      // kind with nothing left is omitted.
      const all = own.filter(({ kind }) => kind.id === id);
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
    });
  }),
  get('v3/GET/getPushMsgUnderGroup', (call) => {
    const id = call.need('msgTypeId');
    // Unlike the marking calls, a kind without messages gives an empty page here and no refusal.
    const rows = messages(call)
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
    // The lookup refuses an unknown id, so there is a message to show; opening it also marks it as
    // read.
    const [message] = byId(call, 'msgId');
    mark(call, [message!], 'read');
    return { msgId: message!.id, msgTitle: message!.title, msgContent: message!.text, msgTime: toMinute(message!.time) };
  }),

  post('v2/POST/setMsgToReadOfType', (call) => mark(call, byKind(call, 'msgTypeId'), 'read')),
  post('v2/POST/setAMessageToRead', (call) => mark(call, byId(call, 'msgId'), 'read')),
  post('v2/POST/deleteMsgWithCategary', (call) => mark(call, byKind(call, 'msgTypeIds'), 'deleted')),
  post('v2/POST/deleteMessage', (call) => mark(call, byId(call, 'msgIds'), 'deleted')),
];
