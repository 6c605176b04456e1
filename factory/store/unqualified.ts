import type { Names } from '../names/Names';
import { defectReasons } from './catalogue';
import { hour, minute } from './Clock';
import { dice } from './dice';
import type { Person } from './Plant';
import { kept, type Store } from './Store';
import type { Task } from './Task';

/** What has happened to a record. */
interface Event {
  time: number;
  event: string;
  by: string;
}
/** One kind of defect: how many pieces have passed after all, and how many have not. */
export interface DefectLine {
  id: string;
  defectiveId: string;
  defective: string;
  defectiveNum: number;
  standNum: number;
  /** "1": somebody has split them. */
  recordFlag: string;
}
/** A further question that the plant asks of each review. */
export interface FurtherConclusion {
  conclusionId: string;
  conclusionName: string;
  conclusionContentId: string;
  conclusionContent: string;
  remark: string;
  imgs: string;
  by?: string;
  time?: number;
}

/** Products that are not as they should be, on their way through review, analysis and confirmation. */
export interface Unqualified {
  id: string;
  no: string;
  /** "0" waits for review, "1" in review, "2" waits for analysis, "3" for confirmation, "4" ended */
  state: string;
  isReturn: boolean;
  isRevoke: boolean;
  applicant: Person;
  time: number;
  task: Task;
  defects: DefectLine[];
  executors: { ids: string; names: string };
  verdict: { id: string; name: string; remark: string; pictures: string };
  further: FurtherConclusion[];
  reason: string;
  measures: string;
  customs?: string;
  confirmedBy?: Person;
  confirmedAt?: number;
  /** What forms have written down, under the names that they send. */
  written: Record<string, string | undefined>;
  log: Event[];
}

export const note = (record: Unqualified, event: string, by: Person) =>
  record.log.unshift({ time: record.task.machine.clock.now(), event, by: by.name });

export const furtherConclusions = (names: Names, id: string): FurtherConclusion[] =>
  names.unqualified.questions.map((conclusionName, n) => ({
    conclusionId: `${id}-${n + 1}`,
    conclusionName,
    conclusionContentId: '',
    conclusionContent: '',
    remark: '',
    imgs: '',
  }));

/** Of the latest tasks that gave bad pieces. Only the newest records are still on their way. */
const makeRecords = ({ plants, people, names }: Store): Unqualified[] =>
  Object.values(plants).flatMap(({ ledger }) => {
    const defects = ledger.defects.toSorted((a, b) => b.time - a.time);
    const tasks = [...new Set(defects.map(({ task }) => task))];
    return tasks.slice(0, 40).map((task, n): Unqualified => {
      const defect = defects.find((one) => one.task === task)!;
      const { pick } = dice(task.no, 'unqualified');
      const id = `UQ${task.no}`;
      const state = n < 12 ? String(n % 5) : '4';
      const reason = defectReasons(names, task.product.type).find(({ id }) => id === defect.reasonId)!;
      // Every other one was recorded by the first user.
      const applicant = n % 2 ? people[0]! : pick(people);
      const time = defect.time + 10 * minute;
      return {
        id,
        no: `BHG${String(1001 + n)}`,
        state,
        isReturn: n === 6,
        isRevoke: n === 9,
        applicant,
        time,
        task,
        defects: [
          {
            id: `${id}-D1`,
            defectiveId: reason.id,
            defective: reason.name,
            defectiveNum: defect.pieces,
            standNum: 0,
            recordFlag: '0',
          },
        ],
        executors: { ids: people[1]!.id, names: people[1]!.name },
        verdict:
          state > '1'
            ? { id: '返工', name: '返工', remark: names.unqualified.remark, pictures: '' }
            : { id: '', name: '', remark: '', pictures: '' },
        further: furtherConclusions(names, id),
        reason: state > '2' ? names.unqualified.reason : '',
        measures: state > '2' ? names.unqualified.measures : '',
        confirmedBy: state === '4' ? applicant : undefined,
        confirmedAt: state === '4' ? time + hour : undefined,
        written: { unqualifiedType: String(n % 4), isRecord: '1', remark: '' },
        log: [{ time, event: '新增不合格品处理', by: applicant.name }],
      };
    });
  });

/** The latest first. */
export const unqualified = kept(makeRecords);
