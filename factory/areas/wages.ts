/*
 * Reckons what people earn by the piece: totals for each day of a period, the single reports
 * behind one day, and the list of operators to choose from. Both reckonings get their reports from
 * workOf and their money from payFor, so that the days and their details agree.
 */
import { type Call, get } from '../area';
import { pieceWageOf } from '../store/catalogue';
import { day } from '../store/Clock';
import type { Report } from '../store/Ledger';
import { beginOf, workDays } from '../store/periods';
import { sum } from '../store/sum';

/** What was reported of somebody's work in the shifts of a day, and not refused. */
function workOf({ plant: { ledger }, store: { names } }: Call, userId: string, date: number) {
  // The ids are split before comparing, because a search in the plain text would also find 12
  // within 123.
  return ledger
    .in(ledger.reports, workDays(names, date))
    .filter(({ personIds, check }) => check !== '2' && personIds.split(',').includes(userId));
}

/** What he gets for it: those who have made it together share that. */
const payFor = (report: Report) => (report.good * pieceWageOf(report)) / report.personIds.split(',').length;

const ofWages = (operation: string) => `{v1,nimbra_cnc_produce_task/v1/assembly}/GET/pieceWage/${operation}`;

export default [
  get(ofWages('showPersonalSalaryStatistic'), (call) => {
    const { need, plant, store } = call;
    // The end is cut off at today, so days to come get no rows.
    const [first, last] = [beginOf(need('startDate')), Math.min(beginOf(need('endDate')), store.clock.today)];
    // Rounding absorbs days of 23 or 25 hours, and setDate steps by the calendar, so a change of
    // the clocks does not shift later days. From the 1st to the 3rd gives 2 + 1 = 3 rows.
    const days = Array.from({ length: Math.round((last - first) / day) + 1 }, (_, n) =>
      new Date(first).setDate(new Date(first).getDate() + n),
    );
    return {
      rows: days.map((begin) => {
        const work = workOf(call, need('userId'), begin);
        const defects = plant.ledger.defects.filter(({ report }) => report && work.includes(report));
        // Pay is shared but pieces are not: for 100 good pieces made by two, each gets half the
        // money and a standardNum of 100.
        return {
          statisticDate: begin,
          piecePay: sum(work.map(payFor)),
          standardNum: sum(work.map(({ good }) => good)),
          defectsNum: sum(defects.map(({ pieces }) => pieces)),
        };
      }),
    };
  }),
  get(ofWages('showProductStatisticData'), (call) =>
    workOf(call, call.need('userId'), beginOf(call.need('workTime'))).map((work) => ({
      piecePay: payFor(work),
      standardNum: work.good,
      deviceName: work.task.machine.name,
      productCode: work.task.product.no,
      productName: work.task.product.name,
    })),
  ),
  get(ofWages('showOperator'), ({ store, need }) => {
    need('startDate');
    return store.people
      .filter(({ job }) => store.names.operators.includes(job))
      .map(({ id, name }) => ({ companyId: '1', userCode: id.slice(-4), userId: id, userName: name }));
  }),
];
