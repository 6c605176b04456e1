import type { DefectLineEntity } from '@/entity/unqualified/UnqualifiedEntities';

const all = ({ standNum, defectiveNum }: DefectLineEntity) => (standNum ?? 0) + (defectiveNum ?? 0);

/** Says how many pieces of a defect have passed after all, or have not: the others are the rest. */
export function splitDefects(line: DefectLineEntity, which: 'standNum' | 'defectiveNum', typed: string) {
  const total = all(line);
  const count = typed ? Math.min(Number(typed), total) : null;
  const rest = which === 'standNum' ? 'defectiveNum' : 'standNum';
  Object.assign(line, { [which]: count, [rest]: total - (count ?? 0), recordFlag: '1' });
}

/** The same where the verdict says it of all pieces. */
export const allOrNone = (line: DefectLineEntity, pass: boolean) => (pass ? [all(line), 0] : [0, all(line)]);
