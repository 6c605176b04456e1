import { defectReasons } from './catalogue';
import { day } from './Clock';
import { dice } from './dice';
import { kept, type Store } from './Store';
import type { Task } from './Task';

/** What somebody says that he has made. */
export interface Report {
  id: string;
  task: Task;
  /** "0" by quantity, "1" by weight, "2" by package */
  mode: string;
  qualified: number;
  defective: number;
  /** Why so many were no good. */
  defects: { badReasonId: string; count: number; weight?: string }[];
  personIds: string;
  personNames: string;
  reporter: string;
  reporterId: string;
  time: number;
  /** "0" waits to be checked, "1" good, "2" refused */
  check: '0' | '1' | '2';
  checker?: string;
  checkedAt?: number;
  /** The plant's own fields. */
  customs?: unknown[];
  /** What forms have written down beside that, under the names that they send. */
  written: Record<string, string | undefined>;
}

/** Every third task that runs or has run is not reported yet, every third in part. */
const makeReports = ({ plants, people, names }: Store): Report[] =>
  Object.values(plants).flatMap(({ tasks }) =>
    tasks
      .filter(({ state }) => state > '1')
      .flatMap((task, n) => {
        const { whole, pick } = dice(task.no, 'reports');
        return Array.from({ length: n % 3 }, (_, i): Report => {
          const all = Math.floor(task.finished / 2);
          const defective = Math.round(all * 0.01);
          const person = people.find(({ name }) => name === task.operator.name)!;
          const until = Math.min(task.endedAt, task.machine.clock.now());
          const time = task.startedAt + ((i + 1) * (until - task.startedAt)) / 2;
          const check = task.state === '3' ? '1' : '0';
          return {
            id: `RP${task.no}-${i}`,
            task,
            mode: '0',
            qualified: all - defective,
            defective,
            defects: defective ? [{ badReasonId: pick(defectReasons(names)).id, count: defective }] : [],
            personIds: person.id,
            personNames: person.name,
            reporter: person.name,
            reporterId: person.id,
            time,
            check,
            checker: check === '1' ? people[0]!.name : undefined,
            checkedAt: check === '1' ? time + (whole(1, 9) * day) / 9 : undefined,
            written: { shiftId: String(whole(1, 2)) },
          };
        });
      }),
  );

/** The latest last. */
export const reports = kept(makeReports);
export const reportsOf = (store: Store, task: Task) => reports(store).filter((report) => report.task === task);
export const reportedOf = (store: Store, task: Task) =>
  reportsOf(store, task).reduce(
    (sum, { qualified, defective }) => ({ qualified: sum.qualified + qualified, defective: sum.defective + defective }),
    { qualified: 0, defective: 0 },
  );
