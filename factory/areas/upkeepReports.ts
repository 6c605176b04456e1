/*
 * Draws up the reports on quality, repairs, inspections and maintenance for a period. A handler
 * works out the period from the request, picks the records that fall in it, then groups or ranks
 * them by name and shapes the result for the app. The functions that pick records and the
 * maintenance rate are exported, so that other code can count by the same rules. Nothing is stored
 * between calls: the figures are worked out afresh from the store and the ledger.
 */
import type { Target } from '../../src/entity/Target';
import { type Call, get, Page } from '../area';
import { hour, toMinute } from '../store/Clock';
import { deliveries } from '../store/deliveries';
import { inspections } from '../store/inspections';
import { type Maintenance, maintenances } from '../store/maintenances';
import { entryNames, repairs, type RepairOrder } from '../store/repairs';
import { ownDays, rank, tableOf, type Time, withToday } from '../store/reportTables';
import { sum } from '../store/sum';
import { inUsersLanguage, namesIn } from '../words';
import { reasonOf } from './defects';

/**
 * Rounded to one decimal: 100 minutes are 1.67 hours and give 1.7. Without a start the result is
 * 0. A start needs an end with it, or the result would be negative, so timesOf puts in the current
 * time.
 */
const hours = (from: number | undefined, to: number | undefined) =>
  Math.round((((to ?? 0) - (from ?? to ?? 0)) / hour) * 10) / 10;
/**
 * A whole of 0 is divided as 1, so nothing out of nothing gives 0.0% and not NaN. 3 of 8 gives
 * 37.5%.
 */
const percent = (part: number, whole: number) => `${((part / (whole || 1)) * 100).toFixed(1)}%`;

/** The days of a tag, today included, or those that were sent. */
const periodFor = ({ store, params }: Call, tag: string, lengths = [1, 7, 30]) =>
  ownDays(params.startTime, params.endTime) ?? withToday(store.clock, lengths[Number(tag)] ?? 30);
/**
 * The end is excluded, so a moment where two periods meet counts only in the later one.
 */
const within = (time: number, { from, to }: Time) => time >= from && time < to;

/** What the rows of a repair report stand for: machines or moulds, problems, places. */
const subjectOf = ({ store: { names } }: Call, order: RepairOrder, reportType: string) => {
  // The id and name have to be of the same kind, as reports group by the name and the list filters
  // by the id. Any type but '2' and '3' means the machine or mould itself.
  const { questionTypeId, fixObjId } = order.written;
  if (reportType === '2') return { id: questionTypeId, name: entryNames(names, order.target, '1', questionTypeId) };
  if (reportType === '3') return { id: fixObjId, name: entryNames(names, order.target, '0', fixObjId) };
  return order.object;
};

/**
 * An order belongs to the period in which it was applied for, even if it was repaired later.
 * Machines must be of the type of the call, while moulds are not divided by type.
 */
export const repairsIn = (call: Call, target: Target, time: Time) =>
  repairs(call.store).orders.filter(
    (order) =>
      order.target === target &&
      !order.isCancelled &&
      order.state !== 'returned' &&
      (target === 'mold' || order.object.type === call.type) &&
      within(order.appliedAt, time),
  );

/** How long it has been in work, and had to wait before; what was written down afterwards has not. */
const timesOf = ({ process, appliedAt, startedAt, endedAt }: RepairOrder, now: number) => ({
  fixTime: hours(startedAt, endedAt ?? (startedAt && now)),
  waitTime: process === '0' ? 0 : hours(appliedAt, startedAt ?? now),
});

