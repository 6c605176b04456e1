import type { Names } from '../names/Names';
import { defectReasons } from './catalogue';
import { hour, minute } from './Clock';
import { dice } from './dice';
import type { Defect } from './Ledger';
import type { Person, PlantType } from './Plant';
import { kept, type Store } from './Store';
import type { Task } from './Task';

/** What has happened to a record. */
interface Event {
  time: number;
  event: string;
  by: string;
}
/** One kind of defect: the pieces that are bad, and how many have passed after all. */
export interface DefectLine {
  id: string;
  /** In the ledger, if the record says so. */
  defect: Defect;
  passed: number;
  /** Somebody has counted both. */
  isSplit: boolean;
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

/** Where the fault of a product can lie. */
export const stepsToBlame = ({ unqualified, workCentres }: Names, type: PlantType) =>
  type === 'IMM' ? unqualified.mouldingSteps : workCentres[type].map(([name]) => name);

export const furtherConclusions = (names: Names, id: string, contents: string[] = []): FurtherConclusion[] =>
  names.unqualified.questions.map((conclusionName, n) => ({
    conclusionId: `${id}-${n + 1}`,
    conclusionName,
    conclusionContentId: contents[n] ?? '',
    conclusionContent: contents[n] ?? '',
    remark: '',
    imgs: '',
  }));

/** What happens to a record, state by state. */
const events = ['新增不合格品处理', '开始评审', '评审完成', '提交措施', '确认通过'];

/** Those of the newest records; all others have ended. */
const states = [0, 0, 0, 0, 1, 1, 1, 2, 2, 2, 3, 3, 3];

/** Every few hours, somebody has recorded what was bad. */
const makeRecords = ({ plants, people, names, openedAt }: Store): Unqualified[] =>
  Object.values(plants).flatMap(({ ledger }) => {
    const reworked = new Set(ledger.reworks.flatMap(({ defects }) => defects));
    const open = ledger.defects.filter((defect) => defect.time < openedAt && !reworked.has(defect));
    const defects = open.sort((a, b) => b.time - a.time);
    const found = Array.from({ length: 40 }, (_, n) => defects.find(({ time }) => time < openedAt - n * 3 * hour));
    const recorded = [...new Set(found)].filter((defect) => defect !== undefined);
    return recorded.map((defect, n): Unqualified => {
      const { task } = defect;
      const { type } = task.product;
      const { pick, whole } = dice(defect.id, 'unqualified');
      const id = `UQ${type[0]}${defect.id}`;
      const state = states[n] ?? 4;
      const isRevoke = n === 15;
      const isDecided = state > 1 && !isRevoke;
      const isAnalysed = state > 2 && !isRevoke;
      const step = task.processTask?.workCentre.name ?? names.unqualified.mouldingSteps[0]!;
      const kind = defectReasons(names, type).findIndex(({ id }) => id === defect.reasonId);
      const [remark, reason, measures] = names.unqualified.findings[type][kind]!;
      const verdict = isDecided ? pick(['返工', '挑选', '报废']) : '';
      const passed = ['返工', '挑选'].includes(verdict) ? whole(1, 1 + defect.pieces) : 0;
      // Every other one was recorded by the first user.
      const applicant = n % 2 ? people[0]! : pick(people);
      const executor = people[1]!;
      const happened = isRevoke ? [events[0]!, '撤销'] : events.slice(0, state + 1);
      const pause = Math.min(40 * minute, (openedAt - defect.time) / (happened.length + 1));
      const log = happened.map((event, place) => {
        const by = place === 0 || place === 4 || isRevoke ? applicant : executor;
        return { time: defect.time + (place + 1) * pause, event, by: by.name };
      });
      return {
        id,
        no: `BHG${1000 + recorded.length - n}`,
        state: String(state),
        isReturn: n === 5,
        isRevoke,
        applicant,
        time: log[0]!.time,
        task,
        defects: [{ id: `${id}-D1`, defect, passed, isSplit: passed > 0 }],
        executors: { ids: executor.id, names: executor.name },
        verdict: { id: verdict, name: verdict, remark: '', pictures: '' },
        further: furtherConclusions(names, id, isDecided ? [step, String(whole(1, 4))] : []),
        reason: isAnalysed ? reason : '',
        measures: isAnalysed ? measures : '',
        confirmedBy: state === 4 && !isRevoke ? applicant : undefined,
        confirmedAt: state === 4 && !isRevoke ? log.at(-1)!.time : undefined,
        written: { unqualifiedType: n % 3 ? '1' : '2', orderNo: task.no, isRecord: '1', remark },
        log: log.toReversed(),
      };
    });
  });

/** The latest first. */
export const unqualified = kept(makeRecords);
