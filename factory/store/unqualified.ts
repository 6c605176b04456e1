import type { Names } from '../names/Names';
import { defectReasons } from './catalogue';
import { day, hour } from './Clock';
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
  confirmedBy?: string;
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

function makeRecords({ plants, people, clock, names }: Store): Unqualified[] {
  return Object.values(plants).flatMap(({ tasks }) =>
    tasks
      .filter(({ state }) => state > '1')
      .slice(0, 12)
      .map((task, n): Unqualified => {
        const { pick, whole } = dice(task.no, 'unqualified');
        const id = `UQ${task.no}`;
        const state = String(n % 5);
        const reason = pick(defectReasons(names, task.product.type));
        // Every other one was recorded by the first user.
        const applicant = n % 2 ? people[0]! : pick(people);
        const time = clock.now() - n * 7 * hour - whole(1, 3) * hour;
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
              defectiveNum: whole(3, 40),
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
          confirmedBy: state === '4' ? applicant.name : undefined,
          confirmedAt: state === '4' ? time + day : undefined,
          written: { unqualifiedType: String(n % 4), isRecord: '1', remark: '' },
          log: [{ time, event: '新增不合格品处理', by: applicant.name }],
        };
      }),
  );
}

/** The latest first. */
export const unqualified = kept(makeRecords);