const repairReport = (target: Target) => (call: Call) => {
  // selectTime is a position in the lengths of periodFor: '0' is 1 day, '1' is 7 and anything
  // unknown 30. Dates sent with the request take precedence.
  const orders = repairsIn(call, target, periodFor(call, call.need('selectTime')));
  const now = call.store.clock.now();
  // Rows are formed by name, so subjects that share a name fall into one row.
  const rows = [...new Set(orders.map((order) => subjectOf(call, order, call.need('reportType')).name))].map((name) => {
    const own = orders.filter((order) => subjectOf(call, order, call.need('reportType')).name === name);
    // Open orders are measured up to now: applied for at 8:00, begun at 10:00 and still open at
    // 13:00 gives 2 hours of waiting and 3 of repair.
    const times = own.map((order) => timesOf(order, now));
    const fixTime = sum(times.map((one) => one.fixTime));
    const waitTime = sum(times.map((one) => one.waitTime));
    return {
      name,
      fixNum: own.length,
      fixTime: fixTime.toFixed(1),
      waitTime: waitTime.toFixed(1),
      totalTime: fixTime + waitTime,
    };
  });
  // Type '1' is ordered by hours, the others by the number of repairs. Sort '1' puts the largest
  // first.
  const key = call.need('reportType') === '1' ? 'totalTime' : 'fixNum';
  const way = call.need('sort') === '1' ? -1 : 1;
  // Adds up the rounded figures of the rows, so the total agrees with what is shown.
  const totals = [orders.length, sum(rows.map(({ fixTime }) => Number(fixTime))).toFixed(1)];
  // The 0 in both maxima covers an empty report, where Math.max would give -Infinity. totalTime
  // stays a number until the rows are sorted and becomes text only at the end.
  return {
    maxTime: Math.max(0, ...rows.map(({ totalTime }) => totalTime)).toFixed(1),
    maxNum: Math.max(0, ...rows.map(({ fixNum }) => fixNum)),
    ...(target === 'device'
      ? { repairCount: totals[0], repairTotalTime: totals[1] }
      : { totalNum: totals[0], totalTime: totals[1] }),
    result: rows.sort((a, b) => way * (a[key] - b[key])).map((row) => ({ ...row, totalTime: row.totalTime.toFixed(1) })),
  };
};

const repairList = (target: Target) => (call: Call) => {
  const { params, need, store } = call;
  need('fixType');
  // Tag '2' means 30 days if no dates are sent.
  const period = periodFor(call, '2');
  // fixId is an id of whatever reportType groups by, so the type is asked for only when there is a
  // fixId to compare.
  const orders = repairsIn(call, target, period).filter(
    (order) => !params.fixId || subjectOf(call, order, need('reportType')).id === params.fixId,
  );
  // The seven titles go with name and the six values in this order: name fills the first column. A
  // new column has to be added in both places.
  return tableOf(
    ['维修单号', target === 'device' ? '设备名称' : '模具名称', '故障部位', '问题类型', '申请时间', '维修时长', '等待时长'].map(
      (title) => ({ title }),
    ),
    orders.map((order) => {
      const { fixTime, waitTime } = timesOf(order, store.clock.now());
      return {
        name: order.no,
        rId: order.object.id,
        values: [
          order.object.name,
          entryNames(store.names, target, '0', order.written.fixObjId),
          entryNames(store.names, target, '1', order.written.questionTypeId),
          toMinute(order.appliedAt),
          `${fixTime}h`,
          `${waitTime}h`,
        ],
      };
    }),
  );
};

/**
 * Goes by the due date, done or not, so that upkeepRate can compare what was done with all that
 * was due.
 */
export const upkeepIn = (call: Call, target: Target, time: Time) =>
  maintenances(call.store).filter(
    (one) => one.target === target && (target === 'mold' || one.type === call.type) && within(one.due, time),
  );

/** How much of what was due in a time has been done. */
export const upkeepRate = (due: Maintenance[]) => percent(due.filter(({ state }) => state === '2').length, due.length);

export const inspectionsIn = ({ store, type }: Call, time: Time) =>
  inspections(store).filter((one) => one.type === type && one.state === '2' && !one.isVoid && within(one.at, time));

export default inUsersLanguage([
  get('v1/GET/getNewQualityReasonsRanking', (call) => {
    const { ledger } = call.plant;
    const defects = ledger.in(ledger.defects, periodFor(call, call.need('timeType')));
    // Defects are weighted by their pieces, so one of 50 pieces outranks three of 10. Those
    // without a reason are gathered under 其它.
    const reasons = rank(
      defects,
      (defect) => reasonOf(defect) ?? '其它',
      ({ pieces }) => pieces,
    );
    return { badTotal: sum(reasons.map(([, pieces]) => pieces)), reasonList: reasons.map(([reason, qty]) => ({ reason, qty })) };
  }),
  get('v1/GET/getNewProductQualityRateRanking', (call) => {
    const { ledger, products: all } = call.plant;
    const { from, to } = periodFor(call, call.need('timeType'));
    const products = all
      .map((product) => {
        const totals = ledger.totals({ product, from, to });
        // Products that made nothing are dropped below. The sort reads the rate back from its
        // text, so rates equal to one decimal keep the order of the products.
        return { productName: product.name, qty: totals.made, badQty: totals.bad, badRate: percent(totals.bad, totals.made) };
      })
      .filter(({ qty }) => qty)
      .sort((a, b) => parseFloat(b.badRate) - parseFloat(a.badRate));
    // Worked out from the sums, not as a mean of the rates: 1 bad of 10 and 1 of 90 make 2.0%.
    const totals = ledger.totals({ from, to });
    return { badRate: percent(totals.bad, totals.made), produceTotal: totals.made, badTotal: totals.bad, productList: products };
  }),
  get('inspection/v2/GET/getQualityInspectionReport', (call) => {
    const time = periodFor(call, call.need('timeType'));
    if (call.need('reportType') === '1') {
      // The time of a delivery is text and has to be parsed before comparing, unlike the times of
      // inspections.
      const brought = deliveries(call.store).filter(
        ({ type, state, isVoid, at }) => type === call.type && state === '2' && !isVoid && within(Date.parse(at), time),
      );
      const materials = rank(brought, ({ material }) => material.name).slice(0, 10);
      return { total: brought.length, materialList: materials.map(([materialName, num]) => ({ materialName, num })) };
    }
    const done = inspectionsIn(call, time);
    // The key differs because the app expects productName in one list and deviceName in the other.
    // Each is cut to five, while total counts all inspections.
    const top = (nameOf: (one: (typeof done)[number]) => string, key: string) =>
      rank(done, nameOf)
        .slice(0, 5)
        .map(([name, num]) => ({ [key]: name, num }));
    return {
      total: done.length,
      productList: top(({ task }) => task.product.name, 'productName'),
      deviceList: top(({ task }) => task.machine.name, 'deviceName'),
    };
  }),

  get('deviceFix/v3/GET/getDeviceFixReport', repairReport('device')),
  get('moldFix/v3/GET/getMoldFixReport', repairReport('mold')),
  get('deviceFix/v3/GET/getDeviceFixReportList', repairList('device')),
  get('moldFix/v3/GET/getMoldFixReportList', repairList('mold')),

  get('deviceProtect/v3/GET/getDeviceProReport', (call) => {
    // With these lengths '0' means 7 days and '1' means 30.
    const due = upkeepIn(call, 'device', periodFor(call, call.need('selectTime'), [7, 30]));
    const isDone = call.need('reportType') === '0';
    // Only the ranking is limited to done or missed work; rate and total cover everything due.
    const rows = rank(
      due.filter(({ state }) => (state === '2') === isDone),
      ({ object }) => object.name,
    );
    const inOrder = call.need('sort') === '1' ? rows : rows.toReversed();
    return {
      rate: upkeepRate(due),
      total: due.length,
      deviceList: inOrder.map(([deviceName, num]) => ({ deviceName, num })),
    };
  }),
  get('deviceProtect/v1/GET/getMaintainRecordList', (call) => {
    // Compares the start of the written end time, so statDate can be a day or a whole month.
    const done = maintenances(call.store).filter(
      ({ target, type, object, written }) =>
        target === 'device' &&
        type === call.type &&
        written.protectEndTime.startsWith(call.need('statDate')) &&
        (!call.params.machineId || object.id === call.params.machineId),
    );
    return {
      total: done.length,
      recordList: done.map(({ object, plan, people, written }) => ({
        deviceName: object.name,
        planName: plan.name,
        userName: namesIn(call, people),
        endTime: written.protectEndTime,
      })),
    };
  }),
  get('moldProtect/v3/GET/getMoldProReport', (call) => {
    const due = upkeepIn(call, 'mold', periodFor(call, call.need('reportType'), [7, 30]));
    // The empty text stands for not done, as Boolean('') is false. So the first list has state '2'
    // and the second has the rest.
    const [done, missed] = ['2', ''].map((state) => due.filter((one) => (one.state === '2') === Boolean(state)));
    const rows = rank(call.need('maintainType') === '1' ? done! : missed!, ({ object }) => object.name);
    const inOrder = call.need('sort') === '1' ? rows : rows.toReversed();
    const page = new Page(inOrder, call.need('page'), 20);
    // Not bound to the period, unlike the other figures in a row.
    const repaired = repairs(call.store).orders.filter(({ target }) => target === 'mold');
    // The page keeps its own paging fields, and only data is replaced. maxNum is taken from all
    // rows, so it is the same on each page.
    return Object.assign(page, {
      data: {
        maxNum: Math.max(0, ...rows.map(([, num]) => num)),
        endCount: done!.length,
        preCount: missed!.length,
        rate: upkeepRate(due),
        result: (page.data as typeof rows).map(([moldName, num]) => {
          // Rows carry only a name, so the mould is looked up again. It can't be missing, because
          // the names come from due. With 3 of its 4 tasks in the chosen list, timely is 75.0%.
          const mould = due.find(({ object }) => object.name === moldName)!.object;
          return {
            moldName,
            moldNo: mould.number,
            count: num,
            timely: percent(num, due.filter(({ object }) => object.name === moldName).length),
            fixNum: repaired.filter(({ object }) => object.id === mould.id).length,
            color: '',
          };
        }),
      },
    });
  }),
]);
